import { useState } from 'react';
import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import { getCategory } from '#/categories/serviceCategories';
import { Chip } from '#/components/Chip';
import { Column } from '#/components/layout/Column';
import { Divider } from '#/components/layout/Divider';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';
import { SuggestedVendorScreenStrings as Strings } from '#/strings/SuggestedVendorScreenStrings';
import { ChoiceCard, ChoiceMark } from './ChoiceCard';
import { ShowMoreButton } from './ShowMoreButton';
import type { VendorMatch } from './vendorSelection';

const step = 3;

type Props = { match: VendorMatch; selected: boolean; onSelect(): void };

/** A card to choose a vendor. It lists the organization's bad experiences with this vendor. */
export function BadExperiencesMatchCard({ match, selected, onSelect }: Props) {
  const reportClick = useClickReport();
  const [shownCount, setShownCount] = useState(step);
  const { vendor, badExperiences } = match;
  const count = badExperiences.length;

  const showMore = () => {
    reportClick({
      trackingId: 'show_more_negative_experiences',
      elementType: ClickElementType.BUTTON,
      link: null,
      label: Strings.showMoreLabel,
      option: null,
    });
    setShownCount(shownCount + step);
  };

  return (
    <ChoiceCard
      selected={selected}
      accessibilityActions={shownCount < count ? [{ name: 'more', label: Strings.showMoreLabel }] : []}
      onAccessibilityAction={showMore}
      onPress={onSelect}
      trackingLabel="vendor"
    >
      <Column gap={16}>
        <Row gap={8}>
          <ChoiceMark selected={selected} />
          <Column flex={1} gap={4}>
            <Typography role="heading4">{vendor.name}</Typography>
            <Typography role="body-small">
              <Typography role="body-small-bold">{count}</Typography>
              {count > 1 ? Strings.negativeExperiencesLabel_plural : Strings.negativeExperiencesLabel}
            </Typography>
          </Column>
        </Row>
        <Divider />
        {badExperiences.slice(0, shownCount).map(({ workOrder, hasNegativeReview, hasDispute }) => {
          const Icon = getCategory(workOrder.serviceCategory)?.Icon;
          return (
            <Column key={workOrder.id} gap={8}>
              <Row gap={8}>
                {Icon && <Icon size={18} />}
                <Typography role="body-small" style={{ flex: 1 }}>
                  {workOrder.title}
                </Typography>
              </Row>
              <Row gap={8} flexWrap="wrap">
                {hasNegativeReview && <Chip label={Strings.negativeReviewLabel} color="critical" />}
                {hasDispute && <Chip label={Strings.disputedInvoiceLabel} color="warning" />}
              </Row>
            </Column>
          );
        })}
        {shownCount < count && <ShowMoreButton label={Strings.showMoreLabel} onPress={showMore} />}
      </Column>
    </ChoiceCard>
  );
}
