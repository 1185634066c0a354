import { Button } from '#/components/Button';
import { RadioSelector } from '#/components/fields/RadioSelector';
import { TextAreaField } from '#/components/fields/TextAreaField';
import { type ServiceCategory, WorkOrderRequestType } from '#/graphql/schema.generated';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { Screen, ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { useChange } from '#/screen/useChange';
import { WorkOrderFormIssueStrings as Strings } from '#/strings/WorkOrderFormIssueStrings';
import { WorkOrderFormStrings } from '#/strings/WorkOrderFormStrings';
import { IssueField } from '#/workOrderForm/IssueField';
import { hasIssue } from '#/workOrderForm/issue';
import { useIsIssueTreeOff } from '#/workOrderForm/useIsIssueTreeOff';
import {
  useWorkOrderFormContext,
  type WorkOrderFormValues,
} from '#/workOrderForm/WorkOrderFormContextProvider';
import { withCallbackAnswer } from '../formChanges';
import {
  type TroubleshootingParams,
  TroubleshootingPromoCard,
} from '../troubleshooting/TroubleshootingPromoCard';
import { DuplicateCard, type DuplicateParams } from './DuplicateCard';

type Props = {
  onNext(): void;
  onShowDuplicateWorkOrder(params: DuplicateParams): void;
  onShowTroubleshooting(params: TroubleshootingParams): void;
};

/** Asks what is wrong. Tips and similar work orders may show the user that no request is needed. */
export function IssueScreen(props: Props) {
  const { facility, serviceCategory, issue } = useWorkOrderFormContext().formValues;
  return (
    <Screen navigationType="back" background="content">
      <ScreenScrollView>
        <ScreenTitle>{Strings.title}</ScreenTitle>
        {facility && serviceCategory && (
          <IssueStep {...props} facility={facility} serviceCategory={serviceCategory} />
        )}
      </ScreenScrollView>
      <AnchoredFrame>
        <Button disabled={!hasIssue(issue)} onPress={props.onNext}>
          {WorkOrderFormStrings.nextLabel}
        </Button>
      </AnchoredFrame>
    </Screen>
  );
}

type StepProps = Props & {
  facility: NonNullable<WorkOrderFormValues['facility']>;
  serviceCategory: ServiceCategory;
};

function IssueStep({
  facility,
  serviceCategory,
  onShowDuplicateWorkOrder,
  onShowTroubleshooting,
}: StepProps) {
  const {
    formValues,
    setFormValues,
    requestType,
    isEditing,
    originalWorkOrderId,
    loading,
    workOrderMayExist,
  } = useWorkOrderFormContext();
  const { equipment, issue, description, isSuspectedCallback } = formValues;
  const troubleshooting = useChange();
  const change = (changes: Partial<WorkOrderFormValues>) =>
    setFormValues((values) => ({ ...values, ...changes }));
  const isIssueTreeOff = useIsIssueTreeOff({
    organizationId: facility.clientOrganization.id,
    facilityId: facility.id,
  });
  const isCallback = originalWorkOrderId !== null;
  const isDiscardable = !isEditing && !isCallback && !workOrderMayExist;
  const mayBeCallback = !requestType || requestType === WorkOrderRequestType.Repair;

  return (
    <ScreenContent gap={32} isLocked={loading || troubleshooting.isBusy}>
      <IssueField
        label={Strings.issueLabel}
        helperText={Strings.issueSubtitle}
        customTitleLabel={Strings.issueTitleLabel}
        customTitleHelperText={Strings.issueTitleSubtitle}
        serviceCategory={serviceCategory}
        equipment={equipment === 'other' ? null : equipment}
        value={issue}
        onChange={(issue) => change({ issue })}
        disabled={isCallback}
        disableIssueTree={isIssueTreeOff}
      />
      <TextAreaField
        label={Strings.additionalInfoLabel}
        helperText={Strings.additionalInfoSubtitle}
        numberOfLines={4}
        value={description ?? ''}
        onChange={(description) => change({ description })}
      />
      {isDiscardable && hasIssue(issue) && (
        <TroubleshootingPromoCard change={troubleshooting} onShowTroubleshooting={onShowTroubleshooting} />
      )}
      {isDiscardable && <DuplicateCard onShowDuplicateWorkOrder={onShowDuplicateWorkOrder} />}
      {mayBeCallback && (
        <RadioSelector
          label={Strings.callbackLabel}
          helperText={Strings.callbackSubtitle}
          trackingId="call_back_radio_button"
          value={isSuspectedCallback}
          onChange={(answer) => setFormValues((values) => withCallbackAnswer(values, answer))}
          disabled={isCallback}
        />
      )}
    </ScreenContent>
  );
}
