import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';
import type { PickedFile } from './files.types';

export type { PickedFile } from './files.types';

/** Lets the person choose documents of the given MIME types, and gives copies of them; empty when the person chose none. */
export async function pickDocuments({ types, multiple = false }: { types: string[]; multiple?: boolean }): Promise<PickedFile[]> {
  const { assets } = await getDocumentAsync({ type: types, multiple, copyToCacheDirectory: true });
  // Some of Android's sources don't know the size of a document, so the size of the copy is read.
  return (assets ?? []).map(({ uri, name, mimeType }) => ({ address: uri, name, type: mimeType ?? '', size: new File(uri).size }));
}
