import { getDocumentAsync } from 'expo-document-picker';
import { Platform } from 'react-native';
import { crashReports } from '#/platform/crashReports';

export type PickedFile = {
  uri: string;
  name: string;
  /** Missing if the picker doesn't know it. */
  type?: string;
};

/** Some pickers report this type for files that they don't know. */
const unknownType = 'application/octet-stream';

/** Lets the user pick a file. Returns undefined if the user picks none, or if the picker fails. */
export async function pickFile(onBusy?: (busy: boolean) => void): Promise<PickedFile | undefined> {
  onBusy?.(true);
  try {
    const { assets } = await getDocumentAsync({ type: ['*/*', 'application/pdf'], base64: false });
    const file = assets?.[0];
    if (!file) return undefined;
    const { uri, name, mimeType } = file;
    const isEscaped = Platform.OS === 'ios' && mimeType !== 'application/pdf';
    return {
      uri: isEscaped ? decodeURIComponent(uri) : uri,
      name,
      type: mimeType === unknownType ? undefined : mimeType,
    };
  } catch (error) {
    crashReports.captureException(error);
    return undefined;
  } finally {
    onBusy?.(false);
  }
}
