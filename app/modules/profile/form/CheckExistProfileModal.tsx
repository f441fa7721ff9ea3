import { useNavigation } from '@react-navigation/native';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { countryName, fullName, genderName } from '@/shared/domain/travellers/travellerNames';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { type Navigation, openRoute } from '@/shared/routes';
import { Button } from '@/shared/ui/buttons/Button';
import { LabelValueRow } from '@/shared/ui/texts/LabelValueRow';
import { PopupCard } from '@/shared/ui/popups/PopupCard';
import type { PopupModalHandle } from '@/shared/ui/popups/PopupModal';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

export interface CheckExistProfileHandle {
  /** Shows the declarations that were found. */
  open(existing: readonly ArrivalMovement[]): void;
  close(): void;
}

/** Tells a traveller who begins a declaration that they already have valid ones. */
export function CheckExistProfileModal({ ref, onClose }: { ref?: Ref<CheckExistProfileHandle>; onClose: () => void }) {
  const navigation = useNavigation<Navigation>();
  const { language } = useHookLanguage();
  const sheet = useRef<PopupModalHandle>(null);
  const [existing, setExisting] = useState<readonly ArrivalMovement[]>([]);
  const [first] = existing;
  const { gender, phoneCountryCode, phoneNumber } = first ?? {};

  useImperativeHandle(ref, () => ({
    open(found) {
      setExisting(found);
      sheet.current?.open();
    },
    close: () => sheet.current?.close(),
  }));

  const view = () => {
    sheet.current?.close();
    // Of another account's declaration only its existence is known. From the list it opens with its telephone number.
    if (existing.length === 1 && first?.headerKey)
      openRoute(navigation, 'DETAIL_SUMMIT_INFO', { is_form: true, selectedSubmissionKey: first.headerKey, travellerKey: first.key });
    else openRoute(navigation, 'LIST_EXIST_ARRIVAL', { exist_movements: [...existing] });
  };

  return (
    <PopupCard ref={sheet} label={strings('checkExistTitle')} style={styles.card}>
      <Text weight="bold" accessibilityRole="header" style={styles.title}>
        {strings('checkExistTitle')}
      </Text>
      <LabelValueRow title={strings('name')} value={first && fullName(first)} />
      <LabelValueRow title={strings('sex')} value={genderName(gender, language)} />
      <LabelValueRow title={strings('passportNo')} value={first?.passportNumber} />
      <LabelValueRow title={strings('phone')} value={phoneCountryCode?.callingCode ? `+(${phoneCountryCode.callingCode})${phoneNumber ?? ''}` : phoneNumber} />
      <LabelValueRow title={strings('nationality')} value={countryName(first?.nationality, language)} />
      <Text style={styles.question}>{strings('checkExistSub')}</Text>
      <Button label={strings('continue')} onPress={onClose} />
      <Button kind="quiet" label={strings('viewDetail')} onPress={view} />
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  card: { padding: 20, gap: 8 },
  title: { fontSize: THEME.FONT_H5, textAlign: 'center', marginBottom: 8 },
  question: { textAlign: 'center', marginVertical: 8 },
});
