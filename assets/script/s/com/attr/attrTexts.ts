/*
 * Turns attribute sets into text, coloured or plain. `coloured` wraps a rule for one entry into a
 * function that takes the set, a multiplier, the colours, the sign and the line length, so the
 * `GetColorStr` variants differ only in that rule. The two plain functions divide a set between
 * them by `isPer`. A missing set gives an empty text.
 */
import { Config } from '#m/cfg/Config';
import { decimalAdjustSub, decimals } from '#m/uts/numbers';
import { StringFormat } from '#m/uts/placeholders';
import type { Attr, Attribute } from './Attribute';
import { inUnits } from './attrKinds';

type Lines = Pick<Attribute, 'attrs'> | null | undefined;

/** The two ways to write one entry in colours. */
interface Pen {
  sign: string;
  pair(name: string, value: string): string;
  template(name: string, value: string | number): string;
}

function joined(texts: string[], separator: string, perLine: number): string {
  // With `perLine` 2 a line break replaces the separator before the third and the fifth text; with
  // 0 there are no breaks.
  const after = (count: number) => (perLine > 0 && count % perLine === 0 ? '\n' : separator);
  return texts.map((text, index) => (index > 0 ? after(index) + text : text)).join('');
}

function coloured(write: (entry: Attr, value: number, pen: Pen) => string) {
  return (
    set: Lines,
    times = 1,
    separator = '',
    nameColor = '#f7f6de',
    valueColor = '#2caeea',
    sign = '+',
    perLine = 0,
  ) => {
    const pen: Pen = {
      sign,
      pair: (name, value) => `<color=${nameColor}>${name}</c><color=${valueColor}>${value}</c>`,
      // The inserted value closes the name's colour and opens its own, which the last tag closes.
      // Text behind the placeholder therefore has the value's colour too.
      template: (name, value) => `<color=${nameColor}>${StringFormat(name, `</c><color=${valueColor}>${value}`)}</c>`,
    };
    // Multiplied before the rule rounds: 1.5 taken twice is 3, where rounding down first would
    // give 2.
    const texts = (set?.attrs ?? []).map((entry) => write(entry, entry.value * times, pen));
    return joined(texts, separator, perLine);
  };
}

/** Whole numbers. A colon as the sign goes with the name. */
export const GetColorStr = coloured(({ name, isPer }, value, { sign, pair, template }) => {
  const whole = Math.floor(value);
  if (isPer) return template(name, whole);
  return sign === ':' ? pair(`${name}:`, `${whole}`) : pair(name, sign + whole);
});

/** Nothing is rounded. */
export const GetColorStr1 = coloured(({ name, isPer }, value, { sign, pair, template }) =>
  isPer ? template(name, value) : pair(name, sign + value),
);

/** Bonus lines as percentages with two decimals. */
export const GetColorStr2 = coloured(({ name, isPer, ext }, value, { sign, pair, template }) =>
  isPer ? template(name, `${value.toFixed(2)}%${ext ? `(${ext})` : ''}`) : pair(name, sign + Math.floor(value)),
);

/** The relation table says what is a percentage. */
export const GetColorStr3 = coloured(({ name, attrType }, value, { sign, pair }) => {
  // Rounded down before the division, so 1250.8 becomes 1250 and then 12.5%.
  const whole = Math.floor(value);
  const isPercent = Config.I.Cfg_Attr_Relation_Data[attrType]?.PercentType;
  return pair(name, sign + (isPercent ? `${decimalAdjustSub(whole / 100, 4)}%` : whole));
});

/** The ordinary lines as plain text. */
export function GetStr(set: Lines, times = 1, separator = '', sign = '+', perLine = 0): string {
  const lines = (set?.attrs ?? []).filter(({ isPer }) => !isPer);
  // The key decides the unit here, not the relation table: 1250 reads as 12.5% for `Attr_4` but as
  // 1250 for `Attr_1`.
  const texts = lines.map(({ key, name, value }) => name + sign + inUnits(key, Math.floor(value * times)));
  return joined(texts, separator, perLine);
}

/** The bonus lines, which `GetStr` leaves out. */
export function GetSpecialStr(set: Lines, times = 1, separator = ''): string {
  const lines = (set?.attrs ?? []).filter(({ isPer }) => isPer);
  return lines.map(({ name, value }) => StringFormat(name, decimals(value * times, 2))).join(separator);
}
