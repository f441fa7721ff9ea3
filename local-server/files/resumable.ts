import { createHash, randomUUID, type Hash } from 'node:crypto';
import { appendFile, rm, writeFile } from 'node:fs/promises';
import type { FileDetails, FileStore, StoredFile } from './store';

interface Upload {
  name: string;
  owner: string;
  details: FileDetails;
  size: number;
  hash: Hash;
  finished: boolean;
}

/** Uploads that arrive piece by piece. Only the client that began an upload knows its identifier, so nobody else can continue the upload. */
export class ResumableUploads {
  private readonly uploads = new Map<string, Upload>();

  constructor(private readonly files: FileStore) {}

  async start(name: string, owner: string, details: FileDetails): Promise<string> {
    const id = randomUUID();
    await writeFile(this.files.pathOf(id), '');
    this.uploads.set(id, { name, owner, details, size: 0, hash: createHash('md5'), finished: false });
    return id;
  }

  /** How much of an upload has arrived. The app asks for this after an answer was lost. */
  progress(id: string): Readonly<Pick<Upload, 'size' | 'finished'>> | undefined {
    return this.uploads.get(id);
  }

  async append(id: string, piece: Buffer): Promise<void> {
    const upload = this.uploads.get(id)!;
    upload.size += piece.length;
    upload.hash.update(piece);
    await appendFile(this.files.pathOf(id), piece);
  }

  async finish(id: string): Promise<StoredFile> {
    const upload = this.uploads.get(id)!;
    upload.finished = true;
    return this.files.enter({ ...upload, id, md5Hash: upload.hash.digest('base64') });
  }

  async cancel(id: string): Promise<void> {
    this.uploads.delete(id);
    await rm(this.files.pathOf(id), { force: true });
  }
}
