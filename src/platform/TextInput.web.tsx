import type { ComponentProps } from 'react';
import { TextInput as BrowserTextInput } from 'react-native';
import { hasScreenKeys } from './controlKeys.web';

type Props = ComponentProps<typeof BrowserTextInput>;

/** Without the frame that a browser draws around the input in focus, and as high as its text. */
const likeOnPhones = { outlineStyle: 'none', fieldSizing: 'content' } as object;

/** react-native-web's text input never says that an edit has ended. */
export function TextInput({ onBlur, onEndEditing, style, ...input }: Props) {
  return (
    <BrowserTextInput
      // Enter puts away the keys on a screen. Elsewhere it would only take the focus.
      blurOnSubmit={hasScreenKeys ? undefined : false}
      {...input}
      style={[likeOnPhones, style]}
      onBlur={(event) => {
        // Both events carry the text.
        onEndEditing?.(event as unknown as Parameters<typeof onEndEditing>[0]);
        onBlur?.(event);
      }}
    />
  );
}
