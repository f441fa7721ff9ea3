/*
 * Draws one section of the declared data: its rows, followed by health answers and goods if the
 * section has them. The screen calls it once for each section and uses the title as the React key,
 * so titles must differ within one declaration.
 */
import { StyleSheet } from 'react-native';
import { RecordSection } from '@/app/modules/record_cards';
import { type LanguageCode, strings } from '@/shared/i18n/catalogue';
import { THEME } from '@/shared/ui/theme/theme';
import type { DeclarationSection } from './declarationSections';
import { DetailSubmitDeclareModal } from './DetailSubmitDeclareModal';
import { HealthAnswers } from './HealthAnswers';

/**
 * `title` is a text key and not a finished text, so the comparison below holds in each language.
 * An empty list of answers or goods still counts as present, but then its component simply draws
 * nothing.
 */
export const DeclarationPart = ({ section: { title, rows, answers, goods }, language }: { section: DeclarationSection; language: LanguageCode }) => (
  // The customs questions are whole sentences, which are easier to read in a darker colour.
  <RecordSection title={strings(title)} rows={rows} labelStyle={title === 'CustomDeclaration' && styles.question}>
    {answers && <HealthAnswers answers={answers} language={language} />}
    {goods && <DetailSubmitDeclareModal items={goods} />}
  </RecordSection>
);

const styles = StyleSheet.create({ question: { color: THEME.DARKBLUE } });
