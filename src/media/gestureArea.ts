import { Platform, type ViewStyle } from 'react-native';

/** Style for a view that handles gestures. It keeps the browser from scrolling or zooming the page. */
export const gestureArea = Platform.select({ web: { touchAction: 'none' } }) as ViewStyle | undefined;
