/*
 * Asks where the traveller comes from and, in a foreigner's form, where the journey goes next. The
 * answers go to lastCity and nextCity in both editions, even when the labels speak of countries.
 * The tick copies the first place to the second.
 */
import { StyleSheet } from 'react-native';
import { FormList, ShadowViewer, Tick, useForm, useFormActions, useFormValues } from '@/app/modules/form';
import { useEdition } from '@/shared/edition';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';

/** The global edition asks for countries, the mainland edition for cities. */
const LABELS = {
  global: { last: 'lastCountry', next: 'nextCountry', same: 'sameAsLastCountry', citizens: 'enteringDoreduru' },
  mainland: { last: 'lastCity', next: 'nextCity', same: 'sameAsLastCity', citizens: 'EnteringDepartingDoreduru' },
} as const satisfies Record<string, Record<string, TextKey>>;

/** The place from which the traveller comes. Visitors are also asked where they go next. */
export function EnterDepartForm() {
  const { isForeignerForm } = useForm();
  const { last, next, same, citizens } = LABELS[useEdition()];
  const { set } = useFormActions();
  // The tick isn't stored but follows from the two keys: it disappears when one place is changed,
  // and appears when the same place is picked by hand. The check for a key in lastCity matters,
  // since two empty fields would otherwise compare as equal.
  const { lastCity, nextCity } = useFormValues('lastCity', 'nextCity');
  return (
    <ShadowViewer title={strings(isForeignerForm ? 'EnteringDepartingDoreduru' : citizens)}>
      <FormList field="lastCity" label={strings(last)} required />
      {isForeignerForm && (
        <>
          <FormList field="nextCity" label={strings(next)} required />
          <Tick
            label={strings(same)}
            isTicked={Boolean(lastCity?.key) && lastCity?.key === nextCity?.key}
            onPress={() => set('nextCity', lastCity)}
            style={styles.same}
          />
        </>
      )}
    </ShadowViewer>
  );
}

const styles = StyleSheet.create({ same: { paddingHorizontal: 16, paddingVertical: 8 } });
