import { fireEvent, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { Grid } from '#/components/layout/Grid';

/** Gives all grids a width. They need it to show their cells, and tests have no layout. */
export function layOutGrids(): void {
  for (const grid of screen.UNSAFE_getAllByType(Grid)) {
    fireEvent(grid.findByType(View), 'layout', { nativeEvent: { layout: { width: 343 } } });
  }
}
