import { IconRadioButton } from '#/components/IconRadioButton';
import type { Icon } from '#/components/icons/createIcon';
import { Card } from '#/components/layout/Card';
import { Column } from '#/components/layout/Column';
import { Divider } from '#/components/layout/Divider';
import { Row } from '#/components/layout/Row';
import { PictureTile } from '#/components/PictureTile';
import { Text } from '#/components/Text';
import { useTheme } from '#/theme/ThemeProvider';

type Option = { label: string; Icon: Icon; trackingId: string };

type Props = {
  /** The icon for the subject of the question. */
  Icon: Icon;
  title: string | undefined;
  subtitle: string;
  no: Option;
  yes: Option;
  value: boolean | undefined;
  onChange(value: boolean | undefined): void;
  report(trackingId: string, extra: { selected: boolean }): void;
};

/** Lets the user choose one of two answers. Pressing the chosen answer deselects it. */
export function AnswerCard({ Icon, title, subtitle, no, yes, value, onChange, report }: Props) {
  const { icon } = useTheme().palette;
  const options = [
    { ...no, answer: false, color: 'critical' },
    { ...yes, answer: true, color: 'success' },
  ] as const;

  return (
    <Card>
      <Row alignItems="center" gap={16}>
        <PictureTile Icon={Icon} />
        <Column flex={1} gap={4}>
          <Text fontSize={16} fontWeight="600">
            {title}
          </Text>
          <Text color="subdued">{subtitle}</Text>
        </Column>
      </Row>
      <Divider />
      <Row gap={16}>
        {options.map(({ label, Icon: OptionIcon, trackingId, answer, color }) => {
          const selected = value === answer;
          return (
            <Column key={label} flex={1}>
              <IconRadioButton
                label={label}
                icon={<OptionIcon size={16} color={selected ? 'onPrimary' : color} />}
                color={icon[color]}
                selected={selected}
                onSelect={() => {
                  report(trackingId, { selected });
                  onChange(selected ? undefined : answer);
                }}
              />
            </Column>
          );
        })}
      </Row>
    </Card>
  );
}
