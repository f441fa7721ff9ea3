import { viewDocument } from '@react-native-documents/viewer';
import { File } from 'expo-file-system';
import { isIOS } from './device';
import { isShownType } from './shownTypes';

/** iOS decides by the end of a file's name how to show the file. */
const SHOWN_NAME = /\.(pdf|txt|jpe?g|png|gif|webp|hei[cf]|mp3|m4a|wav|mp4|mov)$/i;

interface ViewedFile {
  /** The address of a local file. */
  address: string;
  name: string;
  /** MIME type */
  type?: string;
}

/** Opens a file in the system's viewer. Fails when no viewer can show the file, or when the file could run a script there. */
export async function openFile({ address, name, type = '' }: ViewedFile): Promise<void> {
  if (!(isIOS ? SHOWN_NAME.test(address) : isShownType(type))) throw new Error('Files of this type are not shown');
  // Other apps can't read this app's files by their own address, only by one that Android makes for them.
  const uri = isIOS ? address : new File(address).contentUri;
  await viewDocument({ uri, headerTitle: name, mimeType: type, grantPermissions: 'read' });
}
