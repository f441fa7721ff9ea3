export interface SharedText {
  title: string;
  message?: string;
}

export interface SharedFiles extends SharedText {
  /** Local files or web addresses. */
  addresses: string[];
  /** MIME type of the files. */
  type: string;
}
