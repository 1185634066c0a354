import type { ReactNode } from 'react';
import { isEmptyContent } from '../isEmptyContent';
import { Column } from '../layout/Column';
import { Row } from '../layout/Row';
import { Spacer } from '../layout/Spacer';
import { Text } from '../Text';

type Props = { label: string; placeholder?: string; helperText?: string; children?: ReactNode };

/** A label on the left, its value on the right. */
export function HorizontalField({ label, placeholder, helperText, children }: Props) {
  return (
    <Column>
      <Row alignItems="center" columnGap={16} flexWrap="wrap">
        {/* If both don't fit, the value moves to the next line. */}
        <Text fontWeight="500" style={{ flexShrink: 0, maxWidth: '70%' }}>
          {label}
        </Text>
        {!isEmptyContent(children) ? (
          <Text fontWeight="500" textAlign="right" style={{ marginLeft: 'auto' }}>
            {children}
          </Text>
        ) : placeholder ? (
          <Text fontStyle="italic" color="subdued" textAlign="right" style={{ marginLeft: 'auto' }}>
            {placeholder}
          </Text>
        ) : null}
      </Row>
      {helperText ? (
        <>
          <Spacer size={4} />
          <Text fontSize={12} color="subdued">
            {helperText}
          </Text>
        </>
      ) : null}
    </Column>
  );
}
