const spoken = document.createElement('div');
spoken.ariaLive = 'polite';
spoken.style.cssText = 'position:absolute;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
document.body.append(spoken);

/** Lets screen readers say something that has just changed and doesn't have the focus. */
export const tell = (text: string) => void (spoken.textContent = text);

/** Shows the title of a page in the browser's tab and history. Screen readers read it too. */
export function tellTitle(title: string) {
  const name = title.replaceAll(/\s+/g, ' ').trim();
  document.title = name === 'Orvanta' ? name : `${name} · Orvanta`;
  tell(name);
}
