/*
 * Edits one item of goods on a screen of its own and hands the result back to whoever opened it.
 * `useGoodsEditor` opens the route and waits for an answer; the screen keeps the input in local
 * state, and only a save without errors sends the item back under the same event name. What is
 * shown, checked and saved is `values`, the input completed with a default unit and currency.
 * Leaving by the back arrow sends no item, so the caller's list stays as it was.
 */
import {
  ArrowBackHeaderCalender,
  KeyboardPage,
  ManualInput,
  MultilineTextInput,
  ScrollForm,
  ShadowViewer,
  tellAnswer,
  useAnswer,
  useClosing,
  useKeyboardFocus,
  usePicker,
} from '@/app/modules/form';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useFetchDefaultData } from '@/services/queries';
import type { GoodDeclaration } from '@/shared/domain/records/arrival';
import { toCurrencyObj, toUnitObj } from '@/shared/domain/forms/optionShapes';
import { strings } from '@/shared/i18n/catalogue';
import type { RouteParameters } from '@/shared/routes';
import { ActivityButton } from '@/shared/ui/buttons/ActivityButton';
import { showAlert } from '@/shared/ui/popups/alerts';
import { closeGoods, findGoodsErrors, type GoodsValues, openGoods, understoodAmount } from './goods';

/** Opens the editor for an item of goods or for a new one, and passes on the item when it was saved. */
export function useGoodsEditor() {
  const ask = useAnswer('event.selectedDeclaration');
  // Keeps the same function for as long as `ask` is the same, so callers can name it as a
  // dependency. A null item opens the editor for a new one.
  return useCallback(
    (item: GoodDeclaration | null, onSaved: (item: GoodDeclaration) => void) =>
      ask('DECLARATION_SELECTOR', { selectedGoodDeclaration: item }, (answer) => onSaved(answer.item)),
    [ask],
  );
}

/**
 * Joins what is there, so a name "Euro" with the code "EUR" reads "Euro · EUR", and a missing code
 * leaves no dot behind.
 */
const inOneLine = (...parts: (string | null | undefined)[]) => parts.filter(Boolean).join(' · ');

/** Route "DECLARATION_SELECTOR": one item of the goods that a traveller declares at customs. */
export function SelectedGoodDeclaration() {
  const close = useClosing();
  useKeyboardFocus();
  const { params } = useRoute<RouteProp<RouteParameters, 'DECLARATION_SELECTOR'>>();
  // The route's item is read once, when the screen is first drawn. Later drawings keep what was
  // typed.
  const [typed, setTyped] = useState(() => openGoods(params?.selectedGoodDeclaration));
  // A count and not a flag, so that a second refused save in a row is a change for `ScrollForm` as
  // well.
  const [refusals, setRefusals] = useState(0);
  const pick = usePicker();

  const { data: unit } = useFetchDefaultData({ listType: 'GOOD_UNIT' });
  const { data: currency } = useFetchDefaultData({ listType: 'GOOD_CURRENCY' });
  // The defaults are laid over the input at each drawing and not copied into the state. They can
  // therefore arrive after the user has begun to type, and a unit or currency that was picked or
  // came with the item always wins over them.
  const values: GoodsValues = { ...typed, unit: typed.unit ?? toUnitObj(unit), currency: typed.currency ?? (currency ? toCurrencyObj(currency) : null) };

  // Missing values are marked from the start, and whenever a value is deleted.
  const errors = findGoodsErrors(values);
  // Merges into the latest state, so two changes before the next drawing don't undo each other.
  // Fields that aren't named keep their value.
  const set = (changes: Partial<GoodsValues>) => setTyped((former) => ({ ...former, ...changes }));

  const save = () => {
    // `findGoodsErrors` has an entry for each field that fails, so a single one is enough to keep
    // the screen open with the input untouched.
    if (Object.keys(errors).length > 0) {
      setRefusals((count) => count + 1);
      showAlert(strings('accessDenied'), strings('Pleasefillintherequiredinformation'));
      return;
    }
    // The answer is handed to `close` as a callback and not sent directly, which leaves the moment
    // of sending to the closing. It is made from `values`, so a default unit or currency that
    // nobody touched is saved too.
    close(() => tellAnswer('event.selectedDeclaration', { item: closeGoods(values) }));
  };

  // Spread into the inputs, this marks a field as required and shows its error. The description
  // goes without it.
  const row = (field: keyof GoodsValues) => ({ required: true, error: Boolean(errors[field]) });
  // Weight and price share these settings. `as const` keeps the literal types, since a plain
  // `string` would be too wide for `keyboardType`.
  const amount = { keyboardType: 'decimal-pad', stringType: 'decimal' } as const;
  return (
    <KeyboardPage>
      <ArrowBackHeaderCalender isModal title={strings('goodsToDeclare')} onGoBack={close} />
      <ScrollForm refusals={refusals}>
        <ShadowViewer>
          <ManualInput
            {...row('quantity')}
            label={strings('quantity')}
            value={values.quantity}
            keyboardType="number-pad"
            stringType="number"
            onChangeText={(quantity) => set({ quantity })}
          />
        </ShadowViewer>
        <ShadowViewer>
          <ManualInput
            {...row('weight')}
            {...amount}
            label={strings('weight')}
            value={values.weight}
            note={understoodAmount(values.weight, values.unit?.code)}
            onChangeText={(weight) => set({ weight })}
          />
          <ManualInput
            {...row('unit')}
            option
            label={strings('unit')}
            value={inOneLine(values.unit?.text, values.unit?.code)}
            onOption={() =>
              pick({ listType: 'GOOD_UNIT', field: 'unit', orderByField: 'text', title: strings('unit'), icon: 'cube-outline' }, (record) =>
                set({ unit: toUnitObj(record) }),
              )
            }
          />
        </ShadowViewer>
        <ShadowViewer>
          <ManualInput
            {...row('price')}
            {...amount}
            label={strings('price')}
            value={values.price}
            note={understoodAmount(values.price, values.currency?.code)}
            onChangeText={(price) => set({ price })}
          />
          <ManualInput
            {...row('currency')}
            option
            label={strings('currency')}
            value={inOneLine(values.currency?.name, values.currency?.code)}
            onOption={() =>
              pick({ listType: 'GOOD_CURRENCY', field: 'currency', orderByField: 'name', title: strings('currency'), icon: 'cash-outline' }, (record) =>
                set({ currency: toCurrencyObj(record) }),
              )
            }
          />
        </ShadowViewer>
        <ShadowViewer>
          <MultilineTextInput
            label={strings('description')}
            value={values.description}
            placeholder={strings('Enterdescriptionofyourgoods')}
            onChangeText={(description) => set({ description })}
          />
        </ShadowViewer>
      </ScrollForm>
      <ActivityButton onSave={save} />
    </KeyboardPage>
  );
}
