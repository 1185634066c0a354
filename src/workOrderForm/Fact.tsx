import { Field } from '#/components/fields/Field';
import type { Icon } from '#/components/icons/createIcon';
import { Row } from '#/components/layout/Row';
import { Text } from '#/components/Text';

/** Shows a read-only value in a form. */
export const Fact = ({ label, Icon, children }: { label: string; Icon: Icon; children: string }) => (
  <Field label={label}>
    <Row gap={16} alignItems="center">
      <Icon size={24} />
      <Text fontSize={16} style={{ flex: 1 }}>
        {children}
      </Text>
    </Row>
  </Field>
);
