import { AnalyticsEventName, ClickElementType } from '#/analytics/events';
import { useTrack } from '#/analytics/useTrack';
import { Column } from '#/components/layout/Column';
import { Typography } from '#/components/Typography';
import type { VendorMatchesInput } from '#/graphql/schema.generated';
import { EditorForm } from '#/screen/EditorForm';
import { Screen } from '#/screen/Screen';
import { DispatchScreenStrings } from '#/strings/DispatchScreenStrings';
import { format } from '#/strings/StringTable';
import { SuggestedVendorScreenStrings as Strings } from '#/strings/SuggestedVendorScreenStrings';
import { BadExperiencesMatchCard } from './BadExperiencesMatchCard';
import { MatchCard } from './MatchCard';
import {
  type Suggestion,
  type VendorMatch,
  VendorMatchListType,
  type VendorSelection,
} from './vendorSelection';

type Props = Suggestion & {
  dispatchContext: VendorMatchesInput;
  value: Pick<VendorSelection, 'vendorMatch' | 'listType'>;
  onChange(vendorMatch: VendorMatch, listType: VendorMatchListType | null): void;
  onSubmit(): void;
  submitLabel?: string;
  loading?: boolean;
};

/** Suggests another vendor if the organization had bad experiences with the chosen one. */
export function SuggestedVendorScreen({
  dispatchContext,
  suggestedMatch,
  initialSelection,
  value,
  onChange,
  onSubmit,
  submitLabel = DispatchScreenStrings.nextButtonLabel,
  loading = false,
}: Props) {
  const track = useTrack();
  const initialMatch = initialSelection.vendorMatch;
  const selectedId = value.vendorMatch?.vendor.id;
  const count = initialMatch.badExperiences.length;

  const choose = (
    match: VendorMatch,
    listType: VendorMatchListType | null,
    name: 'suggested' | 'selected',
  ) => {
    track(AnalyticsEventName.ELEMENT_CLICKED, {
      trackingId: name === 'suggested' ? 'suggested_vendor_selected' : 'initial_vendor_selected',
      elementType: ClickElementType.RADIO_BUTTON,
      link: null,
      label: `${name}_vendor`,
      option: match.vendor.name,
    });
    onChange(match, listType);
  };
  const submit = () => {
    track(AnalyticsEventName.ELEMENT_CLICKED, {
      trackingId: 'suggested_vendor_form_submitted',
      elementType: ClickElementType.BUTTON,
      link: null,
      label: 'selected_vendor',
      suggestedVendorId: suggestedMatch.vendor.id,
      selectedVendorId: initialMatch.vendor.id,
      submittedVendorId: selectedId,
    });
    onSubmit();
  };

  return (
    <Screen navigationType="back">
      <EditorForm
        title={Strings.title}
        gap={32}
        isBusy={loading}
        submitLabel={submitLabel}
        canSubmit={value.vendorMatch !== null}
        onSubmit={submit}
      >
        <Typography role="body">
          {Strings.description1}
          <Typography role="body-bold">
            {format(count > 1 ? Strings.description2_plural : Strings.description2, count)}
          </Typography>
          {format(Strings.description3, initialMatch.vendor.name)}
        </Typography>
        <Column gap={16}>
          <Typography role="heading3">{Strings.suggestedVendorHeading}</Typography>
          <MatchCard
            match={suggestedMatch}
            selected={selectedId === suggestedMatch.vendor.id}
            onSelect={() => choose(suggestedMatch, VendorMatchListType.All, 'suggested')}
            dispatchContext={dispatchContext}
            listType={VendorMatchListType.Suggested}
            showFixRate
            hideViewProfileButton
          />
        </Column>
        <Column gap={16}>
          <Typography role="heading3">{Strings.selectedVendorHeading}</Typography>
          <BadExperiencesMatchCard
            match={initialMatch}
            selected={selectedId === initialMatch.vendor.id}
            onSelect={() => choose(initialMatch, initialSelection.listType, 'selected')}
          />
        </Column>
      </EditorForm>
    </Screen>
  );
}
