import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentProps } from 'react';
import { stackProps } from '#/screen/stackProps';
import { NewEquipmentDetailsScreen } from './NewEquipmentDetailsScreen';
import { NewEquipmentReviewScreen } from './NewEquipmentReviewScreen';

export type NewEquipmentRoutes = {
  Details: Omit<ComponentProps<typeof NewEquipmentDetailsScreen>, 'onCompleted'>;
  Review: Omit<ComponentProps<typeof NewEquipmentReviewScreen>, 'onCompleted'>;
};

const Stack = createNativeStackNavigator<NewEquipmentRoutes>();

/** The screens for adding equipment. `onFinish` is called after it was added. */
export const NewEquipmentStack = ({ onFinish }: { onFinish(): void }) => (
  <Stack.Navigator initialRouteName="Details" {...stackProps}>
    <Stack.Screen name="Details">
      {({ route }) => <NewEquipmentDetailsScreen {...route.params} onCompleted={onFinish} />}
    </Stack.Screen>
    {/* Nothing leads here yet. */}
    <Stack.Screen name="Review">
      {({ route }) => <NewEquipmentReviewScreen {...route.params} onCompleted={onFinish} />}
    </Stack.Screen>
  </Stack.Navigator>
);
