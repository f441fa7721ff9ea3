/*
 * Shows the entered values once more, followed by the terms and the box that confirms them. The
 * rows come ready from `reviewSections`; this page lays them out and adds two pictures, the
 * portrait and the passport. The page itself reads values only, while the box at its end also
 * reads its error and writes the answer back into the form.
 */
import { StyleSheet, View } from 'react-native';
import { AgreeCheckBox, useForm, useFormActions, useFormState, Viewer } from '@/app/modules/form';
import { useEdition } from '@/services/edition/current';
import { useAuthStore } from '@/services/session/store';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { DetailInfoRow } from '@/shared/ui/DetailInfoRow';
import { IMAGES } from '@/shared/ui/images';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';
import { TransformImageView } from '@/shared/ui/TransformImageView';
import { reviewSections } from './reviewSections';

/** The page on which travellers read back what they have entered, and confirm it. */
export function ReviewStep() {
  const { language } = useHookLanguage();
  const { is_member_form } = useForm();
  const edition = useEdition();
  // While there is no configuration this is false, and the portrait is shown.
  const isAtCounter = useAuthStore(({ config }) => Boolean(config?.is_counter));
  const values = useFormState((state) => state.values);
  // The titles and labels are keys of texts and serve as React keys too, so a title must be unique
  // on the page and a label within its section. The passport picture hangs on the section titled
  // `PassportDetail`: without that section it would not appear, even with a file in the values.
  return (
    <>
      {!isAtCounter && (
        <Viewer title={strings('Profile')}>
          <TransformImageView source={values.photo?.downloadUrl ? { uri: values.photo.downloadUrl } : IMAGES.AVATAR_ACCOUNT} size="400" style={styles.portrait} />
        </Viewer>
      )}
      {reviewSections(values, { isMember: is_member_form, edition, language }).map(({ title, rows }) => (
        <Viewer key={title} title={strings(title)}>
          {rows.map(([label, value], index) => (
            <DetailInfoRow key={label} title={strings(label)} value={value} isLast={index === rows.length - 1} />
          ))}
          {title === 'PassportDetail' && !!values.passport?.downloadUrl && (
            <TransformImageView source={{ uri: values.passport.downloadUrl }} size="400" contentFit="cover" style={styles.scan} />
          )}
        </Viewer>
      ))}
      <Viewer title={strings('TermsandConditions')}>
        <Text style={styles.terms}>{terms()}</Text>
      </Viewer>
      <View style={styles.confirmation}>
        <Confirmation />
      </View>
    </>
  );
}

/**
 * A function and not a constant, so that the texts are looked up on each render instead of once
 * when the module loads.
 */
const terms = () => {
  // The names are bound by position, so a text added or moved in the list shifts the ones after
  // it.
  const [truth, duty, liability, sharing, consent, obtain, release, principal, undertaking] = [
    strings('agreeTermForm'),
    strings('agreeTermForm1'),
    strings('agreeTermForm2'),
    strings('agreeTermForm3'),
    strings('agreeTermForm4'),
    strings('agreeTermForm5'),
    strings('agreeTermForm6'),
    strings('agreeTermForm7'),
    strings('agreeTermForm8'),
  ];
  // Most paragraphs are set apart by an empty line. A single break keeps `consent` with `obtain`
  // and `principal` with `undertaking`, and two empty lines set off that last pair.
  return `${truth}\n\n${duty}\n\n${liability}\n\n${sharing}\n\n${consent}\n${obtain}\n\n${release}\n\n\n${principal}\n${undertaking}`;
};

/**
 * Reads the error here and not in the page, so that a change of the error alone does not call for
 * drawing the sections and terms again.
 */
function Confirmation() {
  const { set } = useFormActions();
  const isConfirmed = useFormState(({ values }) => values.isConfirmed);
  const error = useFormState(({ errors }) => Boolean(errors.isConfirmed));
  return <AgreeCheckBox title={strings('confirmDes')} initValue={isConfirmed} error={error} onSelected={(isTicked) => set('isConfirmed', isTicked)} />;
}

const styles = StyleSheet.create({
  portrait: { width: 125, aspectRatio: 2 / 3, margin: 16, borderRadius: THEME.CARD_RADIUS },
  scan: { height: 200, margin: 16, borderRadius: THEME.CARD_RADIUS },
  terms: { padding: 16, fontSize: THEME.FONT_H7 },
  confirmation: { marginTop: 16 },
});
