import { EmptyState } from '#/components/feedback/EmptyState';
import { InformationCircle } from '#/components/icons/InformationCircle';
import { Screen } from './Screen';

/** Stands in for a screen that is still to be built, with the props that it will take. */
export function NotThereYetScreen(_props: Record<string, unknown>) {
  return (
    <Screen navigationType="back">
      <EmptyState icon={InformationCircle} title="This screen is not there yet." />
    </Screen>
  );
}
