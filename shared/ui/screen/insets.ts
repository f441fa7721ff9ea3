export type Side = 'top' | 'bottom' | 'left' | 'right';

/** The sides where the content must leave room for notches and bars; by default left and right. */
export type SafeAreaEdges = 'safeTop' | 'safeBottom' | 'safe' | readonly Side[];

const SIDES: Record<string, readonly Side[]> = {
  safeTop: ['top', 'left', 'right'],
  safeBottom: ['bottom', 'left', 'right'],
  safe: ['top', 'bottom', 'left', 'right'],
};

const ALL: readonly [Side, 'Vertical' | 'Horizontal', 'Top' | 'Bottom' | 'Left' | 'Right'][] = [
  ['top', 'Vertical', 'Top'],
  ['bottom', 'Vertical', 'Bottom'],
  ['left', 'Horizontal', 'Left'],
  ['right', 'Horizontal', 'Right'],
];

/** The four paddings or margins of a view. On the chosen sides, the device's inset is added to the value in the view's style. */
export function spacingWithInsets(
  kind: 'padding' | 'margin',
  style: Record<string, unknown>,
  edges: SafeAreaEdges | undefined,
  insets: Record<Side, number>,
): Record<string, number> {
  const safe = typeof edges === 'string' ? SIDES[edges] : edges;
  return Object.fromEntries(
    ALL.map(([side, axis, name]) => {
      const own = style[kind + name] ?? style[kind + axis] ?? style[kind] ?? 0;
      return [kind + name, Number(own) + ((safe ?? ['left', 'right']).includes(side) ? insets[side] : 0)];
    }),
  );
}
