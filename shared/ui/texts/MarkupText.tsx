import { useMemo } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { readMarkup } from '@/shared/utilities/markup';
import { Text, type TextProps } from './Text';

interface MarkupTextProps extends TextProps {
  /** A text of the operator, written in HTML. The children are drawn after the text, in its last line. */
  markup: string;
}

const LOOKS = { bold: undefined, italic: { fontStyle: 'italic' }, underlined: { textDecorationLine: 'underline' } } as const satisfies Record<
  string,
  StyleProp<TextStyle>
>;

/** Draws only the texts of a piece of HTML, and nothing else that it contains. */
export function MarkupText({ markup, children, ...rest }: MarkupTextProps) {
  const lines = useMemo(() => readMarkup(markup), [markup]);
  return (
    <Text {...rest}>
      {lines.flatMap((line, row) => [
        row > 0 ? '\n' : '',
        ...line.map(({ text, looks }, run) => (
          <Text key={`${row} ${run}`} weight={looks.includes('bold') ? 'bold' : undefined} style={looks.map((look) => LOOKS[look])}>
            {text}
          </Text>
        )),
      ])}
      {children}
    </Text>
  );
}
