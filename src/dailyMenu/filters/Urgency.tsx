import { Fragment } from 'react';
import { DrawerListItem } from '#/components/drawers/DrawerListItem';
import { Divider } from '#/components/layout/Divider';
import { UrgencyFilter } from '#/strings/UrgencyFilter';

type Props = {
  overtimeApproved: boolean | undefined;
  onChangeOvertimeApproved(overtimeApproved: boolean | undefined): void;
};

/** Filters by urgency. If the user presses the chosen option again, there is no filter. */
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
