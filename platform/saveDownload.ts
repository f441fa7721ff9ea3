/** Saves a file among the browser's downloads. */
export function saveDownload(content: Blob, name: string): void {
  const address = URL.createObjectURL(content);
  Object.assign(document.createElement('a'), { href: address, download: name }).click();
  // The browser still reads the file after the click.
  setTimeout(() => URL.revokeObjectURL(address), 60_000);
}
