/** Fills the placeholders "{1}" to "{4}" and "{W1}" to "{W3}" of a skill's description from its data row. */
import type { Row } from '#m/cfg/Config';

type DataRow = Row<'Cfg_SkillData_Data'>;
/** Up to three bonuses from bonds, extensions and saint levels. */
export type Additions = readonly (number | undefined)[] | null;

const SAINT_PLACES = ['{W1}', '{W2}', '{W3}'];
const SAINT_COLOUR = '#12a710';
const TEMP_DIVISOR = 5;

/** The fields after "from:to" of the last whole entry whose range holds the level. */
function entryAt(list: string, level: number, fieldCount: number): number[] | undefined {
  return list
    .split('|')
    .map((entry) => entry.split(':').slice(0, fieldCount))
    .filter((fields) => fields.length === fieldCount && fields.every(Boolean))
    .findLast(([from, to]) => Number.parseInt(from, 10) <= level && level <= Number.parseInt(to, 10))
    ?.slice(2)
    .map(Number);
}

export const valueAt = (list: string, level: number) => entryAt(list, level, 3)?.[0];

/** The value of `Param2`, which grows with the level. */
export function growingValue(row: DataRow, level: number, steps = level - 1): number | undefined {
  const entry = entryAt(row.Param2, level, 4);
  return entry && entry[0] + steps * entry[1];
}

/** A sum of decimal fractions must not show the noise of its last binary digit. */
const written = (value: number | string) => (typeof value === 'number' ? String(Number(value.toPrecision(15))) : value);

function fill(template: string, values: readonly (number | string)[]): string {
  return template.replace(/\{([1-4])\}/g, (place, number) => written(values[number - 1] ?? place));
}

function fillRanged(row: DataRow, template: string, level: number, first = 0, second = 0): string {
  return fill(template, [first, second, valueAt(row.Param3, level) ?? 0, valueAt(row.Param4, level) ?? 0]);
}

/** A bonus of 0 shows nothing. */
export function formatSaintDesc(text: string, placeholder: string, value: number): string {
  return text.replaceAll(placeholder, value ? `<color=${SAINT_COLOUR}>(+${written(value)})</c>` : '');
}

/** A template with "{W1}" shows the additions apart; any other has them added to its first two values. */
function withAdditions(template: string, additions: Additions, filled: (first: number, second: number) => string) {
  const bonuses = SAINT_PLACES.map((_, at) => Number(additions?.[at]) || 0);
  const isSaint = template.includes(SAINT_PLACES[0]) && bonuses.some(Boolean);
  const text = isSaint ? filled(0, 0) : filled(bonuses[0], bonuses[1]);
  return SAINT_PLACES.reduce((result, place, at) => formatSaintDesc(result, place, isSaint ? bonuses[at] : 0), text);
}

/** For a row with ranged parameters. */
export function skDeP(
  row: DataRow | null | undefined,
  template: string,
  level: number,
  additions: Additions = [],
): string {
  if (!row) return template;
  const raised = (value: number | undefined, bonus: number) => (value === undefined ? 0 : value + bonus);
  return withAdditions(template, additions, (first, second) =>
    fillRanged(
      row,
      template,
      level,
      raised(valueAt(row.Param1, level), first),
      raised(growingValue(row, level), second),
    ),
  );
}

/** For a row with fixed parameters. */
export function pSkDcP(
  row: DataRow | null | undefined,
  template: string,
  _level = 1,
  additions: Additions = [],
): string {
  if (!row) return template;
  const parameters = row.Cparam.split('|');
  return withAdditions(template, additions, (first, second) => {
    const values: (number | string)[] = [...parameters];
    values[0] = Number(Number(parameters[0]).toFixed(4)) + first;
    if (values.length > 1) values[1] = Number(parameters[1]) + second;
    return fill(template, values);
  });
}

/** The second value goes by `linkedLevel`, and the additions count even where no range holds the level. */
export function fillLinked(row: DataRow, template: string, level: number, linkedLevel: number, additions: Additions) {
  const first = (valueAt(row.Param1, level) ?? 0) + (additions?.[0] ?? 0);
  return fillRanged(row, template, level, first, (growingValue(row, linkedLevel) ?? 0) + (additions?.[1] ?? 0));
}

/** Ranged, with the first two values at a fifth. */
export function skDePTemp(row: DataRow | null | undefined, template: string, level: number): string {
  if (!row) return template;
  const [first, second] = [valueAt(row.Param1, level), growingValue(row, level)].map(
    (value = 0) => value / TEMP_DIVISOR,
  );
  return fillRanged(row, template, level, first, second);
}
