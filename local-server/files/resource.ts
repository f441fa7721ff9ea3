/*
 * Translates between stored files and what clients send and receive: descriptions, details and
 * download addresses.
 */
import type { FileDetails, StoredFile } from './store';

/** A file as the storage protocol describes it. */
export function resourceOf({ name, size, md5Hash, token, details, createdAt, updatedAt }: StoredFile, bucket: string) {
  return {
    name,
    bucket,
    generation: String(updatedAt),
    metageneration: '1',
    contentType: details.contentType ?? 'application/octet-stream',
    size: String(size),
    timeCreated: new Date(createdAt).toISOString(),
    updated: new Date(updatedAt).toISOString(),
    md5Hash,
    metadata: details.metadata,
    downloadTokens: token,
  };
}

/**
 * Entries of the wrong type are dropped rather than refused, and other keys are ignored. The
 * values inside `metadata` aren't checked.
 */
export function readDetails({ contentType, metadata }: Record<string, unknown>): FileDetails {
  return {
    ...(typeof contentType === 'string' && { contentType }),
    ...(typeof metadata === 'object' && metadata !== null && { metadata: metadata as Record<string, string> }),
  };
}

/**
 * Encoding turns each "/" of the name into "%2F", which keeps it a single part of the path.
 */
export const addressOf = ({ name, token }: StoredFile, origin: string, bucket = 'orvanta'): string =>
  `${origin}/v0/b/${bucket}/o/${encodeURIComponent(name)}?alt=media&token=${token}`;
