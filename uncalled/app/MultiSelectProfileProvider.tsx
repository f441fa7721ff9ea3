/*
 * Keeps a selection of travellers for the screens inside it and shows a bar while somebody is
 * chosen. The provider owns the selection's store and shares it through the context. The bar reads
 * the chosen travellers, and hands the same list to the page of members or to the visa form.
 * Closing the bar empties the list, which in turn hides the bar.
 */
import { useNavigation } from '@react-navigation/native';
import { type PropsWithChildren, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { type Navigation, openRoute } from '@/shared/routes';
import { ActivityButton } from '@/shared/ui/buttons/ActivityButton';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { moving, MovingView } from '@/shared/ui/motion/moving';
import { outOfReach } from '@/shared/ui/overlay/outOfReach';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { SheetHeader } from '@/shared/ui/headers/SheetHeader';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { createMultiSelection, MultiSelectProfileContext, useSelectProfile } from '@/app/modules/profile/group/multiSelection';

/** Lets people choose several travellers who apply for their visas together. */
export function MultiSelectProfileProvider({ children }: PropsWithChildren) {
  // The function itself is passed, so React calls it once. Each mounted provider thus has its own
  // selection, which is gone when the provider unmounts.
  const [selection] = useState(createMultiSelection);
  return (
    <MultiSelectProfileContext value={selection}>
      {children}
      <ChosenMembers onClear={() => selection.setState({ profileVisaOption: [] })} />
    </MultiSelectProfileContext>
  );
}

/** The chosen members, in a bar that appears at the foot of the screen. */
function ChosenMembers({ onClear }: { onClear: () => void }) {
  const navigation = useNavigation<Navigation>();
  const group_members = useSelectProfile(({ profileVisaOption }) => profileVisaOption);
  // The bar stays mounted with an empty list, so that it can move out as well as in. While hidden
  // it is transparent, shifted down by 100 and closed to touches, or it would block what lies
  // beneath it.
  const isShown = group_members.length > 0;
  return (
    <MovingView
      {...outOfReach(!isShown)}
      style={[styles.panel, { opacity: isShown ? 1 : 0, transform: [{ translateY: isShown ? 0 : 100 }], pointerEvents: isShown ? 'auto' : 'none' }]}
    >
      <SheetHeader title={strings('groupsName')} onClose={onClear} />
      <PressableScale onPress={() => openRoute(navigation, 'GROUP_MEMBER', { group_members })} style={styles.members}>
        <Glyph name="people" size={28} color={THEME.LINK} />
        <View style={STYLES.flx1}>
          <Text weight="bold" style={styles.count}>
            {group_members.length}
          </Text>
          <Text>{strings('Totalmembers')}</Text>
        </View>
        <Text weight="bold">{strings('viewAll')}</Text>
        <Glyph name="chevron-forward" color={THEME.SUB_TITLE} />
      </PressableScale>
      <ActivityButton mainButtonLabel={strings('next')} onSave={() => openRoute(navigation, 'APPLY_VISA_FORM', { group_members })} />
    </MovingView>
  );
}

/**
 * `moving` names `opacity` and `transform`, the two properties that `isShown` switches above.
 * Another property that should move with them must be added there.
 */
const styles = StyleSheet.create({
  panel: {
    ...STYLES.topShadow,
    ...moving(250, 'opacity', 'transform'),
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    borderTopLeftRadius: THEME.CARD_RADIUS,
    borderTopRightRadius: THEME.CARD_RADIUS,
    backgroundColor: THEME.WHITE,
  },
  members: { ...STYLES.rows, gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  count: { fontSize: THEME.FONT_H3 },
});
