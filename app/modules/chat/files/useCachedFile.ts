import { useEffect, useState } from 'react';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { getCachedFile, getCachePathFile } from './chatFiles';

/** The local address of a message's file; null when the file isn't on the device, undefined until that is known. */
export function useCachedFile(messageKey: string, file: AttachmentFile): string | null | undefined {
  const path = getCachePathFile(messageKey, file);
  const [found, setFound] = useState<{ path: string; address: string | null }>();
  useEffect(() => {
    let isShown = true;
    const show = (address: string | null) => {
      if (isShown) setFound({ path, address });
    };
    getCachedFile(path).then(
      (address) => show(address ?? null),
      () => show(null),
    );
    return () => {
      isShown = false;
    };
  }, [path]);
  return found?.path === path ? found.address : undefined;
}
