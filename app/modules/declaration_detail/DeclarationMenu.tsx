import { useRef } from 'react';
import type { AppConfig } from '@/services/session/types';
import { arrivalMenu, type CardMenuRow } from '@/shared/domain/menus';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { isOneOf, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { PopupMenu, type PopupMenuHandle } from '@/shared/ui/popups/PopupMenu';
import { SubmissionMenu } from '@/shared/ui/popups/SubmissionMenu';

interface DeclarationMenuProps {
  data: ArrivalMovement;
  config: AppConfig | null;
  onMenu: (action: CardMenuRow) => void;
}

/** The menu of a declaration in the mainland edition, behind a button of the header. */
export function DeclarationMenu({ data: { status }, config, onMenu }: DeclarationMenuProps) {
  const menu = useRef<PopupMenuHandle>(null);
  const rows = arrivalMenu('mainland', config, {
    disable_edit: (status?.key ?? 0) >= STATUS_OBJ_V2.ARRIVED.key,
    disable_delete: !isOneOf(status, STATUS_OBJ_V2.PENDING),
  });
  return (
    <PopupMenu ref={menu} renderMenu={() => <SubmissionMenu rows={rows} onMenu={(row) => menu.current?.close(() => onMenu(row))} />}>
      <Glyph name="ellipsis-horizontal" size={24} />
    </PopupMenu>
  );
}
