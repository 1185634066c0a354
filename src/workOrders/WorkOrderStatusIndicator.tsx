import { View } from 'react-native';
import { useTheme } from '#/theme/ThemeProvider';
import { StatusHelper, type WorkOrderState } from './StatusHelper';

type Props = { workOrder: WorkOrderState; size?: number };

/** A dot in the colour of the work order's status. */
export function WorkOrderStatusIndicator({ workOrder, size = 8 }: Props) {
  const { icon } = useTheme().palette;
  const backgroundColor = icon[StatusHelper.getStatusColor(workOrder)];
  return <View style={{ width: size, height: size, borderRadius: size / 2, backgroundColor }} />;
}
