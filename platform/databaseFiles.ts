import { AccessHandlePoolVFS } from '../node_modules/expo-sqlite/web/wa-sqlite/AccessHandlePoolVFS.js';

const SQLITE_OK = 0;
const SQLITE_FULL = 13;

/**
 * The files that a worker gives SQLite in a browser. When there is no room, the package's own
 * class throws, which interrupts SQLite and damages the database, or writes only a part and
 * reports a broken disk. When SQLite hears that the disk is full, it undoes the whole write.
 */
export class DatabaseFiles extends AccessHandlePoolVFS {
  static async open(engine: object): Promise<DatabaseFiles> {
    // The name of the folder for the files.
    const files = new DatabaseFiles('expo-sqlite', engine);
    await files.isReady();
    return files;
  }

  override jWrite(file: number, data: Uint8Array, offset: number): number {
    try {
      if (super.jWrite(file, data, offset) === SQLITE_OK) return SQLITE_OK;
    } catch {
      // The error needn't be looked at: a browser refuses to write only when there is no room.
    }
    return SQLITE_FULL;
  }
}
