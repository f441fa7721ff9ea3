/** A file that the person chose or made. Its address may be valid only until the app ends. */
export interface PickedFile {
  address: string;
  /** The name that the person knows; for display only. */
  name: string;
  /** MIME type; empty when unknown. */
  type: string;
  /** In bytes; 0 when unknown. */
  size: number;
}
