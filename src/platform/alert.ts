import { Alert, type AlertButton } from 'react-native';
import { keepReaderInAlert } from '#/components/layout/layerFocus';
import { whenAppInFront } from './whenAppInFront';

export type { AlertButton };

/**
 * Shows a message or a question that the user must answer before anything else. The default button is "OK".
 */
export function alert(title: string, message?: string, buttons?: AlertButton[]): void {
  // Phones never show an alert that was opened in the background.
  whenAppInFront(() => {
    keepReaderInAlert();
    Alert.alert(title, message, buttons);
  });
}
