import type { ReactNode } from 'react';
import type { TextProps } from '../Text';
import { Typography, type TypographyRole } from '../Typography';

/** Renders a text in a typography role and anything else as it is. */
export function TextOrView({
  children,
  ...text
}: TextProps & { role: TypographyRole; children?: ReactNode }) {
  const isText = typeof children === 'string' || typeof children === 'number';
  return isText ? <Typography {...text}>{children}</Typography> : children;
}
