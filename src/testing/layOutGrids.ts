import { fireEvent, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { Grid } from '#/components/layout/Grid';

/** Grids show their cells once they know their width, which nothing else tells them in a test. */
export function layOutGrids(): void {
  for (const grid of screen.UNSAFE_getAllByType(Grid)) {
    fireEvent(grid.findByType(View), 'layout', { nativeEvent: { layout: { width: 343 } } });
  }
}
