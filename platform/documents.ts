import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';
import type { PickedFile } from './files.types';

export type { PickedFile } from './files.types';

/** Documents of the given MIME types, each as a copy of its own; empty when the person chose none. */
export async function pickDocuments({ types, multiple = false }: { types: string[]; multiple?: boolean }): Promise<PickedFile[]> {
  const { assets } = await getDocumentAsync({ type: types, multiple, copyToCacheDirectory: true });
  // Some of Android's sources of documents don't know their size; the copy has one.
  return (assets ?? []).map(({ uri, name, mimeType }) => ({ address: uri, name, type: mimeType ?? '', size: new File(uri).size }));
}
