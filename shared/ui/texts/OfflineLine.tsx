import type { PropsWithChildren } from 'react';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { QuietLine } from './QuietLine';
import { useIsOffline } from '../screen/useIsOffline';

/** A short notice that is shown while there is no connection. */
export const OfflineLine = ({ text = 'offlineForm', children }: PropsWithChildren<{ text?: TextKey }>) => (
  <QuietLine isShown={useIsOffline()} icon="cloud-offline-outline" text={strings(text)}>
    {children}
  </QuietLine>
);
