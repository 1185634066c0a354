import { Alert, type AlertButton } from 'react-native';

export type { AlertButton };

/**
 * Shows a message or a question that the user must answer before anything else. The default button is "OK".
 */
export function alert(title: string, message?: string, buttons?: AlertButton[]): void {
  Alert.alert(title, message, buttons);
}
