import { getDocumentAsync } from 'expo-document-picker';

/** A file on this device, ready to be uploaded. */
type PickedDocument = { uri: string; name: string; type?: string };

/** One file of any type, from the system's picker or the browser's. Nothing when the user cancels. */
export async function pickDocument(): Promise<PickedDocument | undefined> {
  try {
    // The copy stays readable after the picker has closed; a browser need not read the file ahead.
    const { assets } = await getDocumentAsync({ copyToCacheDirectory: true, base64: false });
    const file = assets?.[0];
    return file && { uri: file.uri, name: file.name, type: file.mimeType };
  } catch {
    return undefined;
  }
}
