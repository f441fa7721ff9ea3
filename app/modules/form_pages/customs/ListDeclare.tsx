/*
 * Lists declared goods as numbered cards and reports what is chosen in a card's menu. It changes
 * nothing itself: both menu entries end in `onDeclarationSelector`, with the item, its index and
 * whether it is to be removed, and the owner of the list acts on that. Texts are put together from
 * whichever parts an item has.
 */
import { StyleSheet, View } from 'react-native';
import { useFieldSheets } from '@/app/modules/form';
import type { GoodDeclaration } from '@/shared/domain/records/arrival';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { LabelValueRow } from '@/shared/ui/texts/LabelValueRow';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

/** Opens the editor for an item or for a new one, or removes an item. */
export type DeclarationSelector = (selectedGoodDeclaration: GoodDeclaration | null, index: number | null, remove?: boolean) => void;

interface ListDeclareProps {
  items: readonly GoodDeclaration[];
  onDeclarationSelector: DeclarationSelector;
}

interface Action {
  name: TextKey;
}

/**
 * Both actions are made once, outside the component, because the menu's answer is recognised by
 * identity and not by its name.
 */
const EDIT: Action = { name: 'Edit' };
const DELETE: Action = { name: 'Delete' };

/**
 * Leaves out empty parts, so a weight of "5" without a unit gives "5" and no trailing space. The
 * number 0 would be left out too, the string "0" would not.
 */
const inOneLine = (...parts: unknown[]) => parts.filter(Boolean).join(' ');

/** The goods that a traveller declares. Each item has a menu. */
export function ListDeclare({ items, onDeclarationSelector }: ListDeclareProps) {
  const { openOptions } = useFieldSheets();
  return items.map((item, index) => {
    // People count from 1, the selector from 0: the card "#1" reports index 0.
    const title = `${strings('Goods')} #${index + 1}`;
    const openMenu = () =>
      openOptions({
        title,
        items: [EDIT, DELETE],
        destructive: DELETE,
        field: 'name',
        // Edit passes `false` as the third argument, which the selector treats like a missing one.
        onSelectedItem: (action) => onDeclarationSelector(item, index, action === DELETE),
      });
    // The place is the key, so after a removal the later items take over the key and the number of
    // the one before.
    return (
      <View key={index} style={styles.item}>
        <View style={STYLES.rows}>
          <Text weight="bold" style={styles.title}>
            {title}
          </Text>
          <IconButton icon="ellipsis-horizontal" label={`${strings('Moreoptions')}, ${title}`} onPress={openMenu} />
        </View>
        <LabelValueRow title={strings('quantity')} value={inOneLine(item.quantity)} />
        <LabelValueRow title={strings('weight')} value={inOneLine(item.weight, item.unit?.text)} />
        <LabelValueRow title={strings('price')} value={inOneLine(item.price, item.currency?.name)} />
        <LabelValueRow title={strings('description')} value={item.description || 'None'} />
      </View>
    );
  });
}

const styles = StyleSheet.create({
  item: {
    marginHorizontal: 16,
    marginBottom: 12,
    paddingLeft: 12,
    paddingRight: 12,
    paddingBottom: 12,
    borderRadius: THEME.CARD_RADIUS,
    backgroundColor: THEME.BACKGROUND_NEW_COLOR,
  },
  title: { flex: 1, fontSize: THEME.FONT_H6 },
});
