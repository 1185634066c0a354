import type { ComponentProps } from 'react';
import { CardButton } from '#/components/CardButton';
import { CheckCircle } from '#/components/icons/CheckCircle';
import { RadioButtonUnchecked } from '#/components/icons/RadioButtonUnchecked';
import { useTheme } from '#/theme/ThemeProvider';

type Props = Omit<ComponentProps<typeof CardButton>, 'role' | 'aria-checked' | 'style'> & {
  selected: boolean;
};

/** A card that works like a radio button. */
export function ChoiceCard({ selected, ...card }: Props) {
  const { border } = useTheme().palette;
  return (
    <CardButton
      {...card}
      role="radio"
      aria-checked={selected}
      style={
        // The smaller padding makes up for the wider border, so that the content doesn't move.
        selected
          ? { borderWidth: 2, padding: 14, borderColor: border.interactive }
          : { borderWidth: 1, padding: 15, borderColor: border.subdued }
      }
    />
  );
}

/** The radio button in front of the card's title. */
export const ChoiceMark = ({ selected }: { selected: boolean }) =>
  selected ? (
    <CheckCircle size={24} color="interactive" />
  ) : (
    <RadioButtonUnchecked size={24} color="subdued" />
  );
