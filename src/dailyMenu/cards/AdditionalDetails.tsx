import { type ReactNode, useState } from 'react';
import { AddCircle } from '#/components/icons/AddCircle';
import type { Icon } from '#/components/icons/createIcon';
import { SubtractCircle } from '#/components/icons/SubtractCircle';
import { Column } from '#/components/layout/Column';
import { Divider } from '#/components/layout/Divider';
import { Row } from '#/components/layout/Row';
import { TouchableOpacity } from '#/components/Touchable';
import { Typography } from '#/components/Typography';
import { useTheme } from '#/theme/ThemeProvider';

export type Detail = {
  Icon?: Icon;
  Avatar?: ReactNode;
  chipText?: string;
  /** Each text is a line of its own. */
  text: readonly string[];
  link?: ReactNode;
};

type Props = {
  detailList: readonly Detail[];
  bordered?: boolean;
  /** Shows only the label until the user opens the block. */
  expandable?: boolean;
  label?: string;
  /** Above the details. */
  children?: ReactNode;
  /** Below the details. */
  adornment?: ReactNode;
};

/** The block of a card with all further details. */
export function AdditionalDetails({
  detailList,
  bordered = true,
  expandable = false,
  label,
  children,
  adornment,
}: Props) {
  const { surface, border } = useTheme().palette;
  const [isOpen, setOpen] = useState(!expandable);
  const Toggle = isOpen ? SubtractCircle : AddCircle;
  const hasDetails = detailList.length > 0;

  return (
    <Column
      gap={16}
      {...(bordered && {
        padding: 16,
        borderWidth: 1,
        borderRadius: 8,
        borderColor: border.subdued,
        backgroundColor: surface.subdued,
      })}
    >
      {expandable && (
        <TouchableOpacity
          accessibilityRole="button"
          aria-expanded={isOpen}
          hitSlop={16}
          onPress={() => setOpen(!isOpen)}
        >
          <Row alignItems="center" gap={8}>
            <Column flex={1}>
              <Typography role="body-small">{label}</Typography>
            </Column>
            <Toggle size={24} color="interactive" />
          </Row>
        </TouchableOpacity>
      )}
      {isOpen && (
        <>
          {children}
          {children && hasDetails ? <Divider /> : null}
          {hasDetails && (
            <Column gap={8}>
              {detailList.map((detail, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: the rows hold no state
                <DetailRow key={index} {...detail} />
              ))}
            </Column>
          )}
          {adornment && (children || hasDetails) ? <Divider /> : null}
          {adornment}
        </>
      )}
    </Column>
  );
}

function DetailRow({ Icon, Avatar, chipText, text, link }: Detail) {
  const { surface } = useTheme().palette;
  return (
    <Row justifyContent="space-between" gap={8}>
      <Row flex={1} gap={8} alignItems={Avatar ? 'center' : undefined}>
        {Icon && <Icon size={18} color="subdued" />}
        {Avatar}
        {chipText && (
          <Column
            alignSelf="flex-start"
            paddingHorizontal={4}
            borderRadius={4}
            backgroundColor={surface.secondary}
          >
            <Typography role="label-small">{chipText}</Typography>
          </Column>
        )}
        <Column flex={1}>
          {text.map((line, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: lines may repeat
            <Typography key={index} role="body-small" color="subdued">
              {line}
            </Typography>
          ))}
        </Column>
      </Row>
      {link}
    </Row>
  );
}
