import { existsSync, writeFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { decode, encode } from 'jpeg-js';
import type { FileStore, StoredFile } from './store';

const sizes = [200, 400, 680, 1024];

/** "a/thumbs/b_200x200.jpg" asks for "a/b.jpg", shrunk until it fits into 200 by 200 pixels. */
export function readThumbnailName(name: string): { original: string; size: number } | undefined {
  const match = /^(.*\/)?thumbs\/([^/]+)_(\d+)x\3(\.[^./]*)?$/.exec(name);
  const size = Number(match?.[3]);
  return match && sizes.includes(size) ? { original: `${match[1] ?? ''}${match[2]}${match[4] ?? ''}`, size } : undefined;
}

interface Picture {
  width: number;
  height: number;
  data: Uint8Array;
}

/** Each new pixel is the mean of the old pixels that it replaces. */
function shrink(picture: Picture, width: number, height: number): Picture {
  const data = new Uint8Array(width * height * 4);
  for (let y = 0; y < height; y += 1) {
    const top = Math.floor((y * picture.height) / height);
    const bottom = Math.floor(((y + 1) * picture.height) / height);
    for (let x = 0; x < width; x += 1) {
      const left = Math.floor((x * picture.width) / width);
      const right = Math.floor(((x + 1) * picture.width) / width);
      const count = (right - left) * (bottom - top);
      for (let channel = 0; channel < 3; channel += 1) {
        let sum = 0;
        for (let row = top; row < bottom; row += 1) {
          for (let column = left; column < right; column += 1) sum += picture.data[(row * picture.width + column) * 4 + channel]!;
        }
        data[(y * width + x) * 4 + channel] = sum / count;
      }
    }
  }
  return { ...picture, width, height, data };
}

/** Shrinks a picture to at most `size` pixels a side; undefined when the picture is small enough already, or is no readable JPEG. */
function fitJpeg(content: Buffer, size: number): Buffer | undefined {
  try {
    const picture = decode(content, { useTArray: true, maxResolutionInMP: 50 });
    const scale = size / Math.max(picture.width, picture.height);
    if (scale >= 1) return undefined;
    const side = (length: number) => Math.max(1, Math.round(length * scale));
    return encode(shrink(picture, side(picture.width), side(picture.height)), 80).data;
  } catch {
    return undefined;
  }
}

/** Path of a picture's thumbnail, which is made when a client first asks for it. A picture that can't be shrunk is its own thumbnail. */
export async function thumbnailPath(files: FileStore, { id }: StoredFile, size: number): Promise<string> {
  const path = files.pathOf(`${id}_${size}`);
  if (existsSync(path)) return path;
  const original = files.pathOf(id);
  const small = fitJpeg(await readFile(original), size);
  if (!small) return original;
  // Written synchronously, so that no other request reads half a picture.
  writeFileSync(path, small);
  return path;
}
