import { Avatar } from '#/components/Avatar';
import { Check } from '#/components/icons/Check';
import { Close } from '#/components/icons/Close';
import { Card } from '#/components/layout/Card';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { Text } from '#/components/Text';
import { DateHelper } from '#/formatting/DateHelper';
import { Screen, ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { WhenLoaded } from '#/screen/WhenLoaded';
import { SpendApprovalStrings as Strings } from '#/strings/SpendApprovalStrings';
import { format } from '#/strings/StringTable';
import { useTheme } from '#/theme/ThemeProvider';
import { findQuoteOptionInQuoteSetByQuoteId } from './quoteSets';
import { getApprovalSteps, type SpendApprovalStep } from './quoteState';
import { useFacility_SpendApprovedByScreen_GetQuoteSetByIdQuery } from './SpendApprovedByScreen.generated';

type Props = { quoteSetId: string; quoteId: string };

/** Shows who has decided about a quote so far, and whose approval is still missing. */
export function SpendApprovedByScreen({ quoteSetId, quoteId }: Props) {
  const result = useFacility_SpendApprovedByScreen_GetQuoteSetByIdQuery({ variables: { quoteSetId } });
  const quoteSet = result.data?.quoteSet;
  const option = quoteSet && findQuoteOptionInQuoteSetByQuoteId([quoteSet], quoteId);
  const steps = option && getApprovalSteps(option, quoteSet);

  return (
    <Screen navigationType="back" background="content" queryResultsToRefresh={[result]} isTracked={false}>
      <WhenLoaded result={result} value={steps}>
        {(steps) => (
          <ScreenScrollView>
            <ScreenTitle>{Strings.title}</ScreenTitle>
            <ScreenContent>
              <Card>
                <Column>
                  {steps.map((step, index) => (
                    <SpendApprovalListItem
                      // biome-ignore lint/suspicious/noArrayIndexKey: steps have no id
                      key={index}
                      option={step}
                      last={index === steps.length - 1}
                    />
                  ))}
                </Column>
              </Card>
            </ScreenContent>
          </ScreenScrollView>
        )}
      </WhenLoaded>
    </Screen>
  );
}

const titles = {
  Selection: Strings.selectedBy,
  Approval: Strings.approvedBy,
  Rejection: Strings.rejectedBy,
  'Not-Selected': Strings.notSelected,
  Expired: Strings.expired,
  Awaiting: '',
};

function SpendApprovalListItem({ option, last }: { option: SpendApprovalStep; last: boolean }) {
  const { surface, border } = useTheme().palette;
  const { type, actionedBy, actionedAt, roles, isCurrent } = option;
  const isAwaiting = type === 'Awaiting';
  const isNegative = type === 'Rejection' || type === 'Not-Selected';

  const lineColor = isNegative ? border.critical : isAwaiting && !isCurrent ? border.default : border.success;
  const fill = isNegative
    ? surface.criticalSubdued
    : !isAwaiting
      ? surface.successSubdued
      : isCurrent
        ? surface.default
        : surface.subdued;
  const borderStyle = isCurrent ? 'dashed' : 'solid';

  return (
    <Column>
      <Row
        alignItems="center"
        gap={8}
        minHeight={42}
        paddingVertical={8}
        paddingHorizontal={12}
        borderWidth={1}
        borderRadius={20}
        borderStyle={borderStyle}
        borderColor={isAwaiting && !isCurrent ? fill : lineColor}
        backgroundColor={fill}
      >
        {!isAwaiting &&
          (isNegative ? (
            <Close size={20} color="onCriticalSubdued" />
          ) : (
            <Check size={24} color="onSuccessSubdued" />
          ))}
        <Text fontSize={16} fontWeight="500" style={{ flex: 1 }}>
          {roles.join(' / ')}
        </Text>
        {!isAwaiting && <Avatar user={actionedBy} size={24} />}
      </Row>
      <Row paddingLeft={20} gap={16}>
        <Column
          width={1}
          minHeight={last ? 0 : isAwaiting ? 16 : 44}
          borderLeftWidth={last ? 0 : 1}
          borderStyle={borderStyle}
          borderColor={lineColor}
        />
        {!isAwaiting && (
          <Column flex={1} gap={8} paddingVertical={8}>
            <Text>
              <Text fontWeight="700">{titles[type]}</Text>
              {format(Strings.by, actionedBy?.firstName ?? '', actionedBy?.lastName ?? '')}
            </Text>
            <Text color="subdued">{DateHelper.progressDate(actionedAt)}</Text>
          </Column>
        )}
      </Row>
    </Column>
  );
}
