/*
 * Draws one question with the control for its type: yes/no boxes for key 1, a text field for key
 * 2, and the bare text for another type. Main questions and their follow-ups both use this block.
 * It keeps no answer itself: it shows the one in selected and hands a change to
 * onDeclarationAnswer, whose caller stores it.
 */
import { StyleSheet, View } from 'react-native';
import { CheckBox, ManualInput } from '@/app/modules/form';
import { YES_NO_DECLARATION_DATA_OBJ_ARRAY, type YesNo } from '@/shared/domain/forms/formChoices';
import type { DeclarationQuestion } from '@/shared/domain/records/references';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { MarkupText } from '@/shared/ui/texts/MarkupText';
import { RequiredMark } from '@/shared/ui/texts/RequiredMark';
import { THEME } from '@/shared/ui/theme/theme';
import { readMarkup } from '@/shared/utilities/markup';
import { questionText } from './questions';

interface RenderAnswerBlockProps {
  resultDeclarationQuestion: DeclarationQuestion;
  /** The record with the present answer. */
  selected?: { answer?: unknown } | null;
  /**
   * The value is unknown here because its shape depends on the type of the question.
   */
  onDeclarationAnswer: (answer: unknown) => void;
  required?: boolean;
  error?: boolean;
}

/**
 * Parts of one line are joined without a gap and lines with a space, so the lines "Fever?" and
 * "Since when?" give "Fever? Since when?".
 */
const plainText = (markup: string) =>
  readMarkup(markup)
    .map((line) => line.map(({ text }) => text).join(''))
    .join(' ');

/** A question of the health declaration with its answers or its text field. */
export function RenderAnswerBlock({ resultDeclarationQuestion, selected, onDeclarationAnswer, required, error }: RenderAnswerBlockProps) {
  const { language } = useHookLanguage();
  const markup = questionText(resultDeclarationQuestion, language);
  const label = plainText(markup);
  // Kinds 1 and 2 have a control that carries the question as its label, so the visible text is
  // hidden from screen readers and isn't read twice. Without such a control the text must stay
  // readable.
  const kind = resultDeclarationQuestion.question_type?.key;
  return (
    <View style={styles.block}>
      <MarkupText markup={markup} aria-hidden={kind === 1 || kind === 2} style={[styles.question, error && styles.wrong]}>
        {required && <RequiredMark />}
      </MarkupText>
      {kind === 1 && (
        <CheckBox
          label={label}
          options={YES_NO_DECLARATION_DATA_OBJ_ARRAY}
          initValue={selected?.answer as YesNo | null}
          required={required}
          error={error}
          onSelected={onDeclarationAnswer}
        />
      )}
      {kind === 2 && (
        <ManualInput
          accessibilityLabel={label}
          value={selected?.answer as string | null}
          required
          error={error}
          errorText={strings('required')}
          stringType="no-symbol"
          onChangeText={onDeclarationAnswer}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingTop: 16 },
  question: { fontSize: THEME.FONT_H6, paddingHorizontal: 16 },
  wrong: { color: THEME.RED },
});
