/** Situations from which random walks begin, since chance alone hardly ever leads there. */
export const BEGINNINGS: readonly (readonly string[])[] = [
  [],
  // Somebody has declared with a visa from the counter, and then bought another one.
  ['anna begins a declaration', 'confirm and pay in cash', 'anna applies for another visa', 'insist on another visa', 'pay at the checkout'],
  // The same, for their next journey.
  ['bo begins a declaration', 'confirm and pay in cash', 'bo applies for another visa', 'travel in a month', 'insist on another visa', 'pay at the checkout'],
  // One of a group is handed in. The other still has to pay, and looks at the visa alone.
  ['begin a group', 'mali joins the group', 'mali chooses no new visa', 'anna joins the group', 'confirm and pay by card', 'open the visa draft of anna'],
];
