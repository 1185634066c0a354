import { Text } from '#/components/Text';
import { Screen } from '#/screen/Screen';

/** Nothing leads here yet. */
export const PinnedWorkOrdersScreen = () => (
  <Screen navigationType="back">
    <Text>PinnedWorkOrders</Text>
  </Screen>
);
