import { createRequire } from 'node:module';

/** The game's three typefaces by family name: titles, buttons and numbers, reading text. */
export const TYPEFACES = {
  brush: '@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2',
  serif: '@fontsource/noto-serif-sc/files/noto-serif-sc-chinese-simplified-900-normal.woff2',
  text: '@fontsource/lxgw-wenkai/files/lxgw-wenkai-latin-700-normal.woff2',
};

export type Typeface = keyof typeof TYPEFACES;

export function typefaceFile(face: Typeface): string {
  return createRequire(import.meta.url).resolve(TYPEFACES[face]);
}
