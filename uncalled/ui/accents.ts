import { channels } from '@/shared/ui/theme/contrast';
import { THEME } from '@/shared/ui/theme/theme';
import { DOCUMENT_TYPE_OBJECT } from '@/uncalled/domain/choices';

/** Gives `steps` colours at equal distances, from `start` to `end`. */
export function generateHexGradient(start: string, end: string, steps: number): string[] {
  const from = channels(start);
  const to = channels(end);
  const at = (step: number, channel: 0 | 1 | 2) => Math.round(from[channel] + (step * (to[channel] - from[channel])) / (steps - 1));
  const hex = (value: number) => value.toString(16).padStart(2, '0');
  return Array.from({ length: steps }, (_, step) => `#${hex(at(step, 0))}${hex(at(step, 1))}${hex(at(step, 2))}`);
}

/** The colours of a mark for a priority. */
export function getPriorityColor(priority: number): [ground: string, text: string] {
  if (priority === 1) return [THEME.GREEN, THEME.SUB_TEXT];
  if (priority === 2) return ['#d5453d', '#d5453d'];
  return [THEME.BACKGROUND_INPUT, THEME.TEXT];
}

/** The gradient behind a document of this kind. */
export const getDocumentBgColor = (kindKey: number): readonly string[] =>
  kindKey === DOCUMENT_TYPE_OBJECT.REPORT.key ? THEME.SKYPE_GRADIENT_V2 : ['#63573f', '#765932', '#543916'];

const PRESENCE_COLORS: Partial<Record<string, string>> = { offline: THEME.SUB_TEXT, away: THEME.COLOR_INCORRECT, online: THEME.COLOR_CORRECT };

/** The colour of the dot beside somebody's picture, which shows whether they are online. */
export const renderActiveDotColor = (presence: string): string => PRESENCE_COLORS[presence] ?? 'transparent';

/** The letter of an officer's avatar. */
export const getOfficerLetter = (name: string): string => name.charAt(0) || 'U';

/** The letter of a profile's avatar, from the text that `choice` names: 1 for the first, 2 for the second. */
export const getProfileLetter = (first: string, choice: number, second: string): string => ({ 1: first, 2: second })[choice]?.charAt(0).toUpperCase() || 'U';
