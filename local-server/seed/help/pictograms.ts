/** Line pictures, 120 wide and high: one object, two blues, one warm accent. */
const BLUE = 'fill="#e8f0fe" stroke="#1a73e8"';
/**
 * Without a fill, an accent path stays a line and does not cover what lies under it.
 */
const ACCENT = 'fill="none" stroke="#ffa217"';

/**
 * SVG paints in written order, so a filled shape must come before the marks that lie on it; in
 * `answers` the sheet would otherwise hide its ticks. The object has no type annotation, because
 * that would lose the exact names on which `PictogramName` rests.
 */
const shapes = {
  passport: `<rect x="30" y="14" width="60" height="92" rx="8" ${BLUE}/><circle cx="60" cy="50" r="16" ${BLUE}/><path d="M44 50h32M60 34c-9 10-9 22 0 32c9-10 9-22 0-32" ${BLUE}/><path d="M46 86h28" ${ACCENT}/>`,
  form: `<path d="M26 14h56l14 14v78H26Z" ${BLUE}/><path d="M40 40h30M40 56h40M40 72h20" ${BLUE}/><path d="M66 92l24-24l8 8l-24 24l-10 2Z" ${ACCENT}/>`,
  answers: `<rect x="22" y="18" width="76" height="84" rx="8" ${BLUE}/><path d="M36 42l6 6l10-12M36 72l6 6l10-12" ${ACCENT}/><path d="M64 44h20M64 74h20" ${BLUE}/>`,
  code: `<rect x="16" y="16" width="88" height="88" rx="10" ${BLUE}/><path d="M30 30h20v20H30ZM70 30h20v20H70ZM30 70h20v20H30Z" fill="#fff" stroke="#1a73e8"/><path d="M70 70h8v8M90 70v20H78" ${ACCENT}/>`,
  frame: `<path d="M14 36V20a6 6 0 0 1 6-6h16M84 14h16a6 6 0 0 1 6 6v16M106 84v16a6 6 0 0 1-6 6H84M36 106H20a6 6 0 0 1-6-6V84" ${ACCENT}/><rect x="28" y="34" width="64" height="52" rx="6" ${BLUE}/><path d="M38 66h44M38 76h44M38 46h14v10H38Z" ${BLUE}/>`,
  portrait: `<rect x="26" y="12" width="68" height="96" rx="8" ${BLUE}/><circle cx="60" cy="48" r="15" fill="#fff" stroke="#1a73e8"/><path d="M36 94c0-18 10-26 24-26s24 8 24 26" fill="#fff" stroke="#1a73e8"/><path d="M54 52c4 4 8 4 12 0" ${ACCENT}/>`,
  payment: `<rect x="14" y="28" width="92" height="64" rx="10" ${BLUE}/><path d="M14 48h92" ${BLUE}/><path d="M28 74h22" ${ACCENT}/>`,
  chat: `<path d="M18 24h84a6 6 0 0 1 6 6v46a6 6 0 0 1-6 6H56L36 102V82H18a6 6 0 0 1-6-6V30a6 6 0 0 1 6-6Z" ${BLUE}/><path d="M32 46h54" ${BLUE}/><path d="M32 62h30" ${ACCENT}/>`,
};

/**
 * Follows the object above, so a new shape can be used in lessons at once, and removing one that a
 * lesson uses stops the compiler.
 */
export type PictogramName = keyof typeof shapes;

/**
 * Returns a bare group, so the caller must supply the svg element and a space of 120 by 120 units.
 * The player does this with its view box. The cover scales the group by 1.5 to 180 units and moves
 * it to 360, 163, which leaves 40 units on each side of the 260 wide card. The lines grow along,
 * from 4 to 6 units.
 */
export const pictogram = (name: PictogramName) => `<g stroke-width="4" stroke-linecap="round" stroke-linejoin="round">${shapes[name]}</g>`;

/** A lesson's cover: its first object on a card. */
export const lessonCover = (name: PictogramName) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 900 506"><defs><linearGradient id="back" x2="0" y2="1"><stop stop-color="#0b3f93"/><stop offset="1" stop-color="#4b95f2"/></linearGradient></defs><rect width="900" height="506" fill="url(#back)"/><rect x="320" y="123" width="260" height="260" rx="32" fill="#fff"/><g transform="translate(360 163) scale(1.5)">${pictogram(name)}</g></svg>`;
