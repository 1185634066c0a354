import { Platform } from 'react-native';
import { alert } from '#/platform/alert';
import { LoginScreenStrings } from '#/strings/LoginScreenStrings';
import { format } from '#/strings/StringTable';

/** Sends a partner of the service to the companion app. */
export function showWrongAppAlert(): void {
  const { wrongAppLoginTitle, wrongAppLoginBody, iosAppStore, googleAppStore } = LoginScreenStrings;
  const store = Platform.OS === 'ios' ? iosAppStore : googleAppStore;
  alert(wrongAppLoginTitle, format(wrongAppLoginBody, store));
}
