import { BottomDrawerStrings } from '#/strings/BottomDrawerStrings';
import { Search } from '../icons/Search';
import { TextField } from './TextField';

type Props = { searchBarText: string; onChangeText(text: string): void; placeholder?: string };

/** The search field of lists and drawers. It reports each keystroke at once. */
export function SearchBar({
  searchBarText,
  onChangeText,
  placeholder = BottomDrawerStrings.searchBarPlaceholder,
}: Props) {
  return (
    <TextField
      placeholder={placeholder}
      accessibilityLabel={placeholder || BottomDrawerStrings.searchBarPlaceholder}
      Icon={Search}
      value={searchBarText}
      onChange={onChangeText}
      showClearButton
      // Autocorrection would change names.
      autoCorrect={false}
    />
  );
}
