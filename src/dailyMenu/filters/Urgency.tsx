import { Fragment } from 'react';
import { DrawerListItem } from '#/components/drawers/DrawerListItem';
import { Divider } from '#/components/layout/Divider';
import { UrgencyFilter } from '#/strings/UrgencyFilter';

type Props = {
  overtimeApproved: boolean | undefined;
  onChangeOvertimeApproved(overtimeApproved: boolean | undefined): void;
};

/** Emergencies, all others, or both: pressing the choice again lets go of it. */
export const Urgency = ({ overtimeApproved, onChangeOvertimeApproved }: Props) =>
  [true, false].map((choice) => (
    <Fragment key={String(choice)}>
      <DrawerListItem
        label={UrgencyFilter[`${choice}`]}
        isSelected={choice === overtimeApproved}
        onPress={() => onChangeOvertimeApproved(choice === overtimeApproved ? undefined : choice)}
      />
      <Divider />
    </Fragment>
  ));
