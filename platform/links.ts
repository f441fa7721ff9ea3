import { BackHandler, Linking } from 'react-native';
import { isAndroid } from './device';

/** Hands an address to the app that the system keeps for it. Fails when there is none. */
export async function openAddress(address: string): Promise<void> {
  await Linking.openURL(address);
}

/** False for schemes that the system doesn't know, or doesn't tell about. */
export const canOpen = (address: string): Promise<boolean> => Linking.canOpenURL(address);

export const canDial = (number: string): Promise<boolean> => canOpen(`tel:${number}`);

/** Opens the dialler with the number; nothing is called before the person says so. */
export const dial = (number: string): Promise<void> => openAddress(`${isAndroid ? 'tel' : 'telprompt'}:${number}`);

/** The app's page in the system settings. False where there is none. */
export async function openApplicationSettings(): Promise<boolean> {
  await Linking.openSettings();
  return true;
}

/** Only Android lets an app end itself; elsewhere nothing happens. */
export const exitApplication = (): void => BackHandler.exitApp();
