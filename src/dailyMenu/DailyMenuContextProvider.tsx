import type { ReactNode } from 'react';

type Props = {
  onShowWorkOrder(workOrder: { workOrderId: string }): void;
  onShowEquipment(params: { equipment: unknown }): void;
  onShowCompleteWorkOrder(workOrder: { workOrderId: string }): void;
  children: ReactNode;
};

export function DailyMenuContextProvider({ children }: Props) {
  return children;
}
