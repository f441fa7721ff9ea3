import { deviceStorage } from '@/services/keyValue';

const SOUND = 'films-with-sound';

/** Films begin quietly, on a device where nobody has wanted to hear one yet. */
export const isSoundWanted = (): boolean => deviceStorage.getItem(SOUND) === 'yes';

export const rememberSound = (isWanted: boolean): void => deviceStorage.setItem(SOUND, isWanted ? 'yes' : 'no');
