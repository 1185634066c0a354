import { type ReactNode, useEffect, useState } from 'react';
import { Typography } from '#/components/Typography';
import { ExceptionViewStrings } from '#/strings/ExceptionViewStrings';
import { ErrorBoundary } from './ErrorBoundary';

type Props = {
  item: unknown;
  /** Renders the item. Errors in this function are caught too. */
  children(): ReactNode;
};

/** Renders an item of a list. If that fails, a text replaces the item, and all other items stay visible. */
export const ItemBoundary = ({ item, children }: Props) => (
  <ErrorBoundary renderFailure={(retry) => <BrokenItem item={item} onItemChange={retry} />}>
    <Content>{children}</Content>
  </ErrorBoundary>
);

const Content = ({ children }: Pick<Props, 'children'>) => children();

function BrokenItem({ item, onItemChange }: { item: unknown; onItemChange(): void }) {
  const [brokenItem] = useState(item);
  useEffect(() => {
    if (item !== brokenItem) onItemChange();
  }, [item]);

  return (
    <Typography role="body" color="subdued" style={{ paddingHorizontal: 24, paddingVertical: 16 }}>
      {ExceptionViewStrings.errorTitle}
    </Typography>
  );
}
