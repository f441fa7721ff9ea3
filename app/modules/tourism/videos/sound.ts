import { deviceStorage } from '@/services/keyValue';

const SOUND = 'films-with-sound';

/** Films play without sound until somebody on this device has switched the sound on. */
export const isSoundWanted = (): boolean => deviceStorage.getItem(SOUND) === 'yes';

export const rememberSound = (isWanted: boolean): void => deviceStorage.setItem(SOUND, isWanted ? 'yes' : 'no');
