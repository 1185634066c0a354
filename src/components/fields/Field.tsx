import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { isEmptyContent } from '../isEmptyContent';
import { Column } from '../layout/Column';
import { Row } from '../layout/Row';
import { TextOrView } from '../layout/TextOrView';
import { Typography } from '../Typography';
import { useAnnouncement } from '../useAnnouncement';

type Props = {
  label?: string;
  /** Shown at the right end of the label's line, such as a link for editing the value. */
  action?: ReactNode;
  /** The value. If it is empty, the field shows "—". */
  children?: ReactNode;
  errorText?: string;
  /** Shown if there is no error. */
  helperText?: string;
  style?: StyleProp<ViewStyle>;
};

/** A label above a value. Forms put it around their inputs, and pages use it for values that can't be edited. */
export function Field({ label, action, children, errorText, helperText, style }: Props) {
  const hint = errorText || helperText;
  useAnnouncement(errorText);
  return (
    <View style={style}>
      {label || action ? (
        <Row alignItems="center" columnGap={16} paddingBottom={4}>
          <Column flex={1}>
            <Typography role="body-small-bold" color="subdued">
              {label}
            </Typography>
          </Column>
          {action}
        </Row>
      ) : null}
      <TextOrView role="body">{isEmptyContent(children) ? '—' : children}</TextOrView>
      {hint ? (
        <View
          aria-live={errorText ? 'polite' : undefined}
          // Otherwise, Android leaves out this view, and nobody hears the error.
          collapsable={false}
          style={{ paddingTop: 8, paddingHorizontal: 16 }}
        >
          <Typography role="label-small" color={errorText ? 'critical' : 'subdued'}>
            {hint}
          </Typography>
        </View>
      ) : null}
    </View>
  );
}
