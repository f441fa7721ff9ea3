/*
 * Pairs each stored answer with the text of its question and draws them in order, with a further
 * question indented below where the answer calls for one. The question texts come from a fetched
 * list, through `answeredQuestion`, while the answers come from the record. `memo` skips a new
 * drawing while `answers` is the same array and the language is unchanged, but newly fetched
 * questions still get through.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { answeredQuestion, questionText, useFetchDeclarationQuestion } from '@/app/modules/form_pages';
import { isNo, isYes, YES_NO_DECLARATION_DATA_OBJ } from '@/shared/domain/forms/formChoices';
import type { AnswerObj } from '@/shared/domain/records/references';
import { type LanguageCode, strings } from '@/shared/i18n/catalogue';
import { MarkupText } from '@/shared/ui/texts/MarkupText';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

const { YES, NO } = YES_NO_DECLARATION_DATA_OBJ;

interface HealthAnswersProps {
  answers: readonly AnswerObj[];
  language: LanguageCode;
}

/** The questions of the health declaration with the traveller's answers. */
export const HealthAnswers = memo(({ answers, language }: HealthAnswersProps) => {
  // Undefined until the questions have been read. The answers are drawn even so, and
  // `answeredQuestion` is given whatever there is.
  const { data: questions } = useFetchDeclarationQuestion();
  return answers.map((entry, index) => {
    // An entry can hold one follow-up for yes and another for no, and only the one that matches
    // the answer is shown. With a yes, `entry.yes` is drawn and `entry.no` is ignored, even if it
    // is filled in. Any other answer has no follow-up.
    const further = (isYes(entry.answer) ? entry.yes : isNo(entry.answer) ? entry.no : null) as AnswerObj | null | undefined;
    // The position is the key only for an entry with neither `questionKey` nor `key`. The dividing
    // line goes between entries: of three, the first two get one.
    return (
      <View key={entry.questionKey ?? entry.key ?? index} style={[styles.block, index < answers.length - 1 && styles.separated]}>
        <Answer question={questionText(answeredQuestion(entry, questions), language)} answer={entry.answer} />
        {further && (
          <View style={styles.further}>
            <Answer question={questionText(further, language)} answer={further.answer} />
          </View>
        )}
      </View>
    );
  });
});

/**
 * Used for the main question and for the follow-up alike. The question may contain markup, the
 * answer is plain text.
 */
function Answer({ question, answer }: { question: string; answer: unknown }) {
  return (
    <View style={styles.answer}>
      <MarkupText markup={question} style={styles.question} />
      <Text weight="bold" style={styles.value}>
        {answerText(answer)}
      </Text>
    </View>
  );
}

function answerText(answer: unknown): string {
  // Written answers are returned untouched and before the yes and no tests, so they aren't
  // translated. An empty text stays empty and doesn't become a dash.
  if (typeof answer === 'string') return answer;
  // Yes and no are stored as values and get their words here, in the current language. A value
  // that is neither, such as a missing answer, becomes "-".
  return isYes(answer) ? strings(YES.text) : isNo(answer) ? strings(NO.text) : '-';
}

const styles = StyleSheet.create({
  block: { gap: 12, marginHorizontal: 16, paddingVertical: 12 },
  separated: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: THEME.BORDER_COLOR },
  further: { paddingLeft: 12, borderLeftWidth: 2, borderLeftColor: THEME.BORDER_COLOR },
  answer: { gap: 4 },
  question: { fontSize: THEME.FONT_P, color: THEME.DARK_BLUE_LABEL },
  value: { fontSize: THEME.FONT_H5 },
});
