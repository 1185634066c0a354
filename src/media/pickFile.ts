import { getDocumentAsync } from 'expo-document-picker';
import { Platform } from 'react-native';
import { crashReports } from '#/platform/crashReports';

export type PickedFile = { uri: string; name: string };

/** Lets the user pick a file. Returns undefined if the user picks none, or if the picker fails. */
export async function pickFile(onBusy?: (busy: boolean) => void): Promise<PickedFile | undefined> {
  onBusy?.(true);
  try {
    const { assets } = await getDocumentAsync({ type: ['*/*', 'application/pdf'], base64: false });
    const file = assets?.[0];
    if (!file) return undefined;
    const isEscaped = Platform.OS === 'ios' && file.mimeType !== 'application/pdf';
    return { uri: isEscaped ? decodeURIComponent(file.uri) : file.uri, name: file.name };
  } catch (error) {
    crashReports.captureException(error);
    return undefined;
  } finally {
    onBusy?.(false);
  }
}
