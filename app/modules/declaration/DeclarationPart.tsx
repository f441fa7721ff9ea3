/*
 * Draws one section from declarationSections as a card: a heading, then its rows, its health
 * answers or its goods. What is drawn depends on which fields the section has; the title only sets
 * the heading and the colour of the customs rows.
 */
import { StyleSheet, View } from 'react-native';
import { type LanguageCode, strings } from '@/shared/i18n/catalogue';
import { DetailInfoRow } from '@/shared/ui/DetailInfoRow';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';
import type { DeclarationSection } from './declarationSections';
import { DetailSubmitDeclareModal } from './DetailSubmitDeclareModal';
import { HealthAnswers } from './HealthAnswers';

/** A section of a declaration as a card with its heading. */
export function DeclarationPart({ section: { title, rows = [], answers, goods }, language }: { section: DeclarationSection; language: LanguageCode }) {
  // Whole sentences, which are easier to read in a darker colour.
  const style = title === 'CustomDeclaration' && styles.question;
  // Labels serve as React keys, so two rows of one section may not share a label. An empty list of
  // answers still counts as present, so HealthAnswers is drawn for it as well.
  return (
    <View style={[STYLES.section, styles.card]}>
      <Text weight="bold" subheading style={styles.title}>
        {strings(title)}
      </Text>
      {rows.map(([label, value], index) => (
        <DetailInfoRow key={label} title={label} value={value} isLast={index === rows.length - 1} style={style} />
      ))}
      {answers && <HealthAnswers answers={answers} language={language} />}
      {goods && <DetailSubmitDeclareModal items={goods} />}
    </View>
  );
}

/**
 * These come after STYLES.section in the style list, so their margin and padding win.
 */
const styles = StyleSheet.create({
  card: { marginTop: 0, paddingVertical: 4 },
  title: { marginHorizontal: 16, paddingVertical: 12, fontSize: THEME.FONT_H5, color: THEME.ACTIVE_LABEL },
  question: { color: THEME.DARKBLUE },
});
