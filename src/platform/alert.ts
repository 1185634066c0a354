import { Alert, type AlertButton, Platform } from 'react-native';
import { whenAppInFront } from './whenAppInFront';

export type { AlertButton };

/**
 * Shows a message or a question that the user must answer before anything else. The default button is "OK".
 */
export function alert(title: string, message?: string, buttons?: AlertButton[]): void {
  // Phones never show an alert that was opened in the background.
  whenAppInFront(() => {
    // Android cuts off a title after two lines, but never a message.
    if (Platform.OS === 'android' && !message) Alert.alert('', title, buttons);
    else Alert.alert(title, message, buttons);
  });
}
