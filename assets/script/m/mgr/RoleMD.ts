import { NUMBER_ATTRS, TEXT_ATTRS } from '#m/mgr/roleAttrs';
import type { IntAttr, StrAttr } from '#types/proto';

type NumberFields = { -readonly [Name in keyof typeof NUMBER_ATTRS]: number };
type TextFields = { -readonly [Name in keyof typeof TEXT_ATTRS]: string };

/** `OpenFunc` is absent until the server sends it: no list at all opens every function, an empty one opens none. */
export type RoleAttrs = NumberFields & Omit<TextFields, 'OpenFunc'> & { OpenFunc?: string };
export type AttrName = keyof RoleAttrs;

/** Attributes as they travel in messages. */
export interface AttrLists {
  UserId?: number;
  A?: readonly Partial<IntAttr>[];
  B?: readonly Partial<StrAttr>[];
}

type KeyTable = Readonly<Record<AttrName, number>> & Readonly<Record<number, AttrName | undefined>>;

const keys = { ...NUMBER_ATTRS, ...TEXT_ATTRS };

/** Music and effects play until a switch word says otherwise. */
const SOUND_BITS = 0b11;
const BLANK = Object.fromEntries([
  ...Object.keys(NUMBER_ATTRS).map((name) => [name, 0]),
  ...Object.keys(TEXT_ATTRS).map((name) => [name, name === 'OpenFunc' ? undefined : '']),
  ['ClientSwitch', SOUND_BITS],
]);

/** A role's attributes, one field each. Those that the server has not sent are 0 or empty, but for the switch word. */
export class RoleMD extends (Object as unknown as new () => RoleAttrs) {
  /** Name by key, and key by name. */
  static readonly AttrType = {
    ...keys,
    ...Object.fromEntries(Object.entries(keys).map(([name, key]) => [key, name])),
  } as KeyTable;

  constructor(fields?: Partial<RoleAttrs>) {
    super();
    Object.assign(this, BLANK, fields);
  }
}

/** Some attributes of players may come under a second key. Only whoever reads a player's lists knows these. */
const SECOND_KEYS: Readonly<Record<number, AttrName | undefined>> = {
  100: 'UserId',
  113: 'Nick',
  114: 'Sex',
  116: 'MapId',
  117: 'MapX',
  118: 'MapY',
  203: 'ShowAreaId',
  290: 'LoginMergeAreaId',
  292: 'WorldName',
  293: 'MergeWorldName',
  294: 'AreaName',
  641: 'Show_Head',
  642: 'Show_HeadFrame',
  9999: 'FightValue',
  11121: 'SectName',
  13801: 'Shenyu_FBSkikId',
};

/** The attributes of both lists by name, A first. Entries without a value or with an unknown key are left out. */
export function readAttrLists({ A = [], B = [] }: AttrLists): Partial<RoleAttrs> {
  const entries = [...A, ...B];
  return { ...read(entries, SECOND_KEYS), ...read(entries, RoleMD.AttrType) };
}

function read(
  entries: readonly { k?: number; v?: number | string }[],
  names: Readonly<Record<number, AttrName | undefined>>,
): Partial<RoleAttrs> {
  const fields: Record<string, number | string> = {};
  for (const { k, v } of entries) {
    const name = names[Number(k)];
    if (name && v !== undefined && v !== null) fields[name] = name === 'Nick' ? oneLine(String(v)) : v;
  }
  // A server may write "no family" as 0.
  if (fields.FamilyId === '0') fields.FamilyId = '';
  return fields;
}

/** Line breaks and direction marks would reach beyond the name, into whatever shows it. */
const oneLine = (text: string) => text.replace(/[\p{Cc}\p{Zl}\p{Zp}\p{Bidi_Control}]/gu, '');

/** The other way round: for whoever makes up a player, or plays the server. */
export function toAttrLists(fields: Partial<RoleAttrs>): { A: IntAttr[]; B: StrAttr[] } {
  const lists = { A: [] as IntAttr[], B: [] as StrAttr[] };
  for (const [name, v] of Object.entries(fields)) {
    const k = RoleMD.AttrType[name as AttrName];
    if (typeof v === 'number') lists.A.push({ k, v });
    else if (typeof v === 'string') lists.B.push({ k, v });
  }
  return lists;
}
