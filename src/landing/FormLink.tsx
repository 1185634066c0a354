import type { ComponentProps } from 'react';
import { LinkText } from '#/components/LinkText';
import { Row } from '#/components/layout/Row';

/** A link below a sign-in form. */
export function FormLink(props: ComponentProps<typeof LinkText>) {
  return (
    <Row justifyContent="center">
      <LinkText {...props} />
    </Row>
  );
}
