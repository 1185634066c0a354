import { useState } from 'react';
import { Button } from '#/components/Button';
import { BottomDrawerMessage } from '#/components/drawers/BottomDrawerMessage';
import { toggleChoice } from '#/components/fields/toggleChoice';
import { Calendar } from '#/components/icons/Calendar';
import { Permission } from '#/graphql/schema.generated';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { Screen } from '#/screen/Screen';
import { SelectStaffMemberScreenStrings as Strings } from '#/strings/SelectStaffMemberScreenStrings';
import { StaffMemberList } from '#/workOrderForm/StaffMemberList';
import { useWorkOrderFormContext } from '#/workOrderForm/WorkOrderFormContextProvider';

type Props = { onScheduleNow(): void; onScheduleLater(): void };

/** Lets the user choose staff for the work. Then asks whether the user or the staff choose the day. */
export function SelectStaffMemberScreen({ onScheduleNow, onScheduleLater }: Props) {
  const { formValues, setFormValues, loading } = useWorkOrderFormContext();
  const { facility, teamMembers } = formValues;
  const [isAsking, setAsking] = useState(false);

  const scheduleNow = () => {
    setAsking(false);
    // The user chooses a day next. So a timeline that they have chosen before isn't sent.
    setFormValues((values) => ({ ...values, expectedServiceTimeline: null }));
    onScheduleNow();
  };
  const scheduleLater = () => {
    setAsking(false);
    // Removes the day that the user may have chosen before.
    setFormValues((values) => ({ ...values, internalAppointmentDate: undefined }));
    onScheduleLater();
  };

  return (
    <Screen navigationType="back" background="content">
      <StaffMemberList
        title={Strings.title}
        facilityId={facility?.id ?? ''}
        permissions={[Permission.ClientInternalAssignment]}
        alsoListed={teamMembers}
        isLocked={loading}
        isChosen={({ id }) => teamMembers.some((member) => member.id === id)}
        onPress={(member) =>
          setFormValues((values) => ({
            ...values,
            teamMembers: toggleChoice(values.teamMembers, member, ({ id }) => id),
          }))
        }
      />
      <AnchoredFrame>
        <Button disabled={!teamMembers.length} onPress={() => setAsking(true)}>
          {Strings.nextButtonLabel}
        </Button>
      </AnchoredFrame>
      <BottomDrawerMessage
        visible={isAsking}
        onDismiss={() => setAsking(false)}
        Icon={Calendar}
        iconColor="subdued"
        title={Strings.scheduleWorkOrder}
        primaryActionLabel={Strings.scheduleNow}
        onPressPrimaryAction={scheduleNow}
        secondaryActionLabel={Strings.staffSchedule}
        onPressSecondaryAction={scheduleLater}
      />
    </Screen>
  );
}
