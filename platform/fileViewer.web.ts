import { readBlob } from './files';
import { openAddress } from './links';

/** Shown in a new tab; what the browser cannot show, it downloads. Without its type a document would show as letters and signs. */
export async function openFile({ address, type }: { address: string; name: string; type?: string }): Promise<void> {
  const content = type ? await readBlob(address) : undefined;
  await openAddress(content && content.type !== type ? URL.createObjectURL(content.slice(0, content.size, type)) : address);
}
