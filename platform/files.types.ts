/** A file that the person chose or made. Its address may end with the run of the app. */
export interface PickedFile {
  address: string;
  /** As the person knows it; for display only. */
  name: string;
  /** MIME type; empty when unknown. */
  type: string;
  /** In bytes; 0 when unknown. */
  size: number;
}
