import { S_Cfg_Attribute } from '#m/cfg/attrRows';
import { rowsOf } from '#m/cfg/Config';
import { NUMBER_ATTRS } from '#m/mgr/roleAttrs';
import { WHOLE } from '#m/uts/numbers';
import { attrKey, attrTypeOf } from '#s/com/attr/attrKinds';
import { feature, type Player, slice } from '#sandbox/feature';
import { tables } from '#sandbox/services/tables';
import { attrs, setAttrs } from './role';

/** Amounts by attribute type, as the attribute tables have them. A stated `FightValue` takes the place of their worth. */
export type AttrSet = { [amount: `Attr_${number}`]: number | undefined; FightValue?: number };

/** What a line adds: a set, the id of one in `Cfg_Attribute`, or a list of these. */
export type Share = AttrSet | number | undefined | readonly Share[];

export type AttrSum = AttrSet & { FightValue: number };

/** Up to here the key of a role attribute is a type of fight attribute. */
const LAST_TYPE = 999;
const SHOWN = [
  ...Object.entries(NUMBER_ATTRS).flatMap(([name, type]) => (type <= LAST_TYPE ? [[name, attrKey(type)]] : [])),
  ['FightValue', 'FightValue'],
] as [name: keyof typeof NUMBER_ATTRS, key: keyof AttrSum][];

/** A role with nothing yet. */
const BARE: AttrSum = { Attr_1: 1000, Attr_2: 100, Attr_3: 50, FightValue: 1200 };

const applied = slice(() => ({ sum: BARE }));

const worthOf = (key: string, amount: number) =>
  amount * (tables.Cfg_Attr_Relation_Data[attrTypeOf(key)]?.FightValue ?? 0);

/** `stated` is the worth that the set itself names. */
type Amounts = { amounts: [`Attr_${number}`, number][]; stated: number };

function read(set: AttrSet): Amounts {
  const amounts: Amounts['amounts'] = [];
  for (const key of Object.keys(set) as `Attr_${number}`[]) {
    const amount = set[key];
    if (amount && key.startsWith('Attr_')) amounts.push([key, amount]);
  }
  // A row works out what it does not state.
  return { amounts, stated: (set instanceof S_Cfg_Attribute ? set.CfgFV : set.FightValue) ?? 0 };
}

/** Every request sums up hundreds of rows, and rows never change. */
const readRows = new WeakMap<AttrSet, Amounts>();

function readRow(id: number): Amounts | undefined {
  const row = tables.Cfg_Attribute_Data[id];
  if (row && !readRows.has(row)) readRows.set(row, read(row));
  return row && readRows.get(row);
}

function addTo(sum: AttrSum, share: Share, times: number): void {
  if (Array.isArray(share)) {
    for (const part of share) addTo(sum, part, times);
    return;
  }
  const set = typeof share === 'number' ? readRow(share) : share && read(share as AttrSet);
  if (!set) return;
  let worth = 0;
  for (const [key, amount] of set.amounts) {
    // Whole points, as the client shows them: the value on a page must be the one that counts.
    const points = Math.floor(amount * times);
    sum[key] = (sum[key] ?? 0) + points;
    worth += worthOf(key, points);
  }
  sum.FightValue += Math.floor(set.stated ? set.stated * times : worth);
}

/** The amounts and the fight value of a share, `times` over. */
export function sumOf(share: Share, times = 1): AttrSum {
  const sum: AttrSum = { FightValue: 0 };
  addTo(sum, share, times);
  return sum;
}

/** The sum of all lines, with the percent attributes applied to the amounts that they raise. */
function total(player: Player): AttrSum {
  const sum = sumOf([BARE, player.world.features.map(({ strength }) => strength?.(player))]);
  for (const { Id, ItemPrecentAttr } of rowsOf(tables.Cfg_Attr_Relation_Data)) {
    const key = attrKey(Id) as `Attr_${number}`;
    const gain = Math.floor(((sum[key] ?? 0) * (sum[`Attr_${ItemPrecentAttr}`] ?? 0)) / WHOLE);
    if (!gain) continue;
    sum[key] = (sum[key] ?? 0) + gain;
    sum.FightValue += Math.floor(worthOf(key, gain));
  }
  return sum;
}

/** Runs by itself after every request. Call it where the new values must go out before a reply, or after a timer. */
export function refreshStrength(player: Player): void {
  const before = applied(player).sum;
  const sum = total(player);
  applied(player).sum = sum;
  // By difference, so that what a game master has set by hand stays.
  const changes = SHOWN.flatMap(([name, key]) => {
    const gain = Math.round(sum[key] ?? 0) - Math.round(before[key] ?? 0);
    return gain ? [[name, attrs(player)[name] + gain]] : [];
  });
  if (changes.length) setAttrs(player, Object.fromEntries(changes));
}

/** The role's fight value with all that has changed since the last request. The player has not heard of it. */
export function fightValueNow(player: Player): number {
  const [now, told] = [total(player), applied(player).sum].map(({ FightValue }) => Math.round(FightValue));
  return attrs(player).FightValue + now - told;
}

/** Every attribute of the role, as of now. */
export function strengthOf(player: Player): AttrSum {
  refreshStrength(player);
  const { Hp, Atk, Def, FightValue } = attrs(player);
  return { ...applied(player).sum, Attr_1: Hp, Attr_2: Atk, Attr_3: Def, FightValue };
}

/** The one sum of the role's attributes. Each feature states its share as `strength`. */
export default feature({
  step: 'sum',
  afterChange: refreshStrength,
});
