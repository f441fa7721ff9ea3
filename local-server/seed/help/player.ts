/*
 * Serves a lesson as a page that plays by CSS animation alone. All steps lie on top of each other
 * and run the same endless animation, each started one step later than the one before.
 */
import type { RequestHandler } from '../../context';
import { Html, html, sendPage } from '../../pages/html';
import { lessons } from './lessons';
import { pictogram } from './pictograms';

const SECONDS_A_STEP = 4;

/**
 * One round lasts 16 seconds. A step is visible by 2% (0.32 s), begins to fade at 23% (3.68 s) and
 * is gone at 25% (4 s), just when the next one starts. The percentages and the factor 4 hold for
 * four steps only.
 */
const styles = `
  :root, body { background: #0b2a5c; }
  body { max-width: none; justify-content: center; }
  .stage { position: relative; height: 340px; }
  .step { position: absolute; inset: 0; display: flex; flex-direction: column; align-items: center; gap: 16px; text-align: center; color: #fff; opacity: 0; animation: show ${SECONDS_A_STEP * 4}s infinite; }
  .step svg { width: 176px; padding: 24px; border-radius: 24px; background: #fff; }
  .step b { font-size: 19px; line-height: 1.6; }
  @keyframes show { 0% { opacity: 0 } 2%, 23% { opacity: 1 } 25%, 100% { opacity: 0 } }
`;

/** "/embed/<lesson>": a lesson in the video site's player. The player shows one step after the other, and then begins again. */
export const lessonPlayer: RequestHandler = ({ headers }, response, { pathname }) => {
  // An unknown lesson ends in false, and nothing has been written to the response by then.
  const lesson = lessons.find(({ key }) => pathname === `/embed/${key}`);
  if (!lesson) return false;
  // Only the start of the header counts: "km-KH,en" gives Khmer, while "en,km" or no header gives
  // English.
  const language = headers['accept-language']?.startsWith('km') ? 'kh' : 'en';
  const steps = lesson.steps.map(
    (step, index) =>
      html`<div class="step" style="animation-delay: ${index * SECONDS_A_STEP}s">
        <svg viewBox="0 0 120 120" aria-hidden="true">${new Html(pictogram(step.picture))}</svg>
        <b>${index + 1}. ${step[language]}</b>
      </div>`,
  );
  sendPage(response, lesson[language], html`<div class="stage">${steps}</div>`, { styles });
  return true;
};
