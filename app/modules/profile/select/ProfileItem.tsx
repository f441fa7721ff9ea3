import { memo, type PropsWithChildren, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEdition } from '@/services/edition/current';
import { profileMenu, type SubmissionMenuRow } from '@/shared/domain/menus';
import type { Profile } from '@/shared/domain/records/traveller';
import { fullName } from '@/shared/domain/travellerNames';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { Glyph } from '@/shared/ui/Glyph';
import { IMAGES } from '@/shared/ui/images';
import { InfoRow } from '@/shared/ui/InfoRow';
import { PopupMenu, type PopupMenuHandle } from '@/shared/ui/PopupMenu';
import { PressableScale } from '@/shared/ui/PressableScale';
import { STYLES } from '@/shared/ui/styles';
import { SubmissionMenu } from '@/shared/ui/SubmissionMenu';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';
import { TransformImageView } from '@/shared/ui/TransformImageView';
import { profileLines } from './profileLines';
import { SelectionMark } from './SelectionMark';
import { useSelection, useSelectProfileContext } from './selection';

interface ProfileItemProps<Item extends Profile> {
  item: Item;
  onPress: (item: Item) => void;
  /** Opens with the button at the right; without it there is none. */
  onMenu?: (action: SubmissionMenuRow['key'], item: Item) => void;
  /** It can't be chosen. */
  disabled?: boolean;
  /** A member of a group, who is told in fewer lines. */
  isMember?: boolean;
}

/** One traveller in a list. */
export const ProfileItem = memo(<Item extends Profile>({ item, onPress, onMenu, disabled, isMember = false }: ProfileItemProps<Item>) => {
  const { language } = useHookLanguage();
  const edition = useEdition();
  const photo = item.photo?.downloadUrl;
  return (
    <View style={[STYLES.section, styles.card, disabled && styles.disabled]}>
      <Touchable profileKey={item.key} disabled={disabled} onPress={() => onPress(item)}>
        <SelectionMark profileKey={item.key} />
        <TransformImageView source={photo ? { uri: photo } : IMAGES.PROFILE} size={isMember ? '200' : '400'} contentFit="cover" style={styles.photo} />
        <View style={STYLES.flx1}>
          <Text weight="semi" style={styles.name}>
            {fullName(item)}
          </Text>
          {profileLines(item, language, edition, isMember).map((line) => (
            <InfoRow key={line.icon} {...line} />
          ))}
        </View>
      </Touchable>
      {onMenu && <CardMenu onMenu={(action) => onMenu(action, item)} />}
    </View>
  );
}) as <Item extends Profile>(props: ProfileItemProps<Item>) => React.ReactNode;

/** While profiles are ticked, a touch ticks this one. What it holds isn't drawn again for that. */
function Touchable({ profileKey, disabled, onPress, children }: PropsWithChildren<{ profileKey: string; disabled?: boolean; onPress: () => void }>) {
  const { onSelectedItem } = useSelectProfileContext();
  const isEdit = useSelection((selection) => selection.isEdit);
  const isTicked = useSelection(({ selectedItemKeys }) => selectedItemKeys.includes(profileKey));
  return (
    <PressableScale
      accessibilityRole={isEdit ? 'checkbox' : 'button'}
      {...(isEdit && { 'aria-checked': isTicked })}
      disabled={disabled}
      onPress={isEdit ? () => onSelectedItem(profileKey) : onPress}
      style={styles.touchable}
    >
      {children}
    </PressableScale>
  );
}

function CardMenu({ onMenu }: { onMenu: (action: SubmissionMenuRow['key']) => void }) {
  const edition = useEdition();
  const popup = useRef<PopupMenuHandle>(null);
  const choose = ({ key }: SubmissionMenuRow) => {
    popup.current?.close();
    onMenu(key);
  };
  return (
    <PopupMenu ref={popup} popUpPosition="right" renderMenu={() => <SubmissionMenu rows={profileMenu(edition)} onMenu={choose} />}>
      <Glyph name={edition === 'global' ? 'ellipsis-vertical' : 'ellipsis-horizontal'} color={THEME.DARK_TEXT} />
    </PopupMenu>
  );
}

const styles = StyleSheet.create({
  card: { ...STYLES.rows },
  disabled: { opacity: 0.5 },
  touchable: { ...STYLES.rows, flex: 1, padding: 12 },
  photo: { width: 56, height: 56, borderRadius: 28, marginRight: 12, backgroundColor: THEME.IMAGE_BACKGROUND },
  name: { fontSize: THEME.FONT_H5, marginBottom: 4 },
});
