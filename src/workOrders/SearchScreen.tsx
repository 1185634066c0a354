import { NotThereYetScreen } from '#/app/NotThereYetScreen';

type Props = {
  onShowWorkOrder(workOrder: { workOrderId: string }): void;
  onExitSearch(): void;
};

export function SearchScreen(_: Props) {
  return <NotThereYetScreen />;
}
