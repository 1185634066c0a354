import { Alert, type AlertButton } from 'react-native';

export type { AlertButton };

/** Tells or asks something that has to be answered before anything else; without buttons it shows "OK". */
export function alert(title: string, message?: string, buttons?: AlertButton[]): void {
  Alert.alert(title, message, buttons);
}
