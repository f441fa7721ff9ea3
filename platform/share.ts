import Share from 'react-native-share';
import type { SharedFiles, SharedText } from './share.types';

export type { SharedFiles, SharedText } from './share.types';

// Closing the sheet without a choice is no failure.
const SHEET = { failOnCancel: false, showAppsToView: true };

export async function shareText({ title, message = '' }: SharedText): Promise<void> {
  await Share.open({ ...SHEET, title, message });
}

export async function shareFiles({ addresses, title, message = '', type }: SharedFiles): Promise<void> {
  await Share.open({ ...SHEET, urls: addresses, title, message, type });
}
