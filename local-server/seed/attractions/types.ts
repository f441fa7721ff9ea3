/*
 * Describes an attraction as the regional lists write it, before it becomes a record for clients;
 * `key` also names its picture files.
 */
import type { Hour } from '../pictures/lights';
import type { SceneName } from '../pictures/files';

export interface Attraction {
  key: string;
  title: string;
  /** The name in everyday use. */
  name: string;
  summary: string;
  /** Paragraphs. */
  history: string[];
  date: string;
  reign?: string;
  style: string;
  religion?: string;
  tour: string;
  open: string;
  /**
   * Used to look up the province in the list of provinces, whose entry the record then refers to.
   */
  province: string;
  /** Latitude, longitude. */
  at: [number, number];
  picture: [SceneName, Hour];
}
