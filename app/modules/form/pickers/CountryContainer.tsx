/*
 * Turns the groups of countrySections into one flat list of titles and countries, with a strip of
 * letters on the right that jumps to a group. Titles are strings and countries are objects, so
 * keys, row types and drawing all branch on `typeof`. Pressing a country passes an action to
 * `close` that hands the country to the route's `callBack`. The back button calls `close` without
 * such an action.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { DOREDURU_PHONE, type PhoneCountry } from '@/shared/domain/travellers/phoneCountries';
import { strings } from '@/shared/i18n/catalogue';
import type { RouteParameters } from '@/shared/routes';
import { countryFlag } from '@/shared/ui/pictures/countryFlags';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { Picture } from '@/shared/ui/pictures/Picture';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { ArrowBackHeaderCalender } from '../frame/ArrowBackHeaderCalender';
import { countrySections } from './countrySections';
import { useClosing } from './useClosing';
import { useKeyboardFocus } from './useKeyboardFocus';

/** A country, or the title above the countries that follow. */
type Row = PhoneCountry | string;

/** Route "COUNTRY": asks for the country of a calling code. */
export function CountryContainer() {
  const close = useClosing();
  useKeyboardFocus(close);
  const { params } = useRoute<RouteProp<RouteParameters, 'COUNTRY'>>();
  const list = useRef<FlashListRef<Row>>(null);
  // The function itself is passed, not its result, so React groups and sorts the countries on the
  // first render only.
  const [sections] = useState(countrySections);
  // Index 0 holds the first title, 1 holds DOREDURU_PHONE, and the groups begin at 2. If "A" has
  // three countries, they take 3 to 5 and the next title stands at 6, which is what `indexOf`
  // finds when its letter is pressed. countrySections leaves DOREDURU_PHONE out, so its
  // abbreviation doesn't appear twice among the keys.
  const rows: Row[] = [strings('Suggested'), DOREDURU_PHONE, ...sections.flatMap(({ title, countries }) => [title, ...countries])];

  // `getItemType` gives "string" or "object", so the list doesn't reuse a title's view for a
  // country. The strip of letters is hidden from screen readers and skipped by the Tab key, as it
  // only offers a shortcut through the list.
  return (
    <View style={STYLES.containerWhite}>
      <ArrowBackHeaderCalender isModal title={strings('selectCountries')} onGoBack={close} />
      <View style={STYLES.flx1}>
        <FlashList
          ref={list}
          data={rows}
          keyExtractor={(row) => (typeof row === 'string' ? row : row.abbreviation)}
          getItemType={(row) => typeof row}
          showsVerticalScrollIndicator={false}
          renderItem={({ item }) =>
            typeof item === 'string' ? (
              <Text weight="bold" subheading style={styles.title}>
                {item}
              </Text>
            ) : (
              <Country country={item} isChosen={item.name === params?.selectedItem?.name} onPress={() => close(() => params?.callBack?.(item))} />
            )
          }
          ListFooterComponent={<View style={STYLES.fake} />}
        />
        <View aria-hidden style={styles.index}>
          {sections.map(({ title }) => (
            <Pressable
              key={title}
              tabIndex={-1}
              hitSlop={{ left: 12, right: 12 }}
              onPress={() => void list.current?.scrollToIndex({ index: rows.indexOf(title) })}
              style={styles.letter}
            >
              <Text weight="semi" style={styles.letterText}>
                {title}
              </Text>
            </Pressable>
          ))}
        </View>
      </View>
    </View>
  );
}

/**
 * The flag has an empty `alt` because the name beside it already says the country. The chosen row
 * is marked twice, by `aria-checked` for screen readers and by the tick for the eye.
 */
const Country = ({ country, isChosen, onPress }: { country: PhoneCountry; isChosen: boolean; onPress: () => void }) => (
  <PressableScale accessibilityRole="radio" aria-checked={isChosen} onPress={onPress} style={styles.country}>
    <Picture alt="" source={countryFlag(country.abbreviation)} style={styles.flag} contentFit="cover" />
    <Text style={styles.name}>{`${country.name} (+${country.callingCode})`}</Text>
    {isChosen && <Glyph name="checkmark" color={THEME.LINK} />}
  </PressableScale>
);

/**
 * Rows end 40 from the right edge: 28 for the strip of letters and 12 for the `hitSlop` on its
 * left. Letters are 24 high at most and shrink on low screens, since 27 titles would need 648.
 */
const styles = StyleSheet.create({
  title: { color: THEME.SUB_TEXT, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 4, borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  country: { ...STYLES.rows, gap: 12, minHeight: 48, marginLeft: 16, marginRight: 40, borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  flag: { width: 28, height: 21, borderRadius: 3, backgroundColor: THEME.IMAGE_BACKGROUND },
  name: { flex: 1, fontSize: THEME.FONT_H6 },
  index: { position: 'absolute', right: 0, top: 8, bottom: 8, width: 28, justifyContent: 'center' },
  letter: { flexShrink: 1, flexBasis: 24, ...STYLES.center },
  letterText: { fontSize: THEME.SMALL, color: THEME.LINK },
});
