/*
 * Draws the customs page of a step form, with all answers kept in the form's store and none in the
 * components. The list of goods appears only while its question is answered with yes. Adding,
 * editing and removing all go through one selector, which either filters the list at once or opens
 * the editor and waits for its item. Each change writes a new array back to the store, which draws
 * the list again.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AgreeCheckBox, FormYesNo, ShadowViewer, useErrorPlace, useFormActions, useFormState, useFormValues } from '@/app/modules/form';
import { useGoodsEditor } from './SelectedGoodDeclaration';
import { isYes } from '@/shared/domain/forms/formChoices';
import type { GoodDeclaration } from '@/shared/domain/records/arrival';
import { strings } from '@/shared/i18n/catalogue';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { AddOptionInput } from './AddOptionInput';
import { DeclarationNote } from './DeclarationNote';
import { type DeclarationSelector, ListDeclare } from './ListDeclare';

/** The questions of the customs office. */
export function CustomForm() {
  const { set } = useFormActions();
  // Reduced to a boolean, so this selector asks for a new drawing only when the mark appears or
  // goes, not when the error itself is replaced.
  const isOpen = useFormState(({ errors }) => Boolean(errors.confirmDeclaration));
  const { haveGoodToDeclare, confirmDeclaration } = useFormValues('haveGoodToDeclare', 'confirmDeclaration');
  return (
    <>
      <ShadowViewer title={strings('CustomDeclaration')}>
        <DeclarationNote />
      </ShadowViewer>
      <ShadowViewer title={strings('goodsDeclaration')}>
        <FormYesNo field="haveGoodToDeclare" label={strings('haveGoodToDeclare')} required />
        {isYes(haveGoodToDeclare) && <Goods />}
      </ShadowViewer>
      <ShadowViewer>
        <FormYesNo field="overLimitMoney" label={strings('customsDeclaration2')} required />
      </ShadowViewer>
      <ShadowViewer>
        <AgreeCheckBox
          title={strings('customsDeclaration1')}
          required
          initValue={confirmDeclaration}
          error={isOpen}
          onSelected={(isTicked) => set('confirmDeclaration', isTicked)}
        />
      </ShadowViewer>
    </>
  );
}

/** The goods to declare. They stay in the form when the answer changes to "no". */
function Goods() {
  const { set, store } = useFormActions();
  const edit = useGoodsEditor();
  const { goodDeclarations } = useFormValues('goodDeclarations');
  const isMissing = useFormState(({ errors }) => Boolean(errors.goodDeclarations));
  // Gives `useErrorPlace` the view that belongs to the missing goods, so the ref has to stay on
  // the outermost view of this block.
  const field = useRef<View>(null);
  useErrorPlace(field, isMissing);

  // Reads the list from the store at the moment of the change, not from the last drawing: the
  // editor answers much later, when the drawn list may be old. A form without a list counts as an
  // empty one.
  const change = (changed: (items: GoodDeclaration[]) => GoodDeclaration[]) => set('goodDeclarations', changed(store.getState().values.goodDeclarations ?? []));

  /** Removes an item, or opens the editor for it. Without an index the editor makes a new item. */
  const onDeclarationSelector: DeclarationSelector = (selectedGoodDeclaration, index, remove) => {
    // Goes by place and not by content, so of two equal items only the chosen one goes: index 1 of
    // three keeps places 0 and 2.
    if (remove) return change((items) => items.filter((_, place) => place !== index));
    // Nothing changes until the editor passes on a saved item. Then a null index appends it, while
    // index 1 turns [a, b, c] into [a, item, c].
    edit(selectedGoodDeclaration, (item) =>
      change((items) => (index === null ? [...items, item] : items.map((former, place) => (place === index ? item : former)))),
    );
  };

  return (
    <View ref={field}>
      <AddOptionInput required title={strings('customsDeclaration3')} label={strings('declareGoods')} onPress={() => onDeclarationSelector(null, null)} />
      {isMissing && <Text style={styles.missing}>{strings('required')}</Text>}
      <ListDeclare items={goodDeclarations ?? []} onDeclarationSelector={onDeclarationSelector} />
    </View>
  );
}

const styles = StyleSheet.create({ missing: { fontSize: THEME.FONT_P, color: THEME.RED, paddingHorizontal: 16, paddingBottom: 16 } });
