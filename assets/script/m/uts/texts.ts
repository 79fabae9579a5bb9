export function replaceAll(text: string, find: string, replacement: string | number): string {
  return text.split(find).join(String(replacement));
}

export function StringTrim(text: string): string {
  return text.trim();
}

/** Whether the character is a wide one: Chinese, or the punctuation that goes with it. */
export function isChin(character: string): boolean {
  return /[\p{Script=Han}\u3000-\u303f\uff00-\uffef]/u.test(character);
}

function widthOf(character: string): number {
  return isChin(character) ? 2 : 1;
}

/** Cuts a text that is wider than the limit and ends it with "…". A Chinese character is 2 wide. */
export function strClp(text: string, limit: number): string {
  let kept = '';
  let width = 0;
  for (const character of text) {
    width += widthOf(character);
    if (width > limit) return `${kept}…`;
    kept += character;
  }
  return text;
}

/** Breaks a text into lines of about that width. */
export function strChg(text: string, width = 16): string {
  let broken = '';
  let line = 0;
  for (const character of text) {
    if (line >= width) {
      broken += '\n';
      line = 0;
    }
    broken += character;
    line += widthOf(character);
  }
  return broken;
}

/** The server prefix that stands before the names of players, sects and families. */
export function WorldStrFormat(worldName: string | undefined, merged: number | boolean = 0, mergedName = ''): string {
  const name = merged ? mergedName : worldName;
  return name ? `${name}.` : '';
}

/** Spreads a number out so that the chat's word filter leaves it alone in a share link. */
export function avoidMaskWord(value: number | string): string {
  return [...String(value)].map((character) => `${character}|`).join('');
}

export function recoverMaskWord(text: string): number {
  return Number(text.replaceAll('|', ''));
}

/** Those of two description texts that are not empty, one to a line. */
export function stringMixOutput(first?: string, second?: string): string {
  return [first, second].filter(Boolean).join('\n');
}

export function stringOutput(text: string | number, color: string): string {
  return `<color=${color}>${text}</c>`;
}
