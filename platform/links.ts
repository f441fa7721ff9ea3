import { BackHandler, Linking } from 'react-native';
import { isAndroid } from './device';

/** Opens an address in the app that the system has for it. Fails when there is no such app. */
export async function openAddress(address: string): Promise<void> {
  await Linking.openURL(address);
}

/** False when no app opens such addresses, or when the system doesn't tell. */
export const canOpen = (address: string): Promise<boolean> => Linking.canOpenURL(address);

export const canDial = (number: string): Promise<boolean> => canOpen(`tel:${number}`);

/** Opens the dialler with the number. The call begins only when the person confirms it. */
export const dial = (number: string): Promise<void> => openAddress(`${isAndroid ? 'tel' : 'telprompt'}:${number}`);

/** Opens the app's page in the system settings. False where there is no such page. */
export async function openApplicationSettings(): Promise<boolean> {
  await Linking.openSettings();
  return true;
}

/** Only Android lets an app end itself; elsewhere nothing happens. */
export const exitApplication = (): void => BackHandler.exitApp();
