/*
 * Checks the lines that markup is split into, among them markup whose content must disappear.
 */
import { expect, test } from 'vitest';
import { readMarkup } from './markup';

/**
 * Writes each part as its text and its looks, with "|" between them. So "two three|bold " stands
 * for three parts: "two ", the bold "three", and a space that was a line break in the markup.
 */
const written = (markup: string) => readMarkup(markup).map((line) => line.map(({ text, looks }) => [text, ...looks].join('|')).join(''));

test.each([
  ['a question', '<p>Do you have a fever?</p>', ['Do you have a fever?']],
  ['a text without any markup', 'Is 3 < 4 &amp; 5 > 4?', ['Is 3 < 4 & 5 > 4?']],
  ['looks, lines and a list', 'One<br/>two <b>three</b>\n<ul><li>four</li><li><em>five</em></li></ul>', ['One', 'two three|bold ', '• four', '• five|italic']],
  ['letters by their names and numbers', '&ldquo;a&#8221;&nbsp;&#x1F600; &unknown;', ['“a”\u00a0😀 &unknown;']],
  ['what must never run', '<img src=x onerror="alert(1>0)">Safe<script>alert("<b>1</b>")</script><style>p{}</style><!-- <p>no</p> -->', ['Safe']],
  ['a script that never ends is a text', '<p>Yes</p><script>alert(1)', ['Yes', 'alert(1)']],
  ['nothing', '<p> </p>', []],
])('%s', (_, markup, lines) => {
  expect(written(markup)).toEqual(lines);
});
