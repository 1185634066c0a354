import { Children, Fragment, type ReactNode } from 'react';
import { ListSectionStrings } from '#/strings/ListSectionStrings';
import { Button } from './Button';
import { ItemBoundary } from './feedback/ItemBoundary';
import { MissingPart } from './feedback/MissingPart';
import { Column } from './layout/Column';
import { Row } from './layout/Row';
import { Typography } from './Typography';

type Props = {
  title?: string;
  helperText?: string;
  /** Shown beside the title. */
  action?: ReactNode;
  gap?: number;
  separator?: ReactNode;
  showViewAllButton?: boolean;
  onPressViewAll?(): void;
  viewAllButtonLabel?: string;
  /** The query that loads the children. Until there is data, the section shows a spinner or "Try again". */
  result?: { data?: unknown; loading: boolean; refetch(): Promise<unknown> };
  children?: ReactNode;
};

/** A section with a title, a few entries and a button that shows all of them. */
export function ListSection({
  title,
  helperText,
  action,
  gap,
  separator,
  showViewAllButton = false,
  onPressViewAll,
  viewAllButtonLabel,
  result,
  children,
}: Props) {
  const entries = Children.toArray(children).filter((child) => child !== 0 && child !== '');
  return (
    <Column gap={24}>
      {(title || helperText) && (
        <Column gap={8}>
          <Row justifyContent="space-between" alignItems="center" gap={16}>
            {title && (
              <Typography role="heading3" accessibilityRole="header" style={{ flexShrink: 1 }}>
                {title}
              </Typography>
            )}
            {action}
          </Row>
          {helperText && <Typography role="body">{helperText}</Typography>}
        </Column>
      )}
      {result && !result.data ? (
        <MissingPart result={result} />
      ) : (
        <Column gap={gap}>
          {entries.map((entry, index) => (
            <Fragment key={typeof entry === 'object' && 'key' in entry ? entry.key : index}>
              {index > 0 && separator}
              <ItemBoundary item={entry} isPadded={false}>
                {() => entry}
              </ItemBoundary>
            </Fragment>
          ))}
        </Column>
      )}
      {showViewAllButton && onPressViewAll && (
        <Button kind="outlined" colorRole="primary" onPress={onPressViewAll}>
          {viewAllButtonLabel || ListSectionStrings.viewAllLabel}
        </Button>
      )}
    </Column>
  );
}
