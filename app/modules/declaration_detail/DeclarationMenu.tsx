/*
 * Works out which menu rows apply to one declaration and shows them in a popup that opens from an
 * ellipsis glyph. The locks come from the record and from whether it has been replaced, and
 * `arrivalMenu` turns them into rows. A chosen row goes through the popup's `close` and then to
 * the handler of the page.
 */
import { useRef } from 'react';
import { menuLocks, useReplaced } from '@/app/modules/declaration_lists';
import type { AppConfig } from '@/services/session/types';
import { arrivalMenu, type CardMenuRow } from '@/shared/domain/menus';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { PopupMenu, type PopupMenuHandle } from '@/shared/ui/popups/PopupMenu';
import { SubmissionMenu } from '@/shared/ui/popups/SubmissionMenu';

interface DeclarationMenuProps {
  data: ArrivalMovement;
  config: AppConfig | null;
  /**
   * Called with the row alone. The page's handler also takes a card to share as a picture, but
   * this menu has none to give.
   */
  onMenu: (action: CardMenuRow) => void;
}

/** The menu of a declaration in the mainland edition, behind a button of the header. */
export function DeclarationMenu({ data, config, onMenu }: DeclarationMenuProps) {
  // Needed to close the popup from inside its own content. The chosen action is handed to `close`
  // as a callback and isn't called directly, so it depends on this ref being set.
  const menu = useRef<PopupMenuHandle>(null);
  // `useReplaced` is a hook, so this line has to run on each render and can't move into
  // `renderMenu`. It takes a list, hence the array of one, and the answer is looked up by the key
  // of the record.
  const rows = arrivalMenu('mainland', config, menuLocks(data, { isReplaced: useReplaced([data]).has(data.key) }));
  return (
    <PopupMenu ref={menu} renderMenu={() => <SubmissionMenu rows={rows} onMenu={(row) => menu.current?.close(() => onMenu(row))} />}>
      <Glyph name="ellipsis-horizontal" size={24} />
    </PopupMenu>
  );
}
