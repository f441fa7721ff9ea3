import { readBlob } from './files';
import { saveDownload } from './saveDownload';
import { isShownType } from './shownTypes';

/** Shows a file in a new tab when it can't act there, whatever its type is said to be; any other is downloaded. */
export async function openFile({ address, name, type = '' }: { address: string; name: string; type?: string }): Promise<void> {
  const content = await readBlob(address);
  // Chrome calls what has no type plain text.
  const shown = [type, content.type === 'text/plain' ? '' : content.type].find(isShownType);
  // A browser opens no tab long after the touch, and doesn't say so.
  if (!shown || navigator.userActivation?.isActive === false) return saveDownload(content, name || 'file');
  const href = URL.createObjectURL(content.slice(0, content.size, shown));
  Object.assign(document.createElement('a'), { href, target: '_blank', rel: 'noopener' }).click();
}
