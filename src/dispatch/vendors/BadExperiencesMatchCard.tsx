import { useState } from 'react';
import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import { CardButton } from '#/components/CardButton';
import { Chip } from '#/components/Chip';
import { CheckCircle } from '#/components/icons/CheckCircle';
import { ExpandMore } from '#/components/icons/ExpandMore';
import { RadioButtonUnchecked } from '#/components/icons/RadioButtonUnchecked';
import { Column } from '#/components/layout/Column';
import { Divider } from '#/components/layout/Divider';
import { Row } from '#/components/layout/Row';
import { PressableOpacity } from '#/components/PressableOpacity';
import { Typography } from '#/components/Typography';
import { SuggestedVendorScreenStrings as Strings } from '#/strings/SuggestedVendorScreenStrings';
import { useTheme } from '#/theme/ThemeProvider';
import { getCategory } from '#/workOrderForm/serviceCategories';
import type { VendorMatch } from './vendorSelection';

const step = 3;

type Props = { match: VendorMatch; selected: boolean; onSelect(): void };

/** A vendor that can be chosen, with what went wrong before. */
export function BadExperiencesMatchCard({ match, selected, onSelect }: Props) {
  const { border } = useTheme().palette;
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
    <CardButton
      role="radio"
      aria-checked={selected}
      accessibilityActions={shownCount < count ? [{ name: 'more', label: Strings.showMoreLabel }] : []}
      onAccessibilityAction={showMore}
      onPress={onSelect}
      style={
        selected
          ? { borderWidth: 2, padding: 14, borderColor: border.interactive }
          : { borderWidth: 1, padding: 15, borderColor: border.subdued }
      }
    >
      <Column gap={16}>
        <Row gap={8}>
          {selected ? (
            <CheckCircle size={24} color="interactive" />
          ) : (
            <RadioButtonUnchecked size={24} color="subdued" />
          )}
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
        {shownCount < count && (
          <PressableOpacity
            onPress={showMore}
            style={{
              flexDirection: 'row',
              alignItems: 'center',
              justifyContent: 'center',
              gap: 8,
              minHeight: 44,
            }}
          >
            <Typography role="body-small-bold">{Strings.showMoreLabel}</Typography>
            <ExpandMore size={18} />
          </PressableOpacity>
        )}
      </Column>
    </CardButton>
  );
}
