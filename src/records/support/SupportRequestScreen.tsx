import { Chip } from '#/components/Chip';
import { Alert } from '#/components/feedback/Alert';
import { FlagPlain3 } from '#/components/icons/FlagPlain3';
import { ListItem } from '#/components/ListItem';
import { Card } from '#/components/layout/Card';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';
import { Screen, ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { WhenLoaded } from '#/screen/WhenLoaded';
import { getFullName } from '#/session/getFullName';
import { format } from '#/strings/StringTable';
import { SupportRequestScreenStrings } from '#/strings/SupportRequestScreenStrings';
import { SupportRequestedChip } from '#/workOrders/SupportRequestedChip';
import {
  type Utils_SupportRequestScreen_EscalationFragment,
  useUtils_SupportRequestScreen_GetEscalationQuery,
} from './SupportRequestScreen.generated';
import { formatMoment, getReasonText, isOpen } from './supportRequests';

type Props = { escalationId: string };

/** A support request, and the answer to it. */
export function SupportRequestScreen({ escalationId }: Props) {
  const result = useUtils_SupportRequestScreen_GetEscalationQuery({ variables: { id: escalationId } });

  return (
    <Screen navigationType="back" queryResultsToRefresh={[result]}>
      <WhenLoaded result={result} value={result.data?.workOrderEscalation}>
        {(escalation) => (
          <ScreenScrollView>
            <ScreenTitle>{getReasonText(escalation) || SupportRequestScreenStrings.title}</ScreenTitle>
            <ScreenContent gap={16}>
              <RequestCard escalation={escalation} />
              {!isOpen(escalation) && (
                <Alert
                  variant="success"
                  title={formatMoment(SupportRequestScreenStrings.resolvedOn, escalation.resolvedAt)}
                >
                  {escalation.resolutionComment}
                </Alert>
              )}
            </ScreenContent>
          </ScreenScrollView>
        )}
      </WhenLoaded>
    </Screen>
  );
}

type RequestCardProps = { escalation: Utils_SupportRequestScreen_EscalationFragment };

function RequestCard({ escalation }: RequestCardProps) {
  const { comment, escalatedBy, createdAt } = escalation;
  return (
    <Card>
      <Row flexWrap="wrap" justifyContent="space-between" alignItems="center" gap={8}>
        <Typography role="heading3">{SupportRequestScreenStrings.title}</Typography>
        {isOpen(escalation) ? (
          <SupportRequestedChip />
        ) : (
          <Chip color="success" label={SupportRequestScreenStrings.resolvedLabel} />
        )}
      </Row>
      <ListItem icon={FlagPlain3}>
        <Typography role="label-large">{getReasonText(escalation)}</Typography>
        {comment ? (
          <Typography role="body-small" color="subdued">
            {comment}
          </Typography>
        ) : null}
      </ListItem>
      <ListItem icon={escalatedBy}>
        <Typography role="body">
          {format(SupportRequestScreenStrings.requestedByLabel, getFullName(escalatedBy))}
        </Typography>
        <Typography role="body-small" color="subdued">
          {formatMoment(SupportRequestScreenStrings.timestampLabel, createdAt)}
        </Typography>
      </ListItem>
    </Card>
  );
}
