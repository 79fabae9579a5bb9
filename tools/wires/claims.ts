/** State that begins anew by itself. The seasons of the divine domain post what they owe: `seasonPrizes`. */
const RENEWED = /\b(?:daily|weekly|perRound|renewed)\(/g;
const CLAIMED = /\b(claimed|taken|received|(?:is|has)(?:Claimed|Taken|Received|Gift))\s*:/i;
/** A handful of silver from each friend is a greeting, and their page asks for it every day. */
const EXCEPT = ['sandbox/features/chat/friends.ts'];

/** From an opening bracket to the one that closes it. */
function bracketAt(text: string, start: number): string {
  let depth = 0;
  for (let at = start; at < text.length; at++) {
    if (text[at] === '(') depth++;
    if (text[at] === ')' && --depth === 0) return text.slice(start, at + 1);
  }
  return text.slice(start);
}

/** A feature that keeps by itself what was claimed in a day or a round loses what was not. */
export function checkClaims(sources: Record<string, string>): string[] {
  return Object.entries(sources).flatMap(([file, text]) => {
    if (!file.startsWith('sandbox/') || EXCEPT.includes(file)) return [];
    const states = [...text.matchAll(RENEWED)].map(({ index, 0: call }) => bracketAt(text, index + call.length - 1));
    const found = states.flatMap((state) => CLAIMED.exec(state)?.[1] ?? []);
    return found.map(
      (word) => `${file}: "${word}" is forgotten when its period ends; declare the prizes with \`prizes\``,
    );
  });
}
