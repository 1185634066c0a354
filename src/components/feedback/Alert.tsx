import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { colorFamilies, highlightFamily, warningFamily } from '#/theme/colorFamilies';
import { useTheme } from '#/theme/ThemeProvider';
import { AlertCircle } from '../icons/AlertCircle';
import { AlertTriangle } from '../icons/AlertTriangle';
import { CheckCircle1 } from '../icons/CheckCircle1';
import { InformationCircle } from '../icons/InformationCircle';
import { isEmptyContent } from '../isEmptyContent';
import { Column } from '../layout/Column';
import { Row } from '../layout/Row';
import { TextOrView } from '../layout/TextOrView';
import { Typography } from '../Typography';

const variants = {
  critical: { ...colorFamilies.critical, Icon: AlertCircle },
  warning: { ...warningFamily, Icon: AlertTriangle },
  success: { ...colorFamilies.success, Icon: CheckCircle1 },
  info: { ...highlightFamily, Icon: InformationCircle },
};

type Props = {
  variant?: keyof typeof variants;
  title?: string;
  noIcon?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A tinted banner inside a screen's content. */
export function Alert({ variant = 'info', title, noIcon = false, style, children }: Props) {
  const { palette } = useTheme();
  const { surface, border, content, Icon } = variants[variant] ?? variants.info;
  return (
    <View
      style={[
        {
          paddingVertical: 8,
          paddingHorizontal: 16,
          borderRadius: 4,
          borderWidth: 1,
          backgroundColor: palette.surface[surface],
          borderColor: palette.border[border],
        },
        style,
      ]}
    >
      <Row gap={8}>
        {!noIcon && (
          <View style={{ marginTop: 2 }}>
            <Icon size={18} color={content} />
          </View>
        )}
        <Column flex={1} gap={4}>
          {title ? <Typography role="body-bold">{title}</Typography> : null}
          {isEmptyContent(children) ? null : <TextOrView role="body-small">{children}</TextOrView>}
        </Column>
      </Row>
    </View>
  );
}
