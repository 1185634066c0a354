// @ts-expect-error: it comes without types
import { VirtualizedListContextResetter } from 'react-native-web/dist/vendor/react-native/VirtualizedList/VirtualizedListContext';

export { VirtualizedListContextResetter as ForgetLists };
