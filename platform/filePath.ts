/** Parts of a path may come from a server, so this refuses paths that lead out of the app's folder. */
export function checkPath(path: string): string {
  if (path.split('/').some((part) => part === '' || part === '.' || part === '..')) throw new Error('This is no path of a file');
  return path;
}
