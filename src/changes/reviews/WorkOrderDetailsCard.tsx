import { Field } from '#/components/fields/Field';
import { Shop1 } from '#/components/icons/Shop1';
import { Card } from '#/components/layout/Card';
import { Column } from '#/components/layout/Column';
import { Divider } from '#/components/layout/Divider';
import { Row } from '#/components/layout/Row';
import { Text } from '#/components/Text';
import { getTimeWindow } from '#/formatting/dates';
import { ReviewV2ScreenStrings } from '#/strings/ReviewV2ScreenStrings';

type Props = {
  workOrder: { code: string; title: string; facility: { name: string; timezone: string } };
  appointment: { startsAt: string; endsAt: string | null } | null;
};

/** Reminds the user which work they are reviewing. */
export function WorkOrderDetailsCard({ workOrder: { code, title, facility }, appointment }: Props) {
  const window = getTimeWindow(appointment?.startsAt, appointment?.endsAt, facility.timezone);
  return (
    <Card>
      <Column gap={8}>
        <Text color="subdued">{code}</Text>
        <Text fontSize={16} fontWeight="600">
          {title}
        </Text>
        <Row gap={8}>
          <Shop1 size={16} />
          <Text>{facility.name}</Text>
        </Row>
      </Column>
      {window && (
        <>
          <Divider />
          <Field label={ReviewV2ScreenStrings.appointmentLabel}>{window}</Field>
        </>
      )}
    </Card>
  );
}
