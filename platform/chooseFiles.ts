import type { PickedFile } from './files.types';

interface Choice {
  accept: string;
  multiple?: boolean;
  /** Opens the camera of a phone instead of its files. */
  capture?: boolean;
}

/** Opens the browser's file chooser; empty when the person chose none. */
export function chooseFiles({ accept, multiple = false, capture = false }: Choice): Promise<PickedFile[]> {
  const input = document.createElement('input');
  Object.assign(input, { type: 'file', accept, multiple, hidden: true, ...(capture && { capture: 'environment' }) });
  // In some browsers, a chooser that isn't part of the page never gives an answer.
  document.body.append(input);
  return new Promise((resolve) => {
    const finish = () => {
      input.remove();
      resolve([...(input.files ?? [])].map((file) => ({ address: URL.createObjectURL(file), name: file.name, type: file.type, size: file.size })));
    };
    input.addEventListener('change', finish);
    input.addEventListener('cancel', finish);
    input.click();
  });
}
