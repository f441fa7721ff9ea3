import { useId, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { labelOf, strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { RequiredMark } from '@/shared/ui/texts/RequiredMark';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { useErrorPlace } from './errorPlaces';
import { Tick } from './Tick';

interface Answer {
  key: string | number;
  /** The key of a message in the catalogue. */
  text: string;
  /** The Khmer text, if it differs from the text in the catalogue. */
  text_kh?: string;
}

interface CheckBoxProps<Option extends Answer> {
  title?: string;
  /** The question for screen readers, if its text stands outside this component. */
  label?: string;
  options: readonly Option[];
  /** The chosen answer. It may be a copy from a stored record. */
  initValue?: Pick<Answer, 'key'> | null;
  onSelected: (option: Option) => void;
  required?: boolean;
  error?: boolean;
}

/** A question with one answer, such as yes or no. */
export function CheckBox<Option extends Answer>({ title, label = title, options, initValue, onSelected, required, error }: CheckBoxProps<Option>) {
  const { language } = useHookLanguage();
  const isWrong = Boolean(error) && !initValue;
  const field = useRef<View>(null);
  const noteId = useId();
  useErrorPlace(field, isWrong);

  return (
    <View
      ref={field}
      role="radiogroup"
      aria-label={label}
      {...{ 'aria-required': required, 'aria-invalid': isWrong, 'aria-describedby': isWrong ? noteId : undefined }}
      style={styles.field}
    >
      {!!title && (
        <Text style={[styles.title, isWrong && styles.wrong]}>
          {title}
          {required && <RequiredMark />}
        </Text>
      )}
      <View style={styles.answers}>
        {options.map((option) => (
          <Tick
            key={option.key}
            isAnswer
            label={(language === 'kh' && option.text_kh) || labelOf(option.text)}
            isTicked={option.key === initValue?.key}
            onPress={() => onSelected(option)}
            style={styles.answer}
          />
        ))}
      </View>
      {isWrong && (
        <Text nativeID={noteId} style={[styles.note, styles.wrong]}>
          {strings('required')}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { paddingHorizontal: 16, paddingVertical: 12, gap: 4 },
  title: { fontSize: THEME.FONT_H6 },
  answers: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24 },
  answer: { flexGrow: 1, flexBasis: 120 },
  note: { fontSize: THEME.FONT_P },
  wrong: { color: THEME.RED },
});
