import type { RefObject } from 'react';
import type { View } from 'react-native';
import { captureView } from '@/platform/capture';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '../popups/alerts';
import { shareToFiles } from './share';

/** Draws a view as a picture and offers it to other apps. Never rejects: a message tells the person when it has failed. */
export async function shareView(view: RefObject<View | null>, title: string): Promise<void> {
  const picture = await captureView(view).catch(() => null);
  if (picture) await shareToFiles(picture, title, strings('Pleasesavetoyourphoto'), 'image/png');
  else showAlert(strings('Somethingwentwrongpleasetryagain'));
}
