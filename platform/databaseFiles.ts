import { AccessHandlePoolVFS } from '../node_modules/expo-sqlite/web/wa-sqlite/AccessHandlePoolVFS.js';

const SQLITE_OK = 0;
const SQLITE_FULL = 13;

/**
 * The files that a worker gives SQLite in a browser. Where there is no room the package's own
 * form throws, which tears SQLite out of its work and damages the database, or writes a part
 * and speaks of a broken disk. Told properly, SQLite takes the whole write back.
 */
export class DatabaseFiles extends AccessHandlePoolVFS {
  static async open(engine: object): Promise<DatabaseFiles> {
    // The folder in which they lie.
    const files = new DatabaseFiles('expo-sqlite', engine);
    await files.isReady();
    return files;
  }

  override jWrite(file: number, data: Uint8Array, offset: number): number {
    try {
      if (super.jWrite(file, data, offset) === SQLITE_OK) return SQLITE_OK;
    } catch {
      // What it was doesn't matter: nothing else keeps a browser from writing.
    }
    return SQLITE_FULL;
  }
}
