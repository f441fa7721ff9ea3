/*
 * Carries out what was chosen in an application's menu. Editing and copying share onVisaCard,
 * deletion goes through a question that depends on the edition, and sharing happens only if a card
 * was passed. An unknown key does nothing.
 */
import type { RefObject } from 'react';
import type { View } from 'react-native';
import { getEdition } from '@/shared/edition';
import { askToDelete, deleteVisaOnline } from '@/services/records/deletions';
import type { CardMenuRow } from '@/shared/domain/menus';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { strings } from '@/shared/i18n/catalogue';
import type { RouteOpener } from '@/shared/routes';
import { shareView } from '@/shared/ui/pictures/shareView';
import { onVisaCard } from './onVisaCard';

/** Carries out an action from the menu of an application. `card` is the part of the screen that is shared as a picture. */
export function onVisaMenu({ key }: Pick<CardMenuRow, 'key'>, row: VisaMovement, navigation: RouteOpener, card?: RefObject<View | null>): void {
  if (key === 'EDIT') onVisaCard(row, navigation);
  else if (key === 'COPY') onVisaCard(row, navigation, { is_copy: true });
  else if (key === 'DELETE') onDeleteVisaOnline(row);
  else if (key === 'SHARE' && card) void shareView(card, getEdition() === 'global' ? 'Orvanta' : strings('dravelin'));
}

/**
 * The global entry sets only the message and leaves the rest to askToDelete, while mainland sets
 * title, consent and style itself.
 */
const QUESTION = {
  global: { message: 'DeleteVisaOnlineDes' },
  mainland: { message: 'DeleteVisaOnlineDes', title: 'DeleteVisaOnline', consent: 'ok', style: 'default' },
} as const;

/**
 * The deletion is handed over as a callback, so nothing is deleted by this call itself.
 */
const onDeleteVisaOnline = (row: VisaMovement): void => askToDelete(() => deleteVisaOnline(row), QUESTION[getEdition()]);
