import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useToastOffset } from '../feedback/ToastProvider';
import { useBottomPadding } from '../layout/useBottomPadding';

type Props = {
  /** Allows toasts to cover the content above the buttons. */
  isBelowForm?: boolean;
  children: ReactNode;
};

/**
 * The buttons at the end of a drawer. Toasts appear above them, so that the user can press again after a failure. By
 * default, toasts don't cover the content above the buttons either. Otherwise, the toast of an earlier change could
 * hide the question that the buttons answer.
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
