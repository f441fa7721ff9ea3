/*
 * Shows the dots that open a popup with the actions for one declaration. The edition, the
 * account's config and the locks worked out from the item and its expiry together decide the rows,
 * and a chosen row goes to onArrivalMenu.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { useEdition } from '@/services/edition/current';
import { useAuthStore } from '@/services/session/store';
import { arrivalMenu } from '@/shared/domain/menus';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Navigation } from '@/shared/routes';
import { Glyph } from '@/shared/ui/Glyph';
import { PopupMenu, type PopupMenuHandle } from '@/shared/ui/PopupMenu';
import { SubmissionMenu } from '@/shared/ui/SubmissionMenu';
import { THEME } from '@/shared/ui/theme';
import { menuLocks } from './cardFacts';
import { onArrivalMenu } from './onArrivalMenu';

/** The three dots of a card. */
export function ArrivalCardMenu({ item, expired }: { item: ArrivalMovement; expired: boolean }) {
  const navigation = useNavigation<Navigation>();
  const edition = useEdition();
  const config = useAuthStore((state) => state.config);
  // The rows close the popup through this handle. The action is passed to close as a callback
  // instead of being called beside it, so the popup decides when it runs; without a handle,
  // neither happens.
  const menu = useRef<PopupMenuHandle>(null);
  return (
    <PopupMenu
      ref={menu}
      renderMenu={() => (
        <SubmissionMenu
          rows={arrivalMenu(edition, config, menuLocks(item, expired))}
          onMenu={(row) => menu.current?.close(() => onArrivalMenu(row, item, navigation))}
        />
      )}
    >
      <Glyph name="ellipsis-vertical" color={THEME.DARK_TEXT} />
    </PopupMenu>
  );
}
