/** How souls and their attributes are worded. */
import type { Label } from '#engine';
import { Config } from '#m/cfg/Config';
import { StringFormat } from '#m/uts/placeholders';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { Attr, Attribute } from '#s/com/attr/Attribute';

/**
 * `sign` plays no part for a percentage entry: its name is the template, and Number drops trailing
 * zeros, so 12.50 goes in as 12.5.
 */
export const lineOf = ({ isPer, name, value, showValue }: Attr, sign = '+') =>
  isPer ? StringFormat(name, Number(value.toFixed(2))) : name + sign + showValue;

/**
 * No set and a set without entries both give an empty string.
 */
export const linesOf = (set: Attribute | undefined, sign = '+') =>
  (set?.attrs ?? []).map((entry) => lineOf(entry, sign)).join('\n');

/** On paper, in the soul's colour. */
export function nameSoul(label: Label, soulId: number, suffix = ''): void {
  const { Name = '', Quality = 0 } = Config.I.GetCfgItem(soulId) ?? {};
  showDarkRainBow(Name + suffix, label, Quality);
}
