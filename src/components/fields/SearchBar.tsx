import { BottomDrawerStrings } from '#/strings/BottomDrawerStrings';
import { Search } from '../icons/Search';
import { TextField } from './TextField';

type Props = { searchBarText: string; onChangeText(text: string): void; placeholder?: string };

/** The search box of lists and drawers. Each keystroke is passed on at once. */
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
      // Names are no misspelt words.
      autoCorrect={false}
    />
  );
}
