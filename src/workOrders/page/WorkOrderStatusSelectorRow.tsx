import type { ReactNode } from 'react';
import { Column } from '#/components/layout/Column';
import { TouchableOpacity } from '#/components/Touchable';
import { Typography } from '#/components/Typography';
import { recording } from '#/platform/recording';

type Props = {
  title: string;
  icon: ReactNode;
  description?: string;
  onPress(): void;
};

/** A row in a menu of actions for a work order. */
export function WorkOrderStatusSelectorRow({ title, icon, description, onPress }: Props) {
  return (
    <TouchableOpacity
      {...recording.unmask}
      accessibilityRole="button"
      onPress={onPress}
      style={{ flexDirection: 'row', gap: 16, paddingHorizontal: 24, paddingVertical: 16 }}
    >
      {icon}
      <Column flex={1} gap={4}>
        <Typography role="body-bold">{title}</Typography>
        {description ? (
          <Typography role="body" color="subdued">
            {description}
          </Typography>
        ) : null}
      </Column>
    </TouchableOpacity>
  );
}
