import { Badge } from '#/components/Badge';
import { ChipList } from '#/components/ChipList';
import { Field } from '#/components/fields/Field';
import { DislikeBold } from '#/components/icons/DislikeBold';
import { LikeBold } from '#/components/icons/LikeBold';
import { ListSection } from '#/components/ListSection';
import { Divider } from '#/components/layout/Divider';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';
import { User } from '#/components/User';
import { formatTimestamp, TimestampFormat } from '#/formatting/dates';
import { useQueryResultToRefresh } from '#/screen/Screen';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';
import { useTheme } from '#/theme/ThemeProvider';
import {
  type Facility_ReviewSection_WorkOrderReviewFragment,
  useFacility_ReviewSection_GetWorkOrderReviewsQuery,
} from './ReviewSection.generated';

type Review = Facility_ReviewSection_WorkOrderReviewFragment;

const getLatest = (reviews: readonly Review[]): Review | undefined =>
  reviews.reduce<Review | undefined>(
    (latest, review) => (latest && latest.createdAt >= review.createdAt ? latest : review),
    undefined,
  );

/** Shows the client's latest review of the vendor's work, if there is one. */
export function ReviewSection({ workOrderId }: { workOrderId: string }) {
  const result = useFacility_ReviewSection_GetWorkOrderReviewsQuery({ variables: { workOrderId } });
  useQueryResultToRefresh(result);

  const review = getLatest(result.data?.workOrder?.reviews ?? []);
  if (!review) return null;
  const remarks = review.feedback.filter(({ comment }) => comment !== 'Other');
  return (
    <>
      <ListSection title={WorkOrderScreenStrings.reviewTitle} gap={16}>
        <Rating satisfied={review.satisfied} />
        <Field label={WorkOrderScreenStrings.reviewedByLabel}>
          <User user={review.createdBy} />
        </Field>
        <Field label={WorkOrderScreenStrings.reviewedOnLabel}>
          {formatTimestamp(review.createdAt, TimestampFormat.DATE_LONG_PADDED)}
        </Field>
        <Field label={WorkOrderScreenStrings.feedbackLabel}>
          <ChipList>
            {remarks.map(({ id, comment }) => (
              <Badge key={id} label={comment} />
            ))}
          </ChipList>
        </Field>
        <Field label={WorkOrderScreenStrings.additionalFeedbackLabel}>{review.comment}</Field>
      </ListSection>
      <Divider marginVertical={32} />
    </>
  );
}

function Rating({ satisfied }: { satisfied: boolean }) {
  const { surface } = useTheme().palette;
  const Icon = satisfied ? LikeBold : DislikeBold;
  const color = satisfied ? 'onSuccessSubdued' : 'onCriticalSubdued';
  return (
    <Row
      alignSelf="flex-start"
      alignItems="center"
      gap={8}
      paddingVertical={8}
      paddingHorizontal={16}
      borderRadius={20}
      backgroundColor={satisfied ? surface.successSubdued : surface.criticalSubdued}
    >
      <Icon size={16} color={color} />
      <Typography role="body-small-bold" color={color}>
        {satisfied ? WorkOrderScreenStrings.goodLabel : WorkOrderScreenStrings.badLabel}
      </Typography>
    </Row>
  );
}
