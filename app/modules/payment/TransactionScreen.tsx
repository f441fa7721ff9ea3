/*
 * Lays out the receipt: a sign of success, a card with the traveller and the lines of the bill, a
 * note about a later declaration, and the actions. It decides nothing about the next step itself;
 * the flags it receives choose the label and the blocked buttons, and the handlers do the rest.
 * The card is a view of its own with a ref, because sharing takes that part and leaves out the
 * buttons and the note.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { receiptLines } from '@/shared/domain/bills/billLines';
import type { GlyphName } from '@/shared/domain/menus';
import type { Invoice } from '@/shared/domain/records/invoice';
import { fullName } from '@/shared/domain/travellers/travellerNames';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import type { CheckoutParams } from '@/shared/routeParameters/visas';
import { ActivityButton } from '@/shared/ui/buttons/ActivityButton';
import { RobotoMonoBold } from '@/shared/ui/fonts/fonts';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { IMAGES } from '@/shared/ui/pictures/images';
import { InfoComponent } from '@/shared/ui/texts/InfoComponent';
import { LabelValueRow } from '@/shared/ui/texts/LabelValueRow';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { shareView } from '@/shared/ui/pictures/shareView';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { TransformImageView } from '@/shared/ui/pictures/TransformImageView';
import { usePageTitle } from '@/shared/ui/headers/usePageTitle';

interface TransactionScreenProps {
  /**
   * May be missing while it loads. The lines are built even then, and each row is told that it is
   * loading.
   */
  invoice?: Invoice | null;
  isLoading: boolean;
  /**
   * The details that came along with the route, so the name and photo don't wait for the invoice.
   */
  traveller?: CheckoutParams['profile'];
  /** Whether there is nothing left to do. */
  isDone: boolean;
  /** Whether the app is still finding out what is left to do. */
  isNextUnknown: boolean;
  /** The first day on which the declaration can be made; null if it can be made today. */
  opening: string | null;
  goBack: () => void;
  onDetail: () => void;
  /**
   * Runs for both labels of the main button, "done" and "applyEArrival". The caller has to tell
   * the two cases apart by the same `isDone` that it passes in.
   */
  onNext: () => void;
}

/**
 * The empty default for `traveller` lets the photo and the name be read without further checks
 * when the route brought no profile.
 */
export function TransactionScreen({ invoice, isLoading, traveller = {}, isDone, isNextUnknown, opening, goBack, onDetail, onNext }: TransactionScreenProps) {
  const { language } = useHookLanguage();
  // Points to the card that is shared. The view is marked as not collapsable, since Android may
  // otherwise drop a view that only does layout, and the ref would have no native view to capture.
  const receipt = useRef<View>(null);
  usePageTitle(strings('Success'));
  // Without a photo the picture falls back to the avatar image.
  const photo = traveller.photo?.downloadUrl;
  // Counts only once the next step is known. Until then the main button shows "loading" instead,
  // so a provisional `isDone` isn't seen.
  const next = isDone ? 'done' : 'applyEArrival';

  // "Detail" is blocked while the next step is unknown, because its target depends on the same
  // answer. "Share" stays available, as it needs just the card.
  return (
    <View style={STYLES.containerPrimary}>
      <SafeArea edges="safeTop" style={styles.top}>
        <IconButton icon="chevron-back" label={strings('GoBack')} onPress={goBack} style={styles.round} />
      </SafeArea>
      <ScrollView contentContainerStyle={styles.page}>
        <Glyph name="checkmark-circle" size={75} color={THEME.GREEN} />
        <Text weight="semi" accessibilityRole="header" style={styles.title}>
          {strings('Success')}
        </Text>

        <View ref={receipt} collapsable={false} style={styles.receipt}>
          <View style={styles.traveller}>
            <TransformImageView source={photo ? { uri: photo } : IMAGES.AVATAR_ACCOUNT} size="200" isCopied style={styles.photo} />
            <View style={STYLES.flx1}>
              <Text weight="semi" style={styles.name}>
                {fullName(traveller)}
              </Text>
              <Text style={styles.passport}>{traveller.passportNumber}</Text>
            </View>
          </View>
          {receiptLines(invoice, language === 'kh').map(([label, value]) => (
            <LabelValueRow key={label} title={strings(label)} value={value} isLoading={isLoading} />
          ))}
        </View>
        {opening && (
          <View style={styles.next}>
            <InfoComponent type="NOTE" leftIcon="calendar-outline" text={opening} />
          </View>
        )}

        <View style={styles.actions}>
          <RoundAction icon="receipt-outline" label={strings('Detail')} disabled={isNextUnknown} onPress={onDetail} />
          <RoundAction icon="share-outline" label={strings('Share')} onPress={() => void shareView(receipt, strings('dravelin'))} />
        </View>
      </ScrollView>
      <ActivityButton mainButtonLabel={strings(isNextUnknown ? 'loading' : next)} loading={isNextUnknown} onSave={onNext} />
    </View>
  );
}

/**
 * A round icon with its caption below. The whole column reacts to a press, not the circle alone.
 * Leaving out `disabled` means that it can be pressed.
 */
function RoundAction({ icon, label, disabled, onPress }: { icon: GlyphName; label: string; disabled?: boolean; onPress: () => void }) {
  return (
    <PressableScale disabled={disabled} onPress={onPress} style={styles.action}>
      <View style={styles.round}>
        <Glyph name={icon} color={THEME.LINK} />
      </View>
      <Text weight="semi" style={styles.caption}>
        {label}
      </Text>
    </PressableScale>
  );
}

/**
 * The circle is shared by the back button and the round actions; its radius of 22 is half of 44,
 * so a change of size needs both. The card and the note have the same maximum width of 420, which
 * keeps their edges in line on wide screens. The page grows to the full height, so short content
 * is centred and long content scrolls.
 */
const styles = StyleSheet.create({
  top: { paddingTop: 8, paddingHorizontal: 12 },
  round: { ...STYLES.center, ...STYLES.shadow_facebook, width: 44, height: 44, borderRadius: 22, backgroundColor: THEME.WHITE },
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  title: { marginBottom: 24, fontSize: THEME.FONT_H2, color: THEME.DARKGREEN },
  receipt: { ...STYLES.cardShadow, width: '100%', maxWidth: 420, gap: 8, padding: 16, borderRadius: THEME.CARD_RADIUS, backgroundColor: THEME.WHITE },
  next: { width: '100%', maxWidth: 420, marginTop: 16 },
  traveller: {
    ...STYLES.rows,
    gap: 12,
    marginBottom: 8,
    padding: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.CARD_RADIUS,
  },
  photo: { width: 45, height: 45, borderRadius: 23, backgroundColor: THEME.BACKGROUND_IMAGE },
  name: { fontSize: THEME.FONT_H6 },
  passport: { ...RobotoMonoBold, fontSize: THEME.FONT_H7, color: THEME.DARK_TEXT },
  actions: { flexDirection: 'row', gap: 40, marginTop: 32 },
  action: { alignItems: 'center', gap: 8, minWidth: 64 },
  caption: { fontSize: THEME.FONT_P },
});
