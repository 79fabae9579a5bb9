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

/**
 * The characters that the game's texts, layouts and tables and the sandbox can show: all of them, and those that can
 * stand in a title. What players type beyond these is drawn in the device's own font.
 */
export function charactersInUse(): { all: string; titles: string } {
  const files = ['assets', 'sandbox'].flatMap((folder) => filesIn(join(ROOT, folder), SHOWN_SOURCE));
  const phrases = files.flatMap((file) => readFileSync(file, 'utf8').match(PHRASE) ?? []);
  const distinct = (texts: string[]) => [...new Set(ALWAYS + texts.join(''))].sort().join('');
  return { all: distinct(phrases), titles: distinct(phrases.filter((phrase) => phrase.length <= LONGEST_TITLE)) };
}
