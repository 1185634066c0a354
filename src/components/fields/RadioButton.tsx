import { View } from 'react-native';
import { useShadows } from '#/theme/shadows';
import { useTheme } from '#/theme/ThemeProvider';
import { Touchable } from '../Touchable';
import { Typography } from '../Typography';

type Props = { label: string; selected: boolean; onSelect(): void; disabled?: boolean };

export function RadioButton({ label, selected, onSelect, disabled = false }: Props) {
  const { surface, border } = useTheme().palette;
  const { makeShadow } = useShadows();
  const selectedColor = disabled ? border.primaryDisabled : border.focused;
  const borderColor = selected ? selectedColor : border.default;

  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityLabel={label}
      aria-checked={selected}
      disabled={disabled}
      onPress={onSelect}
      style={{
        flex: 1,
        flexDirection: 'row',
        alignItems: 'center',
        gap: 16,
        padding: 16,
        borderWidth: 1,
        borderRadius: 8,
        borderColor,
        backgroundColor: selected ? surface.selected : surface.default,
        ...(selected && makeShadow(2)),
      }}
    >
      <View
        style={{
          width: 24,
          height: 24,
          borderRadius: 12,
          borderWidth: 2,
          borderColor,
          alignItems: 'center',
          justifyContent: 'center',
        }}
      >
        {selected && (
          <View style={{ width: 12, height: 12, borderRadius: 6, backgroundColor: selectedColor }} />
        )}
      </View>
      <Typography role="body" color={disabled ? 'disabled' : 'default'} style={{ flexShrink: 1 }}>
        {label}
      </Typography>
    </Touchable>
  );
}
