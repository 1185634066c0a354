import { FeatureFlag } from '#/analytics/FeatureFlag';
import { useFeatureFlags } from '#/analytics/FeatureFlagsProvider';
import { Bulb } from '#/components/icons/Bulb';
import { HELP_LINKS, INTERCOM_LINKS } from '#/formatting/helpLinks';
import { openLink } from '#/platform/openLink';
import { IncreaseSpendStrings } from '#/strings/IncreaseSpendStrings';
import { InformationSummary } from './InformationSummary';

/** A link to the help article about raising the approved spend. */
export function SpendGuide() {
  const { featureFlags } = useFeatureFlags();
  const links = featureFlags.includes(FeatureFlag.KustomerHelp) ? HELP_LINKS : INTERCOM_LINKS;
  return (
    <InformationSummary
      icon={Bulb}
      title={IncreaseSpendStrings.footer}
      caption={IncreaseSpendStrings.footerLink}
      onPress={() => openLink(links.FLEXIBLE_SPEND_APPROVALS)}
    />
  );
}
