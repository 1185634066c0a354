import { TextField, type TextFieldProps } from '#/components/fields/TextField';
import { SingleNeutralProfilePicture } from '#/components/icons/SingleNeutralProfilePicture';

/** The first field of every sign-in form. The app sends the text exactly as the user typed it. */
export function UsernameField(props: TextFieldProps) {
  return (
    <TextField
      Icon={SingleNeutralProfilePicture}
      autoComplete="email"
      textContentType="emailAddress"
      autoCapitalize="none"
      autoCorrect={false}
      returnKeyType="done"
      {...props}
    />
  );
}
