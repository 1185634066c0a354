import { type StyleProp, View, type ViewStyle } from 'react-native';
import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import { RadioSelectorStrings } from '#/strings/RadioSelectorStrings';
import { Column } from '../layout/Column';
import { Row } from '../layout/Row';
import { Text } from '../Text';
import { RadioButton } from './RadioButton';

type Props = {
  label?: string;
  helperText?: string;
  /** Null until the user has answered. */
  value: boolean | null;
  onChange(answer: boolean): void;
  trueLabel?: string;
  falseLabel?: string;
  trackingId?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A question that is answered with yes or no. */
export function RadioSelector({
  label = '',
  helperText,
  value,
  onChange,
  trueLabel = RadioSelectorStrings.yesLabel,
  falseLabel = RadioSelectorStrings.noLabel,
  trackingId,
  disabled,
  style,
}: Props) {
  const reportClick = useClickReport();

  const choose = (answer: boolean) => {
    reportClick({
      trackingId,
      elementType: ClickElementType.RADIO_BUTTON,
      link: null,
      label,
      option: answer ? trueLabel : falseLabel,
    });
    onChange(answer);
  };

  return (
    <View
      role="radiogroup"
      aria-label={label}
      // Otherwise, TalkBack could take the group for one item, and skip the text below the answers.
      importantForAccessibility="no"
      style={[{ width: '100%' }, style]}
    >
      <Text fontSize={16} style={{ paddingHorizontal: 4 }}>
        {label}
      </Text>
      <Row gap={16} marginTop={16}>
        <RadioButton
          label={trueLabel}
          selected={value === true}
          onSelect={() => choose(true)}
          disabled={disabled}
        />
        <RadioButton
          label={falseLabel}
          selected={value === false}
          onSelect={() => choose(false)}
          disabled={disabled}
        />
      </Row>
      {helperText ? (
        <Column marginTop={8} marginLeft={16}>
          <Text fontSize={13} color="subdued">
            {helperText}
          </Text>
        </Column>
      ) : null}
    </View>
  );
}
