// What can be reached by the keyboard shows it.
const sheet = document.createElement('style');
sheet.textContent = ':focus-visible:not([tabindex="-1"],input,textarea){outline:2px solid #1a73e8;outline-offset:2px}';
document.head.append(sheet);
