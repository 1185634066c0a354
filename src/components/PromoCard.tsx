import type { ReactNode } from 'react';
import { colorFamilies, highlightFamily, warningFamily } from '#/theme/colorFamilies';
import { useTheme } from '#/theme/ThemeProvider';
import { Button } from './Button';
import { IconButton } from './IconButton';
import { Close } from './icons/Close';
import type { Icon } from './icons/createIcon';
import { Column } from './layout/Column';
import { Row } from './layout/Row';
import { Typography } from './Typography';

const variants = {
  success: colorFamilies.success,
  critical: colorFamilies.critical,
  info: highlightFamily,
  warning: warningFamily,
};

type Props = {
  title: string;
  content?: string;
  variant: keyof typeof variants;
  icon: Icon;
  buttonLabel?: string;
  onClick?(): void;
  loading?: boolean;
  /** Adds a button that closes the card. */
  onClose?(): void;
  children?: ReactNode;
};

/** A coloured card that suggests what the user can do next. */
export function PromoCard({
  title,
  content,
  variant,
  icon: Icon,
  buttonLabel,
  onClick,
  loading,
  onClose,
  children,
}: Props) {
  const { palette } = useTheme();
  const family = variants[variant];
  return (
    <Column
      gap={8}
      padding={16}
      borderWidth={1}
      borderRadius={8}
      borderColor={palette.border[family.border]}
      backgroundColor={palette.surface[family.surface]}
    >
      <Row gap={16} justifyContent="space-between">
        <Typography role="heading4" style={{ flex: 1 }}>
          {title}
        </Typography>
        {onClose && (
          <IconButton icon={Close} iconSize={12} accessibilityLabel={`Close ${title}`} onPress={onClose} />
        )}
      </Row>
      <Row gap={16} alignItems="flex-end">
        <Column flex={1} gap={16} alignItems="flex-start">
          {content && <Typography role="body-small">{content}</Typography>}
          {children}
          {buttonLabel && onClick && (
            <Button
              kind="outlined"
              width="small"
              fontSize="small"
              loading={loading}
              showLoadingSpinner
              onPress={onClick}
            >
              {buttonLabel}
            </Button>
          )}
        </Column>
        <Icon size={56} color={family.content} />
      </Row>
    </Column>
  );
}
