import { Config, type Keyed, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { RoleMD } from '#m/mgr/RoleMD';
import { decimals } from '#m/uts/numbers';
import type { IntAttr } from '#types/proto';
import { AttrName, attrKey, attrTypeOf, inUnits } from './attrKinds';

export type AttrFields = Partial<Pick<Attr, 'key' | 'name' | 'value' | 'isPer' | 'ext'>>;

/** Its name, or for a percentage without one that of the attribute that it raises. Sets are joined by name, so none is empty. */
export function attrNameOf(key: string): string {
  const type = attrTypeOf(key);
  const name = AttrName[key];
  if (name || !type) return name ?? '';
  const raised = AttrName[attrKey(raisedBy(type)?.Attr ?? 0)];
  return raised ? `${raised}加成` : `属性${type}`;
}

function raisedBy(percentType: number) {
  return rowsOf(Config.I.Cfg_Attr_Relation_Data).find(({ ItemPrecentAttr }) => ItemPrecentAttr === percentType);
}

/** One line of an attribute set. */
export class Attr {
  /** Empty for a line of free text. */
  key: string;
  attrType: number;
  /** With `isPer` it is a template that holds "{0}" where the value goes. */
  name: string;
  value: number;
  isPer: boolean;
  countType = 1;
  /** A remark that is shown in brackets after a percentage. */
  ext?: string;

  constructor({ key = '', name = '', value = 0, isPer = false, ext }: AttrFields = {}) {
    this.key = key;
    this.attrType = attrTypeOf(key);
    this.name = name;
    this.value = value;
    this.isPer = isPer;
    this.ext = ext;
  }

  static of(key: string, value: number): Attr {
    return new Attr({ key, value, name: attrNameOf(key) });
  }

  get showValue(): string {
    return inUnits(this.key, this.value);
  }
}

/** An attribute without its name. */
export class AttrNum {
  key = '';
  attrType = 1;
  value = 0;

  getAttr(): Attr {
    return new Attr({ key: this.key, value: this.value, name: AttrName[attrKey(this.attrType)] });
  }
}

export function calcFightValue(amounts: readonly IntAttr[]): number {
  const weights = Config.I.Cfg_Attr_Relation_Data;
  return Math.floor(amounts.reduce((sum, { k, v }) => sum + v * (weights[k]?.FightValue ?? 0), 0));
}

/** A set of attributes with its fight value. */
export class Attribute {
  id = 0;
  fightValue = 0;
  attrs: Attr[] = [];
  /** A percentage on the owner's base attributes. */
  gradeAdd = 0;

  constructor(fields: Partial<Pick<Attribute, 'id' | 'fightValue' | 'attrs' | 'gradeAdd'>> = {}) {
    this.id = fields.id ?? 0;
    this.fightValue = fields.fightValue ?? 0;
    this.attrs = fields.attrs ?? [];
    this.gradeAdd = fields.gradeAdd ?? 0;
  }

  static Zero(): Attribute {
    return new Attribute({ attrs: [1, 2, 3].map((type) => Attr.of(attrKey(type), 0)) });
  }

  /** A new set that holds both. */
  static add1(a?: Attribute | null, b?: Attribute | null): Attribute {
    return new Attribute({ fightValue: a?.fightValue, attrs: a?.attrs.map((entry) => new Attr(entry)) }).add(b);
  }

  static Sum(sets: readonly (Attribute | null | undefined)[]): Attribute {
    return sets.reduce<Attribute>((total, set) => Attribute.add1(set, total), new Attribute());
  }

  /** Whether the type raises another attribute by a percentage. */
  static checkIsPercent(type: number): boolean {
    return type > 50 && type < 100;
  }

  /** The fight value that such a percentage brings the own role, whose attributes already hold it. */
  static gPercentFv(type: number, percent: number): number {
    const row = raisedBy(type);
    const raised = row && RoleMD.AttrType[row.Attr];
    if (!row || !raised) return 0;
    const rate = percent / 100;
    return Math.round(Math.round(Number(RoleM.I.d[raised]) / (1 + rate)) * rate * row.FightValue);
  }

  add(other: Attribute | null | undefined, byKey = false): this {
    return this.merge(other, 1, byKey ? 'key' : 'name');
  }

  diff(other: Attribute | null | undefined): this {
    return this.merge(other, -1, 'name');
  }

  copy(other: Attribute): this {
    this.fightValue = other.fightValue;
    this.attrs.push(...other.attrs.map(({ name, key, value }) => new Attr({ name, key, value })));
    return this;
  }

  mul(factor: number): this {
    return this.mulSp(factor, {});
  }

  /** Types with a factor of their own take that one. */
  mulSp(factor: number, factorByType: Keyed<number>): this {
    return this.scale(factor, ({ value, isPer, attrType }) => {
      const product = value * (factorByType[attrType] || factor);
      return isPer ? decimals(Math.fround(product), 2) : Math.floor(product);
    });
  }

  /** Rounds as the server does, in single precision. */
  mul_ls(factor: number): this {
    return this.scale(factor, ({ value, isPer }) =>
      isPer ? Math.floor(value * Math.fround(1000 * factor)) / 1000 : Math.floor(Math.fround(value * factor)),
    );
  }

  private scale(factor: number, scaled: (entry: Attr) => number): this {
    for (const entry of this.attrs) entry.value = scaled(entry);
    this.gradeAdd = decimals((this.gradeAdd * factor) / 100, 2);
    this.fightValue = calcFightValue(this.attrs.map(({ attrType, value }) => ({ k: attrType, v: value })));
    return this;
  }

  private merge(other: Attribute | null | undefined, sign: number, by: 'key' | 'name'): this {
    if (!other) return this;
    this.fightValue += sign * other.fightValue;
    for (const entry of [...other.attrs]) {
      const value = sign * entry.value;
      const matches = this.attrs.filter((own) => own[by] === entry[by]);
      for (const own of matches) own.value += value;
      if (matches.length === 0) this.attrs.push(new Attr({ ...entry, value }));
    }
    return this;
  }
}

/** The fight value of several sets. */
export const powerOf = (sets: readonly ({ fightValue: number } | null | undefined)[]) =>
  sets.reduce((sum, set) => sum + (set?.fightValue ?? 0), 0);
