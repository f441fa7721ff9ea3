import { getDocumentAsync } from 'expo-document-picker';
import type { PickedFile } from './files.types';

export type { PickedFile } from './files.types';

/** Documents of the given MIME types, each as a copy of its own; empty when the person chose none. */
export async function pickDocuments({ types, multiple = false }: { types: string[]; multiple?: boolean }): Promise<PickedFile[]> {
  const { assets } = await getDocumentAsync({ type: types, multiple, copyToCacheDirectory: true });
  return (assets ?? []).map(({ uri, name, mimeType = '', size = 0 }) => ({ address: uri, name, type: mimeType, size }));
}
