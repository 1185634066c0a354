import { View } from 'react-native';
import { IconBanner } from '#/components/IconBanner';
import { TagsCash } from '#/components/icons/TagsCash';
import { Column } from '#/components/layout/Column';
import { Divider } from '#/components/layout/Divider';
import { Typography } from '#/components/Typography';
import { ScreenScrollView } from '#/screen/Screen';
import { getFullName } from '#/session/getFullName';
import { ApprovalBannerComponentStrings as Strings } from '#/strings/ApprovalBannerComponentStrings';
import { format } from '#/strings/StringTable';
import { type QuoteOption, type QuoteState, wasOtherSelected } from './quoteState';

type Look = { title: string; subtitle: string; variant: 'positive' | 'negative' | 'neutral' };

/** Returns the title and the subtitle for the state of a quote. */
function describeApproval(
  quoteState: QuoteState,
  option: QuoteOption,
  options: readonly QuoteOption[],
): Look | undefined {
  const { approvals, approvalNeededRoles, rejectedBy } = option;
  switch (quoteState) {
    case 'NOT_SELECTED':
      return { title: Strings.titleNotSelected, subtitle: Strings.subtitleNotSelected, variant: 'neutral' };
    case 'SELECTED': {
      const title =
        approvals.length > 1
          ? format(Strings.titleWithApprovals, approvals.length)
          : approvals.length === 1
            ? Strings.titleWithApproval
            : Strings.titleWithoutApprovals;
      const role = approvalNeededRoles[0]?.[0]?.name;
      return {
        title,
        subtitle: role ? format(Strings.subtitleWithoutApprovals, role) : '',
        variant: 'positive',
      };
    }
    case 'APPROVED':
      return { title: Strings.titleApproved, subtitle: Strings.subtitleApproved, variant: 'positive' };
    case 'REJECTED':
      return wasOtherSelected(option, options)
        ? {
            title: Strings.titleAnotherQuoteSelected,
            subtitle: Strings.subtitleAnotherQuoteSelected,
            variant: 'negative',
          }
        : {
            title: Strings.titleRejected,
            subtitle: format(Strings.subtitleRejected, getFullName(rejectedBy)),
            variant: 'negative',
          };
    case 'EXPIRED':
      return { title: Strings.titleExpired, subtitle: Strings.subtitleExpired, variant: 'negative' };
    case 'REMOVED':
      return undefined;
  }
}

type Props = {
  quoteState: QuoteState;
  quoteOption: QuoteOption;
  /** All options of the quote set. */
  options: readonly QuoteOption[];
  onPress(): void;
};

/** The state of a quote, and its vendor's notes. Pressing the state shows who has decided. */
export function ApprovalsBanner({ quoteState, quoteOption, options, onPress }: Props) {
  const look = describeApproval(quoteState, quoteOption, options);
  if (!look) return null;
  const { notes } = quoteOption.quote;
  return (
    // The notes scroll separately, so that long notes don't push the document off the screen.
    <View style={{ maxHeight: '50%' }}>
      <ScreenScrollView fitsContent>
        <Column paddingHorizontal={24} paddingVertical={16} gap={16}>
          <IconBanner
            icon={TagsCash}
            trackingLabel="approvals"
            bannerTitle={look.title}
            bannerSubtitle={look.subtitle}
            variant={look.variant}
            onPress={quoteState === 'NOT_SELECTED' ? undefined : onPress}
          />
          {notes ? (
            <>
              <Divider />
              <Typography role="body">{notes}</Typography>
            </>
          ) : null}
        </Column>
      </ScreenScrollView>
      <Divider />
    </View>
  );
}
