/** Draws all films, or only those whose keys follow the command. The files are kept in the repository, because drawing needs ffmpeg and Chromium. */
import { execFileSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { drawFilm, films, UPRIGHT, type Film } from './films';

const SECONDS = 8;
const FRAMES_A_SECOND = 24;
/**
 * 8 seconds at 24 frames make 192 pictures, numbered 000 to 191. Three digits are enough for them,
 * and a longer film must stay within 1000 frames or change the numbering here and in `encode`.
 */
const FRAMES = SECONDS * FRAMES_A_SECOND;
const [width, height] = UPRIGHT;

/**
 * Needs the complete run of numbered pictures in `folder`. The call blocks until ffmpeg ends and
 * throws if it fails, so `main` deletes the pictures only after a finished film.
 */
function encode(film: Film, folder: string) {
  const pictures = ['-framerate', String(FRAMES_A_SECOND), '-i', join(folder, '%03d.png')];
  // The sound of water far away, which swells and falls once.
  const sound = ['-f', 'lavfi', '-t', String(SECONDS), '-i', `anoisesrc=color=brown:amplitude=0.5:seed=7,lowpass=f=900,tremolo=f=${1 / SECONDS}:d=0.5`];
  // The yuv420p format halves the colour resolution both ways, so width and height must be even,
  // as 540 and 960 are.
  const video = ['-c:v', 'libx264', '-profile:v', 'main', '-preset', 'veryslow', '-crf', '27', '-pix_fmt', 'yuv420p', '-tune', 'animation'];
  const file = join(__dirname, `${film.key}.mp4`);
  execFileSync('ffmpeg', [
    '-y',
    '-loglevel',
    'error',
    ...pictures,
    ...sound,
    ...video,
    '-c:a',
    'aac',
    '-b:a',
    '40k',
    '-ac',
    '1',
    '-shortest',
    '-movflags',
    '+faststart',
    file,
  ]);
}

async function main() {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
  const page = await browser.newPage({ viewport: { width, height } });
  // The first two arguments are the node program and the script, so the film keys begin at the
  // third.
  const wanted = process.argv.slice(2);
  for (const film of films.filter(({ key }) => !wanted.length || wanted.includes(key))) {
    const folder = mkdtempSync(join(tmpdir(), 'film-'));
    for (let frame = 0; frame < FRAMES; frame++) {
      // The last moment is 191/192 and not 1, because 1 equals the start and would show the same
      // picture twice when the film repeats.
      await page.setContent(`<body style="margin:0">${drawFilm(film, frame / FRAMES)}</body>`);
      await page.screenshot({ path: join(folder, `${String(frame).padStart(3, '0')}.png`) });
    }
    encode(film, folder);
    rmSync(folder, { recursive: true });
  }
  await browser.close();
}

void main();
