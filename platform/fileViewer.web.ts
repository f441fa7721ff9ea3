import { readBlob } from './files';
import { saveDownload } from './saveDownload';
import { isShownType } from './shownTypes';

/** Shows a file in a new tab if its type can't run scripts there; any other file is downloaded. */
export async function openFile({ address, name, type = '' }: { address: string; name: string; type?: string }): Promise<void> {
  const content = await readBlob(address);
  // Chrome says "text/plain" of content without a type.
  const shown = [type, content.type === 'text/plain' ? '' : content.type].find(isShownType);
  // A browser opens a tab only shortly after a touch. Later it silently opens none, so the file is downloaded.
  if (!shown || navigator.userActivation?.isActive === false) return saveDownload(content, name || 'file');
  const href = URL.createObjectURL(content.slice(0, content.size, shown));
  Object.assign(document.createElement('a'), { href, target: '_blank', rel: 'noopener' }).click();
}
