const sheet = document.createElement('style');
sheet.textContent = [
  // What can be reached by the keyboard shows it.
  ':focus-visible:not([tabindex="-1"],input,textarea){outline:2px solid #1a73e8;outline-offset:2px}',
  // No letter stands alone in the last line, and Japanese breaks between phrases.
  'body{text-wrap:pretty}',
  ':lang(ja){word-break:auto-phrase;line-break:strict}',
].join('');
document.head.append(sheet);
