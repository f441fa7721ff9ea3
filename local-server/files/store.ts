import { createHash, randomUUID } from 'node:crypto';
import { mkdirSync, readdirSync, rmSync } from 'node:fs';
import { rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { ServerContext } from '../context';

/** The part of a file's description that the uploading client chooses. */
export interface FileDetails {
  contentType?: string;
  /** Further entries of the client, which are returned unchanged. */
  metadata?: Record<string, string>;
}

export interface StoredFile {
  /** The name by which clients know the file, such as "photo/x1.jpg". Clients choose this name, so it is never used as a path on the disk. */
  name: string;
  /** The file's name on the disk. */
  id: string;
  owner: string;
  /** Whoever knows the token may read the file. */
  token: string;
  size: number;
  md5Hash: string;
  details: FileDetails;
  createdAt: number;
  updatedAt: number;
}

type Row = Omit<StoredFile, 'details'> & { details: string };

export class FileStore {
  private readonly folder: string;
  private readonly database: ServerContext['database'];

  constructor({ database, dataFolder }: ServerContext) {
    this.database = database;
    database.exec(`CREATE TABLE IF NOT EXISTS files (
      name TEXT PRIMARY KEY, id TEXT NOT NULL, owner TEXT NOT NULL, token TEXT NOT NULL, size INTEGER NOT NULL,
      md5Hash TEXT NOT NULL, details TEXT NOT NULL, createdAt INTEGER NOT NULL, updatedAt INTEGER NOT NULL
    )`);
    this.folder = join(dataFolder, 'uploads');
    mkdirSync(this.folder, { recursive: true });
    this.clearUnfinished();
  }

  /** Deletes uploads that were unfinished when the server last stopped, because they can't be continued. */
  private clearUnfinished(): void {
    const known = new Set(this.database.all('SELECT id FROM files').map(({ id }) => id));
    for (const id of readdirSync(this.folder)) {
      if (!known.has(id.split('_')[0]!)) rmSync(join(this.folder, id));
    }
  }

  pathOf(id: string): string {
    return join(this.folder, id);
  }

  find(name: string): StoredFile | undefined {
    const row = this.database.get('SELECT * FROM files WHERE name = ?', [name]) as Row | null;
    return row ? { ...row, details: JSON.parse(row.details) as FileDetails } : undefined;
  }

  async save(name: string, owner: string, content: Buffer, details: FileDetails): Promise<StoredFile> {
    const id = randomUUID();
    await writeFile(this.pathOf(id), content);
    return this.enter({ name, id, owner, size: content.length, md5Hash: createHash('md5').update(content).digest('base64'), details });
  }

  /** Registers a file that is complete on the disk under its name. A former file of that name is deleted. */
  async enter(file: Pick<StoredFile, 'name' | 'id' | 'owner' | 'size' | 'md5Hash' | 'details'>): Promise<StoredFile> {
    const former = this.find(file.name);
    const now = Date.now();
    this.database.run('INSERT OR REPLACE INTO files VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?)', [
      file.name,
      file.id,
      file.owner,
      randomUUID(),
      file.size,
      file.md5Hash,
      JSON.stringify(file.details),
      former?.createdAt ?? now,
      now,
    ]);
    if (former) await this.discard(former.id);
    return this.find(file.name)!;
  }

  async remove({ name, id }: StoredFile): Promise<void> {
    this.database.run('DELETE FROM files WHERE name = ?', [name]);
    await this.discard(id);
  }

  private async discard(id: string): Promise<void> {
    const made = readdirSync(this.folder).filter((name) => name.split('_')[0] === id);
    await Promise.all(made.map((name) => rm(this.pathOf(name), { force: true })));
  }
}
