/*
 * Wraps an icon in a popup menu and reports the key of the chosen row through onMenu. It carries
 * out no action itself, so the caller gives each key its meaning.
 */
import { useRef } from 'react';
import type { GlyphName } from '@/shared/domain/menus';
import { useEdition } from '@/shared/edition';
import { profileMenu, type CardMenuRow } from '@/shared/domain/menus';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import { fullName } from '@/shared/domain/travellers/travellerNames';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { PopupMenu, type PopupMenuHandle } from '@/shared/ui/popups/PopupMenu';
import { SubmissionMenu } from '@/shared/ui/popups/SubmissionMenu';
import { THEME } from '@/shared/ui/theme/theme';

interface ProfileCardMenuProps {
  profile: Pick<TravellerDetail, 'surname' | 'givenName'>;
  icon?: GlyphName;
  /** Rows for a menu that changes something other than the profile, such as a group. */
  rows?: readonly CardMenuRow[];
  onMenu: (action: CardMenuRow['key']) => void;
}

/** The menu of a profile. */
export function ProfileCardMenu({ profile, icon, rows, onMenu }: ProfileCardMenuProps) {
  const edition = useEdition();
  const popup = useRef<PopupMenuHandle>(null);
  // The popup is closed before the action is reported, because the action may open another screen
  // or a question.
  const choose = ({ key }: CardMenuRow) => {
    popup.current?.close();
    onMenu(key);
  };
  // Given rows replace those of the edition altogether, and because of ?? even an empty array does
  // so. A given icon likewise wins over the dots of the edition.
  return (
    <PopupMenu
      ref={popup}
      of={fullName(profile)}
      popUpPosition="right"
      renderMenu={() => <SubmissionMenu rows={rows ?? profileMenu(edition)} onMenu={choose} />}
    >
      <Glyph name={icon ?? (edition === 'global' ? 'ellipsis-vertical' : 'ellipsis-horizontal')} color={THEME.DARK_TEXT} />
    </PopupMenu>
  );
}
