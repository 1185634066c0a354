import type { ViewStyle } from 'react-native';

/** Keeps white controls visible over a bright picture. */
export const controlShadow: ViewStyle = {
  shadowColor: 'rgba(0, 0, 0, 0.5)',
  shadowOffset: { width: 0, height: 4 },
  shadowOpacity: 0.32,
  shadowRadius: 5.46,
};
