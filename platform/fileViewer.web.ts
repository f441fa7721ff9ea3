import { openAddress } from './links';

/** Shown in a new tab; what the browser cannot show, it downloads. */
export const openFile = ({ address }: { address: string; name: string; type?: string }): Promise<void> => openAddress(address);
