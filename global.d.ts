/**
 * Lets TypeScript accept imports of style sheets and of images, which count as numbers.
 */
declare module '*.css';
declare module '*.svg' {
  const asset: number;
  export default asset;
}
declare module '*.png' {
  const asset: number;
  export default asset;
}
