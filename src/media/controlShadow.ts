import { Platform, type ViewStyle } from 'react-native';

/** Keeps white controls visible over a bright picture. Only iOS draws a view's shadow in the shape of its content. */
export const controlShadow: ViewStyle = Platform.select({
  ios: {
    shadowColor: 'rgba(0, 0, 0, 0.5)',
    shadowOffset: { width: 0, height: 4 },
    shadowOpacity: 0.32,
    shadowRadius: 5.46,
  },
  default: { filter: 'drop-shadow(0px 4px 5.46px rgba(0, 0, 0, 0.16))' },
});
