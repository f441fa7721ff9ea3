/*
 * Shows one question whose answer unfolds beneath it. The open flag is local to each instance, so
 * questions start closed and several can be open at once. That flag drives the chevron,
 * aria-expanded and the animated part together, while both texts are picked from the same record
 * by the current language.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { switchLangText } from '@/shared/domain/languageTexts';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { AnimatedCollapsible } from '@/shared/ui/motion/AnimatedCollapsible';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { MarkupText } from '@/shared/ui/texts/MarkupText';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import type { Tutorial } from './tutorials';

/** A question. A press shows its answer below, and another press hides the answer. */
export function CollapsibleSection({ items, noBorder }: { items: Tutorial; noBorder: boolean }) {
  const { language } = useHookLanguage();
  const [isOpen, setOpen] = useState(false);
  // With `noBorder` the style becomes `false`, which React Native ignores; the parent sets it for
  // the last question, so no line runs along the end of the list. A question that is empty after
  // trimming shows 'Title', so the row still has a text to press.
  return (
    <View style={!noBorder && styles.border}>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={({ pressed }) => [styles.row, pressed && { opacity: 0.6 }]}
      >
        <Text weight="bold" style={styles.question}>
          {switchLangText(language, items, 'question').trim() || 'Title'}
        </Text>
        <Glyph name={isOpen ? 'chevron-down' : 'chevron-forward'} size={18} color={THEME.LINK} />
      </Pressable>
      <AnimatedCollapsible expanded={isOpen} style={styles.answer}>
        <MarkupText markup={switchLangText(language, items, 'answer')} style={styles.text} />
      </AnimatedCollapsible>
    </View>
  );
}

/**
 * `flex: 1` gives the question the width that the chevron leaves, so a long one wraps, and
 * `minHeight` lets the row grow with it.
 */
const styles = StyleSheet.create({
  border: { borderBottomWidth: 0.5, borderBottomColor: THEME.BORDER_COLOR },
  row: { ...STYLES.rows, gap: 12, minHeight: 56, paddingVertical: 12, paddingHorizontal: 16 },
  question: { flex: 1, fontSize: THEME.FONT_H6 },
  answer: { paddingHorizontal: 16, paddingBottom: 16 },
  text: { fontSize: THEME.FONT_H6, color: THEME.DARK_TEXT },
});
