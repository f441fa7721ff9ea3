/*
 * Shows the answers of a form for a last check, with the terms and a box to confirm them.
 * reviewSections turns the form values into titled lists of label and value, and Pairs draws each
 * list. The first list is treated apart, as it shares its block with the portrait and the scan of
 * the passport. The box isn't part of the page's own content: it is handed to usePageFoot, and
 * reads and writes `isConfirmed` in the form by itself.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilesInput } from '@/app/modules/attachments';
import { AgreeCheckBox, useForm, useFormActions, useFormState, usePageFoot, Viewer } from '@/app/modules/form';
import { useEdition } from '@/shared/edition';
import { isCounterDevice } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import type { RecordRow } from '@/shared/domain/recordRows';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { IMAGES } from '@/shared/ui/pictures/images';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { TransformImageView } from '@/shared/ui/pictures/TransformImageView';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';
import { reviewSections } from './reviewSections';

/**
 * The last page, where travellers check their answers. `children` are answers that this page doesn't know. The box to confirm everything always stays
 * in sight.
 */
export function VisaReviewStep({ children }: PropsWithChildren) {
  const { language } = useHookLanguage();
  const { is_member_form } = useForm();
  const edition = useEdition();
  const values = useFormState((state) => state.values);
  // The component itself is passed, not an element. Confirmation therefore gets no props from here
  // and has to take what it needs from the form.
  usePageFoot(Confirmation);
  // The order matters: the first section is taken for the passport and shown under that title.
  // There must be at least one section, or reading its `rows` would throw.
  const [{ rows: passport }, ...others] = reviewSections(values, { isMember: is_member_form, edition, language });
  const isCounter = useAuthStore(isCounterDevice);
  const photo = values.photo?.downloadUrl;
  const scan = values.passport?.downloadUrl;
  return (
    <>
      <Viewer title={strings('PassportDetail')}>
        {/* A counter needs no portrait, since the traveller stands there. */}
        {!isCounter && (
          <View style={styles.person}>
            <TransformImageView source={photo ? { uri: photo } : IMAGES.AVATAR_ACCOUNT} size="400" style={styles.portrait} />
            <View style={styles.name}>
              <Pairs isNarrow rows={passport.slice(0, BESIDE_PORTRAIT)} />
            </View>
          </View>
        )}
        <Pairs rows={isCounter ? passport : passport.slice(BESIDE_PORTRAIT)} />
        {!!scan && <FilesInput img={scan} disabled />}
      </Viewer>
      {others.map(({ title, rows }) => (
        <Viewer key={title} title={strings(title)}>
          <Pairs rows={rows} />
        </Viewer>
      ))}
      {children}
      <Viewer title={strings('TermsandConditions')} lastItem>
        <Text style={styles.terms}>{terms()}</Text>
      </Viewer>
    </>
  );
}

/**
 * How many passport rows stand beside the portrait. Of six rows, the first four go there and the
 * last two below. At a counter there is no portrait, so all six are shown together below. Both
 * slices must use this same number, or rows would be lost or shown twice.
 */
const BESIDE_PORTRAIT = 4;

/** Values with more letters than this get a line of their own. */
const LONG = 20;

/** Values under their labels, two in a row. */
const Pairs = ({ rows, isNarrow }: { rows: readonly RecordRow[]; isNarrow?: boolean }) => (
  <View style={styles.pairs}>
    {rows.map(([label, value]) => (
      <View key={label} style={[styles.pair, (isNarrow || (value?.length ?? 0) > LONG) && styles.whole]}>
        <Text style={styles.label}>{label}</Text>
        <Text weight="bold" style={styles.value}>
          {value || '-'}
        </Text>
      </View>
    ))}
  </View>
);

/**
 * A function and not a constant, so that the texts are looked up at each rendering and not once
 * when the module loads. The parts are joined by an empty line, and the last part begins with a
 * line break of its own, which makes two empty lines before it.
 */
const terms = () =>
  [
    `${strings('agreeTermForm')}\n\n${strings('agreeTermForm1')}\n\n${strings('agreeTermForm2')}`,
    `${strings('agreeTermForm3')}\n\n${strings('agreeTermForm4')}\n${strings('agreeTermForm5')}\n\n${strings('agreeTermForm6')}`,
    `\n${strings('agreeTermForm7')}\n${strings('agreeTermForm8')}`,
  ].join('\n\n');

/**
 * The tick is kept in the form as `isConfirmed`, so the box starts from the stored value when it
 * is shown again.
 */
function Confirmation() {
  useHookLanguage();
  const { set } = useFormActions();
  const isConfirmed = useFormState(({ values }) => values.isConfirmed);
  const error = useFormState(({ errors }) => Boolean(errors.isConfirmed));
  return (
    <View style={[styles.confirmation, { paddingHorizontal: usePagePadding() }]}>
      <AgreeCheckBox title={strings('confirmDes')} initValue={isConfirmed} error={error} onSelected={(isTicked) => set('isConfirmed', isTicked)} />
    </View>
  );
}

/**
 * A basis of 40% lets two pairs share a row, while a third would need 120% and wraps. A pair left
 * alone grows to the full width. The margin of -12 in `name` takes back the upper padding of
 * Pairs, so that the first row lines up with the portrait.
 */
const styles = StyleSheet.create({
  person: { flexDirection: 'row', paddingLeft: 16, paddingTop: 12 },
  portrait: { width: 125, aspectRatio: 2 / 3, borderRadius: THEME.CARD_RADIUS, backgroundColor: THEME.BACKGROUND_IMAGE },
  name: { flex: 1, marginTop: -12 },
  pairs: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, paddingHorizontal: 16, paddingVertical: 12 },
  pair: { flexGrow: 1, flexBasis: '40%', gap: 2 },
  whole: { flexBasis: '100%' },
  label: { fontSize: THEME.FONT_P, color: THEME.DARK_TEXT },
  value: { fontSize: THEME.FONT_H6 },
  terms: { padding: 16, paddingTop: 8, fontSize: THEME.FONT_H7, color: THEME.DARK_TEXT },
  confirmation: { ...STYLES.topShadow, backgroundColor: THEME.WHITE },
});
