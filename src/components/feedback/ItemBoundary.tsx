import { type ReactNode, useEffect, useState } from 'react';
import { ExceptionViewStrings } from '#/strings/ExceptionViewStrings';
import { Typography } from '../Typography';
import { ErrorBoundary } from './ErrorBoundary';

type Props = {
  item: unknown;
  /** Whether the text after an error is padded. Turn this off if the list itself is padded. */
  isPadded?: boolean;
  /** Renders the item. Errors in this function are caught too. */
  children(): ReactNode;
};

/** Renders an item of a list. If that fails, a text replaces the item, and all other items stay visible. */
export const ItemBoundary = ({ item, isPadded = true, children }: Props) => (
  <ErrorBoundary
    renderFailure={(retry) => <BrokenItem item={item} isPadded={isPadded} onItemChange={retry} />}
  >
    <Content>{children}</Content>
  </ErrorBoundary>
);

const Content = ({ children }: Pick<Props, 'children'>) => children();

type BrokenItemProps = { item: unknown; isPadded: boolean; onItemChange(): void };

function BrokenItem({ item, isPadded, onItemChange }: BrokenItemProps) {
  const [brokenItem] = useState(item);
  useEffect(() => {
    if (item !== brokenItem) onItemChange();
  }, [item]);

  return (
    <Typography
      role="body"
      color="subdued"
      style={isPadded && { paddingHorizontal: 24, paddingVertical: 16 }}
    >
      {ExceptionViewStrings.errorTitle}
    </Typography>
  );
}
