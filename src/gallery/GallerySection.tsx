import type { ReactNode } from 'react';
import { Column } from '#/components/layout/Column';
import { Typography } from '#/components/Typography';

/** One kind of component in its states. */
export function GallerySection({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Column gap={12} padding={16}>
      <Typography role="heading2" accessibilityRole="header">
        {title}
      </Typography>
      {children}
    </Column>
  );
}
