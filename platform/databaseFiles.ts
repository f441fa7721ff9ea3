import { AccessHandlePoolVFS as Files } from '../node_modules/expo-sqlite/web/wa-sqlite/AccessHandlePoolVFS.js';

const SQLITE_FULL = 13;

/**
 * The files that expo-sqlite's worker gives SQLite in a browser; the bundler puts this form in
 * the place of the package's. That one throws when there is no room, which tears SQLite out of
 * its work and damages the database. Told properly, SQLite takes the whole write back.
 */
export class AccessHandlePoolVFS extends Files {
  static override async create(name: string, engine: object): Promise<AccessHandlePoolVFS> {
    const files = new AccessHandlePoolVFS(name, engine);
    await files.isReady();
    return files;
  }

  override jWrite(file: number, data: Uint8Array, offset: number): number {
    try {
      return super.jWrite(file, data, offset);
    } catch {
      return SQLITE_FULL;
    }
  }
}
