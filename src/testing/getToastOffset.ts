import { screen } from '@testing-library/react-native';
import { StyleSheet, type ViewStyle } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';

const getStyle = (view: ReactTestInstance): ViewStyle => StyleSheet.flatten(view.props.style) ?? {};

/** How far above the bottom of the window the toasts begin while this one is the lowest. */
export function getToastOffset(text: string): number {
  let stack = screen.getByText(text);
  while (getStyle(stack).flexDirection !== 'column-reverse') stack = stack.parent!;
  const [room] = stack.children as ReactTestInstance[];
  return Number(getStyle(stack).paddingBottom) + Number(getStyle(room!).height);
}
