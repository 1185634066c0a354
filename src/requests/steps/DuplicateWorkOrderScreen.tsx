import { useLegacyClickReport } from '#/analytics/useClickReport';
import { getCategory } from '#/categories/serviceCategories';
import { Button } from '#/components/Button';
import { ItemBoundary } from '#/components/feedback/ItemBoundary';
import { useToast } from '#/components/feedback/ToastProvider';
import { CoffeeEspressoMachine } from '#/components/icons/CoffeeEspressoMachine';
import type { Icon } from '#/components/icons/createIcon';
import { ButtonGroup } from '#/components/layout/ButtonGroup';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { Text } from '#/components/Text';
import { DateHelper, TimestampFormat } from '#/formatting/DateHelper';
import type { ServiceCategory } from '#/graphql/schema.generated';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { Screen, ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { getFullName } from '#/session/getFullName';
import { DuplicateWorkOrderStrings as Strings } from '#/strings/DuplicateWorkOrderStrings';
import { NewWorkOrderFlowStrings } from '#/strings/NewWorkOrderFlowStrings';
import { useTheme } from '#/theme/ThemeProvider';
import { type DuplicateParams, getDuplicateReport } from './DuplicateCard';

type Props = DuplicateParams & { onDiscard(): void };

/** Shows open work orders for what may be the same problem. The user can then discard the request. */
export function DuplicateWorkOrderScreen({ workOrders, onDiscard, ...request }: Props) {
  const reportLegacyClick = useLegacyClickReport();
  const close = useCloseScreen();
  const { showToast } = useToast();

  const report = (trackingId: string) => reportLegacyClick({ trackingId, ...getDuplicateReport(request) });

  const keep = () => {
    report('duplicate_work_order_prompt_rejected');
    close();
  };
  const discard = () => {
    report('duplicate_work_order_prompt_accepted');
    showToast(Strings.discardedToast, { variant: 'success' });
    onDiscard();
  };

  return (
    <Screen navigationType="dismiss" background="content">
      <ScreenScrollView>
        <ScreenTitle>{Strings.screenTitle}</ScreenTitle>
        <ScreenContent gap={16}>
          <Text fontSize={16} lineHeight={1.4} color="subdued">
            {Strings.screenDescription}
          </Text>
          {workOrders.map((workOrder) => (
            <ItemBoundary key={workOrder.id} item={workOrder} isPadded={false}>
              {() => (
                <DuplicateWorkOrderRow workOrder={workOrder} serviceCategory={request.serviceCategory} />
              )}
            </ItemBoundary>
          ))}
        </ScreenContent>
      </ScreenScrollView>
      <AnchoredFrame filled={false}>
        <ButtonGroup>
          <Button onPress={keep}>{Strings.continueButton}</Button>
          <Button kind="text" colorRole="critical" onPress={discard}>
            {Strings.discardButton}
          </Button>
        </ButtonGroup>
      </AnchoredFrame>
    </Screen>
  );
}

type RowProps = { workOrder: DuplicateParams['workOrders'][number]; serviceCategory: ServiceCategory | null };

function DuplicateWorkOrderRow({ workOrder, serviceCategory }: RowProps) {
  const { border } = useTheme().palette;
  const { code, title, equipment, submittedBy, submittedToMarketplaceAt } = workOrder;
  const category = getCategory(serviceCategory);
  const submitter = submittedBy ? getFullName(submittedBy) : Strings.unknownSubmitter;
  const date =
    DateHelper.formatTimestamp(submittedToMarketplaceAt, TimestampFormat.DATE) || Strings.unknownDate;
  return (
    <Column gap={16} padding={16} borderWidth={1} borderRadius={8} borderColor={border.default}>
      <Text color="subdued">{code}</Text>
      <Text fontSize={16} fontWeight="500">
        {title}
      </Text>
      {category && <Detail Icon={category.Icon} text={category.name} />}
      {equipment && <Detail Icon={CoffeeEspressoMachine} text={equipment.name} />}
      <Text fontSize={13}>
        <Text fontSize={13} color="subdued">
          {NewWorkOrderFlowStrings.submitByDuplicatePart1}
        </Text>
        {submitter}
        <Text fontSize={13} color="subdued">
          {NewWorkOrderFlowStrings.submitByDuplicatePart2}
        </Text>
        {date}
      </Text>
    </Column>
  );
}

const Detail = ({ Icon, text }: { Icon: Icon; text: string }) => (
  <Row gap={8} alignItems="center">
    <Icon size={24} color="subdued" />
    <Text style={{ flex: 1 }}>{text}</Text>
  </Row>
);
