import { Platform } from 'react-native';
import { alert } from '#/platform/alert';
import { LoginScreenStrings } from '#/strings/LoginScreenStrings';
import { format } from '#/strings/StringTable';

/** Tells partners of the service to use the companion app. */
export function showWrongAppAlert(): void {
  const { wrongAppLoginTitle, wrongAppLoginBody, iosAppStore, googleAppStore } = LoginScreenStrings;
  const store = Platform.OS === 'ios' ? iosAppStore : googleAppStore;
  alert(wrongAppLoginTitle, format(wrongAppLoginBody, store));
}
