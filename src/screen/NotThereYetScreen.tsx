import { EmptyState } from '#/components/feedback/EmptyState';
import { InformationCircle } from '#/components/icons/InformationCircle';
import { Screen } from './Screen';

/** Stands in for a screen that is still to be built. */
export function NotThereYetScreen() {
  return (
    <Screen navigationType="back">
      <EmptyState icon={InformationCircle} title="This screen is not there yet." />
    </Screen>
  );
}
