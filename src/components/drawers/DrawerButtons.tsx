import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useToastOffset } from '../feedback/ToastProvider';
import { useBottomPadding } from '../layout/useBottomPadding';

type Props = {
  /** Toasts may cover what is above them. */
  isBelowForm?: boolean;
  children: ReactNode;
};

/**
 * At the end of a drawer. Toasts keep clear of them, as one may tell why to press again, and of what they answer, as
 * one may still tell of the change before.
 */
export function DrawerButtons({ isBelowForm = false, children }: Props) {
  const bottomPadding = useBottomPadding();
  const [place, setPlace] = useState({ y: 0, height: 0 });
  useToastOffset((isBelowForm ? 0 : place.y) + place.height + bottomPadding);

  return (
    <View
      onLayout={(event) => setPlace(event.nativeEvent.layout)}
      style={{ paddingTop: 24, paddingHorizontal: 24 }}
    >
      {children}
    </View>
  );
}
