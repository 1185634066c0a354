import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useToastOffset } from '../feedback/ToastProvider';
import { useBottomPadding } from '../layout/useBottomPadding';

/** At the end of a drawer. Toasts keep clear of them: one may tell why to press again. */
export function DrawerButtons({ children }: { children: ReactNode }) {
  const bottomPadding = useBottomPadding();
  const [height, setHeight] = useState(0);
  useToastOffset(height + bottomPadding);

  return (
    <View
      onLayout={(event) => setHeight(event.nativeEvent.layout.height)}
      style={{ paddingTop: 24, paddingHorizontal: 24 }}
    >
      {children}
    </View>
  );
}
