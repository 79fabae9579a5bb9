const NUMERALS = '零一二三四五六七八九';
const PLACES = ['', '十', '百', '千', '万'];
const LARGE_UNITS = [
  { from: 1e12, size: 1e12, word: '万亿' },
  { from: 1e8, size: 1e8, word: '亿' },
  { from: 1e5, size: 1e4, word: '万' },
];
const ALPHABET = '0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';

/** Up to five digits in full, beyond that "12.3万" or "4.56亿". Never rounded up: a player must not seem to own more. */
export function ConvertNum(value: number | string, round: (scaled: number) => number = Math.trunc): string {
  const number = Number(value) || 0;
  const unit = LARGE_UNITS.find(({ from }) => Math.abs(number) >= from);
  if (!unit) return String(number);
  const scaled = Math.abs(number) / unit.size;
  return shifted(number / unit.size, scaled < 10 ? 2 : scaled < 1000 ? 1 : 0, round) + unit.word;
}

/** The same for what is needed or paid, never rounded down: it must not seem to cost less. */
export const convertNeed = (need: number | string): string => ConvertNum(need, Math.ceil);

/** The Chinese numeral of a whole number of up to five digits; longer ones stay digits. */
export function num2Word(value: number): string {
  const digits = String(value);
  if (!/^\d{1,5}$/.test(digits)) return digits;
  if (digits.length === 1) return NUMERALS[value];
  return [...digits]
    .map((digit, index) => NUMERALS[Number(digit)] + (digit === '0' ? '' : PLACES[digits.length - 1 - index]))
    .join('')
    .replace(/零+/g, '零')
    .replace(/零$/, '')
    .replace(/^一十/, '十');
}

export const num3char = num2Word;

function shifted(value: number, digits: number, round: (scaled: number) => number): number {
  const scale = 10 ** digits;
  // The precision step removes binary noise, such as 1.15 x 100 giving 114.99999999999999.
  return round(Number((value * scale).toPrecision(15))) / scale;
}

/** Rounded to at most that many decimals. */
export function decimals(value: number, digits: number): number {
  return shifted(value, digits, Math.round);
}

export const decimalAdjust = decimals;

/** Cut to at most that many decimals. */
export function decimalAdjustSub(value: number, digits: number): number {
  return shifted(value, digits, Math.trunc);
}

export const float32 = Math.fround;

/** A whole number from `min` to `max`, both included. */
export function randomNum(min: number, max: number): number {
  return min + Math.floor(Math.random() * (max - min + 1));
}

export function randomByWeight(weights: readonly number[]): number | undefined {
  let position = Math.random() * weights.reduce((sum, weight) => sum + weight, 0);
  for (const [index, weight] of weights.entries()) {
    position -= weight;
    if (position < 0) return index;
  }
  return undefined;
}

/** Letters and digits, not fit for secrets. */
export function RandomWord(length: number): string {
  return Array.from({ length }, () => ALPHABET[Math.round(Math.random() * (ALPHABET.length - 1))]).join('');
}

/** What tables and the server count shares, chances and bonuses in: ten-thousandths. */
export const WHOLE = 10_000;

/** The last level of the VIP tier. The levels above it are shown as SVIP 1, 2 ... */
export const LAST_PLAIN_VIP = 10;
