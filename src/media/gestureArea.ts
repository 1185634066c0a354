import { Platform, type ViewStyle } from 'react-native';

/** For a view that follows fingers: keeps the browser from scrolling and zooming the page itself. */
export const gestureArea = Platform.select({ web: { touchAction: 'none' } }) as ViewStyle | undefined;
