import { viewDocument } from '@react-native-documents/viewer';

interface ViewedFile {
  /** Of a local file. */
  address: string;
  name: string;
  /** MIME type; by default the system finds it out. */
  type?: string;
}

/** Opens a file in the system's viewer. Fails when no application can show it. */
export async function openFile({ address, name, type }: ViewedFile): Promise<void> {
  await viewDocument({ uri: address, headerTitle: name, mimeType: type, grantPermissions: 'read' });
}
