import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { filesIn, ROOT } from '#look/workshop/index';

/** Tests are never shown, the store holds no prose, and what the workshop letters is already a picture. */
const SHOWN_SOURCE = /^(?!res\/|look\/(?!.*\.list\.ts))(?!.*\.test\.).*\.(tsx?|json|html)$/;
const PRINTABLE_ASCII = String.fromCharCode(...Array.from({ length: 95 }, (_, index) => 32 + index));
const ALWAYS = `${PRINTABLE_ASCII}，。！？：；、（）【】《》“”…—·×～零一二三四五六七八九十百千万亿`;

/**
 * Every character that the game's texts, layouts and tables and the sandbox can show, in order. What players type
 * beyond these is drawn in the device's own font.
 */
export function charactersInUse(): string {
  const files = ['assets', 'sandbox'].flatMap((folder) => filesIn(join(ROOT, folder), SHOWN_SOURCE));
  const found = files.flatMap((file) => readFileSync(file, 'utf8').match(/[^\p{ASCII}]/gu) ?? []);
  return [...new Set([...ALWAYS, ...found])].sort().join('');
}
