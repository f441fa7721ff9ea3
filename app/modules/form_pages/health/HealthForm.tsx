/*
 * Shows the fetched health questions and keeps the form's declarationAnswers in step with them. An
 * effect adds an entry for a question that has none, Question looks up its own entry in the list,
 * and a new answer writes a whole new list through answerQuestion or answerFollowUp. The answers
 * live in the form alone, so the components here hold no copy that could differ from it. Until
 * questions have come, a placeholder or a retry stands in their place.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { ShadowViewer, useFormActions, useFormState, useFormValues } from '@/app/modules/form';
import { isNo, isYes } from '@/shared/domain/forms/formChoices';
import type { AnswerObj, DeclarationQuestion } from '@/shared/domain/records/references';
import { strings } from '@/shared/i18n/catalogue';
import { ListState } from '@/shared/ui/lists/ListState';
import { THEME } from '@/shared/ui/theme/theme';
import { answerFollowUp, answerQuestion, answerTo, type FollowUp, withOpenQuestions } from './answers';
import { useFetchDeclarationQuestion } from './questions';
import { RenderAnswerBlock } from './RenderAnswerBlock';

/**
 * One shared array, because a new [] at each render would count as a changed dependency and run
 * the effect again each time.
 */
const NO_ANSWERS: readonly AnswerObj[] = [];

/** The present questions of the health authority. */
export function HealthForm() {
  const { preset, set } = useFormActions();
  const { data: questions, isError, refetch } = useFetchDeclarationQuestion();
  const { declarationAnswers } = useFormValues('declarationAnswers');
  const isLoading = useFormState((state) => state.isLoading);
  // The error belongs to the whole list of answers, so Question must still check whether its own
  // answer is the one that is missing.
  const isRefused = useFormState(({ errors }) => Boolean(errors.declarationAnswers));
  const answers = declarationAnswers ?? NO_ANSWERS;

  useEffect(() => {
    // Null from withOpenQuestions ends the cycle: writing the completed list changes answers and
    // runs the effect again, which then finds nothing to add and stops.
    const complete = questions && !isLoading && withOpenQuestions(answers, questions);
    if (!complete) return;
    // Nobody has typed anything yet, so this must not replace what was answered on another device.
    if (answers.length === 0) preset({ declarationAnswers: complete });
    else set('declarationAnswers', complete);
  }, [questions, isLoading, answers, preset, set]);

  return (
    <ShadowViewer title={strings('HealthDeclaration')}>
      {questions?.map((question) => (
        <Question key={question.key} question={question} answers={answers} isRefused={isRefused} />
      ))}
      {!questions && (isError ? <ListState state="failed" onRetry={() => void refetch()} /> : <View aria-busy style={styles.waiting} />)}
    </ShadowViewer>
  );
}

interface QuestionProps {
  question: DeclarationQuestion;
  answers: readonly AnswerObj[];
  isRefused: boolean;
}

function Question({ question, answers, isRefused }: QuestionProps) {
  const { set } = useFormActions();
  // This finds answered entries only. One that is still open has no questionKey yet, so entry is
  // undefined, and no follow-up appears.
  const entry = answerTo(question, answers);
  const branch = isYes(entry?.answer) ? 'yes' : isNo(entry?.answer) ? 'no' : null;
  const followUp = branch && (question[branch] as FollowUp | null);
  return (
    <View style={styles.question}>
      <RenderAnswerBlock
        resultDeclarationQuestion={question}
        selected={entry}
        required
        error={isRefused && !entry?.answer}
        onDeclarationAnswer={(answer) => set('declarationAnswers', answerQuestion(question, answer, answers))}
      />
      {followUp && (
        <RenderAnswerBlock
          resultDeclarationQuestion={followUp}
          selected={entry?.[branch] as FollowUp | null}
          onDeclarationAnswer={(answer) => set('declarationAnswers', answerFollowUp(question, branch, answer, answers))}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  question: { borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  waiting: { height: 240, margin: 16, borderRadius: THEME.CARD_RADIUS, backgroundColor: THEME.IMAGE_BACKGROUND },
});
