import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { filesIn, ROOT } from '#look/workshop/index';

/** Tests are never shown, and the workshop's words are pictures, but for the names that tables take from it. */
const SHOWN_SOURCE = /^(?!res\/|look\/(?!icons\/|figures\/))(?!.*\.test\.).*\.(tsx?|json|html)$/;
const PRINTABLE_ASCII = String.fromCharCode(...Array.from({ length: 95 }, (_, index) => 32 + index));
const ALWAYS = `${PRINTABLE_ASCII}，。！？：；、（）【】《》“”…—·×～零一二三四五六七八九十百千万亿`;

const PHRASE = /[^\p{ASCII}]+/gu;
/** Nothing longer fits across the screen in brush letters. */
const LONGEST_TITLE = 16;
/** Where the captions of the login and the main screen are written, hidden ones included. */
const FIRST_CAPTIONS = [
  ...['login/', 'main/', 'fightUI/', 'battle/', 'boss/', 'player/', 'com/'].map(
    (folder) => `assets/prefab/m/${folder}`,
  ),
  'assets/prefab/com/HearBeatTip',
  'assets/script/m/login/',
  'assets/script/s/m/main/',
  'assets/table/functions',
];
/** Where the names and sentences come from that those screens show besides. */
const FIRST_TEXTS = [
  ...FIRST_CAPTIONS,
  ...['task', 'map', 'monsters'].map((table) => `assets/table/${table}`),
  'sandbox/',
  'assets/look/figures/',
  'assets/script/m/act/',
  'assets/script/m/map/',
  'assets/script/m/lgn/',
];
const LONGEST_CAPTION = 5;

/**
 * The characters that the game's texts, layouts and tables and the sandbox can show: all of them, those that can stand
 * in a title, and those of the first screens. What players type beyond these is drawn in the device's own font.
 */
export function charactersInUse(): Record<'all' | 'titles' | 'firstCaptions' | 'firstTexts', string> {
  const files = ['assets', 'sandbox'].flatMap((folder) => filesIn(join(ROOT, folder), SHOWN_SOURCE));
  const filesAt = (starts: string[]) => files.filter((file) => starts.some((at) => file.startsWith(join(ROOT, at))));
  return {
    all: charactersOf(files),
    titles: charactersOf(files, LONGEST_TITLE),
    firstCaptions: charactersOf(filesAt(FIRST_CAPTIONS), LONGEST_CAPTION),
    firstTexts: charactersOf(filesAt(FIRST_TEXTS)),
  };
}

function charactersOf(files: string[], longestPhrase = Number.POSITIVE_INFINITY): string {
  const phrases = files.flatMap((file) => readFileSync(file, 'utf8').match(PHRASE) ?? []);
  return [...new Set(ALWAYS + phrases.filter((phrase) => phrase.length <= longestPhrase).join(''))].sort().join('');
}
