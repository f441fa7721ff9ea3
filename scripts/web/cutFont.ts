import { brotliCompressSync } from 'node:zlib';

/** Gives a function that finds a table of the font by its name. */
function tablesOf(font: Buffer) {
  const tables = new Map<string, Buffer>();
  for (let entry = 12; entry < 12 + font.readUInt16BE(4) * 16; entry += 16) {
    const start = font.readUInt32BE(entry + 8);
    tables.set(font.toString('latin1', entry, entry + 4), font.subarray(start, start + font.readUInt32BE(entry + 12)));
  }
  return (name: string) => {
    const table = tables.get(name);
    if (!table) throw new Error(`The font has no table ${name}`);
    return table;
  };
}

const MANY = 12;
const FEW = 4;

/** The number of the glyph for a character; 0 when there is none. */
function glyphOf(cmap: Buffer, character: number): number {
  for (let entry = 4; entry < 4 + cmap.readUInt16BE(2) * 8; entry += 8) {
    const table = cmap.subarray(cmap.readUInt32BE(entry + 4));
    const format = table.readUInt16BE(0);
    if (format === MANY) {
      for (let group = 16; group < 16 + table.readUInt32BE(12) * 12; group += 12) {
        const first = table.readUInt32BE(group);
        if (character >= first && character <= table.readUInt32BE(group + 4)) return table.readUInt32BE(group + 8) + character - first;
      }
    } else if (format === FEW) {
      // The table contains four lists: the ends of the ranges, their beginnings, and two lists for finding the glyphs.
      const size = table.readUInt16BE(6);
      for (let range = 14; range < 14 + size; range += 2) {
        const first = table.readUInt16BE(range + size + 2);
        if (character < first || character > table.readUInt16BE(range)) continue;
        const shift = table.readUInt16BE(range + size * 2 + 2);
        const list = range + size * 3 + 2;
        const offset = table.readUInt16BE(list);
        return ((offset ? table.readUInt16BE(list + offset + (character - first) * 2) : character) + shift) & 0xffff;
      }
    }
  }
  return 0;
}

const numbers = (...values: number[]) => {
  const table = Buffer.alloc(values.length * 4);
  values.forEach((value, index) => table.writeUInt32BE(value, index * 4));
  return table;
};

function changed(table: Buffer, place: number, value: number) {
  const copy = Buffer.from(table);
  copy.writeUInt16BE(value, place);
  return copy;
}

/** Makes a font with only these characters, in the WOFF2 format for browsers. */
export function cutFont(font: Buffer, characters: readonly number[]): Buffer {
  const read = tablesOf(font);
  const [cmap, glyf, head, hhea, hmtx, loca] = ['cmap', 'glyf', 'head', 'hhea', 'hmtx', 'loca'].map(read) as [Buffer, Buffer, Buffer, Buffer, Buffer, Buffer];
  const inOrder = [...new Set(characters)].sort((one, other) => one - other);
  // The first glyph of every font is drawn for missing characters.
  const glyphs = [0, ...inOrder.map((character) => glyphOf(cmap, character))];

  const isLong = head.readUInt16BE(50) === 1;
  const placeOf = (glyph: number) => (isLong ? loca.readUInt32BE(glyph * 4) : loca.readUInt16BE(glyph * 2) * 2);
  const outlines = glyphs.map((glyph) => glyf.subarray(placeOf(glyph), placeOf(glyph + 1)));
  if (outlines.some((outline) => outline.length > 0 && outline.readInt16BE(0) < 0)) throw new Error('A sign is made of others: these would be missing');
  const places = [0];
  for (const { length } of outlines) places.push(places.at(-1)! + length);

  // The list of widths may be shorter than the list of glyphs. The other glyphs have the last width, and their own margin.
  const widthCount = hhea.readUInt16BE(34);
  const widths = glyphs.map((glyph) => {
    if (glyph < widthCount) return hmtx.subarray(glyph * 4, glyph * 4 + 4);
    const margin = widthCount * 4 + (glyph - widthCount) * 2;
    return Buffer.concat([hmtx.subarray(widthCount * 4 - 4, widthCount * 4 - 2), hmtx.subarray(margin, margin + 2)]);
  });
  const groups = inOrder.flatMap((character, index) => [character, character, index + 1]);
  const head12 = Buffer.from([0, 0, 0, 1, 0, 3, 0, 10, 0, 0, 0, 12, 0, MANY, 0, 0]);

  return pack([
    [0, Buffer.concat([head12, numbers(16 + groups.length * 4, 0, inOrder.length, ...groups)])],
    [1, changed(head, 50, 1)],
    [2, changed(hhea, 34, glyphs.length)],
    [3, Buffer.concat(widths)],
    [4, changed(read('maxp'), 4, glyphs.length)],
    [5, read('name')],
    [6, read('OS/2')],
    // Leave out the names of the glyphs.
    [7, Buffer.concat([numbers(0x30000), read('post').subarray(4, 32)])],
    // These two tables are written unchanged, not in WOFF2's special format for them.
    [10 | 0xc0, Buffer.concat(outlines)],
    [11 | 0xc0, numbers(...places)],
  ]);
}

/** Writes a number with seven bits in each byte. The eighth bit is set in all bytes except the last. */
function variable(value: number): number[] {
  const bytes = [value & 0x7f];
  for (let rest = value >>> 7; rest; rest >>>= 7) bytes.unshift((rest & 0x7f) | 0x80);
  return bytes;
}

/** Writes tables to a WOFF2 file. Each table comes with the number that stands for its name. */
function pack(tables: [tag: number, content: Buffer][]): Buffer {
  const directory = Buffer.from(tables.flatMap(([tag, { length }]) => [tag, ...variable(length)]));
  const content = brotliCompressSync(Buffer.concat(tables.map(([, table]) => table)));
  const whole = 12 + tables.length * 16 + tables.reduce((sum, [, { length }]) => sum + Math.ceil(length / 4) * 4, 0);
  const end = 48 + directory.length + content.length;
  const size = Math.ceil(end / 4) * 4;
  const header = numbers(0x774f4632, 0x10000, size, tables.length << 16, whole, content.length, 0, 0, 0, 0, 0, 0);
  return Buffer.concat([header, directory, content, Buffer.alloc(size - end)]);
}
