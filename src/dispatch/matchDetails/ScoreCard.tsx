import { useState } from 'react';
import { FeatureFlag } from '#/analytics/FeatureFlag';
import { useFeatureFlags } from '#/analytics/FeatureFlagsProvider';
import { BottomDrawerMessage } from '#/components/drawers/BottomDrawerMessage';
import { HorizontalField } from '#/components/fields/HorizontalField';
import { IconWithCircle } from '#/components/IconWithCircle';
import { RatingStar as BoldRatingStar } from '#/components/icons/bold/RatingStar';
import { Check1 } from '#/components/icons/Check1';
import { DislikeBold } from '#/components/icons/DislikeBold';
import { LikeBold } from '#/components/icons/LikeBold';
import { RatingStar } from '#/components/icons/RatingStar';
import { LinkText } from '#/components/LinkText';
import { Card } from '#/components/layout/Card';
import { Column } from '#/components/layout/Column';
import { Divider } from '#/components/layout/Divider';
import { Row } from '#/components/layout/Row';
import { Percentage } from '#/components/Percentage';
import { Text } from '#/components/Text';
import { HELP_LINKS, INTERCOM_LINKS } from '#/formatting/helpLinks';
import { openLink } from '#/platform/openLink';
import { MatchDetailsScreenStrings as Strings } from '#/strings/MatchDetailsScreenStrings';
import { ScoreExplanationBottomDrawerStrings as DrawerStrings } from '#/strings/ScoreExplanationBottomDrawerStrings';
import type { VendorMatch } from '../vendors/vendorSelection';

export function ScoreCard({ match }: { match: VendorMatch }) {
  const [isExplaining, setExplaining] = useState(false);
  const { qualityScore, firstTimeFixRate, positiveReviewCount, negativeReviewCount } = match;
  const hasScore = qualityScore != null;
  return (
    <>
      <Card title={Strings.scoreCardTitle}>
        {hasScore && (
          <Row alignItems="center" gap={8}>
            <BoldRatingStar size={24} color="decorative4Bright" />
            <Text fontSize={22} fontWeight="500">
              {qualityScore}
            </Text>
          </Row>
        )}
        <HorizontalField label={Strings.firstTimeFixRateLabel} placeholder={Strings.notAvailableText}>
          {firstTimeFixRate != null && <Percentage value={firstTimeFixRate} decimalPlaces={0} />}
        </HorizontalField>
        <Row justifyContent="space-between" alignItems="center">
          <Text fontWeight="500">{Strings.reviewsLabel}</Text>
          <Row alignItems="center" gap={4}>
            <LikeBold size={15} color="success" />
            <Text fontWeight="500" color="success">
              {positiveReviewCount}
            </Text>
            <Row width={4} />
            <DislikeBold size={15} color="critical" />
            <Text fontWeight="500" color="critical">
              {negativeReviewCount}
            </Text>
          </Row>
        </Row>
        <Divider />
        <Text lineHeight={1.4}>{hasScore ? Strings.scoreExplanation : Strings.noScoreExplanation}</Text>
        <LinkText onPress={() => setExplaining(true)}>{Strings.scoreMoreExplanationLabel}</LinkText>
      </Card>
      <ScoreExplanationBottomDrawer visible={isExplaining} onDismiss={() => setExplaining(false)} />
    </>
  );
}

const points = [
  [DrawerStrings.listItem1Title, DrawerStrings.listItem1],
  [DrawerStrings.listItem2Title, DrawerStrings.listItem2],
  [DrawerStrings.listItem3Title, DrawerStrings.listItem3],
];

function ScoreExplanationBottomDrawer({ visible, onDismiss }: { visible: boolean; onDismiss(): void }) {
  const { featureFlags } = useFeatureFlags();
  const links = featureFlags.includes(FeatureFlag.KustomerHelp) ? HELP_LINKS : INTERCOM_LINKS;
  return (
    <BottomDrawerMessage
      visible={visible}
      onDismiss={onDismiss}
      Icon={RatingStar}
      iconColor="decorative4"
      title={DrawerStrings.title}
      primaryActionLabel={DrawerStrings.dismissLabel}
      onPressPrimaryAction={onDismiss}
      secondaryActionLabel={DrawerStrings.viewHelpCenterLabel}
      onPressSecondaryAction={() => openLink(links.VENDOR_SCORE)}
    >
      <Column gap={8}>
        <Text fontWeight="600" textAlign="center">
          {DrawerStrings.listTitle}
        </Text>
        {points.map(([title, text]) => (
          <Row key={title} gap={16}>
            <IconWithCircle Icon={Check1} color="decorative4" circleSize={22} iconSize={11} />
            <Text lineHeight={1.4}>
              <Text fontWeight="600">{title}</Text> {text}
            </Text>
          </Row>
        ))}
      </Column>
    </BottomDrawerMessage>
  );
}
