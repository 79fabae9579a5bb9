import { type Keyed, type RawRow, typedLike } from '#m/cfg/table';

/** The fight value of one point of an attribute, by attribute key ("Attr_1"). */
export type FightWeights = Keyed<number>;

/** The amounts alone, and the extra attributes as entries of type and value. */
interface AttrAmounts {
  ExtraAttr: string;
  [amount: `Attr_${number}`]: number | undefined;
}

/** A set of attributes. Its amounts stand in fields named "Attr_" and the attribute's type number. */
export class S_Attr_Beast {
  [amount: `Attr_${number}`]: number | undefined;
  Id = 0;
  /** The fight value that the table states; 0 leaves it to be worked out. */
  CfgFV = 0;
  #raw: RawRow = {};
  #attrs: AttrAmounts | undefined;
  #weights: FightWeights = {};

  init(raw: RawRow, weights: FightWeights = {}): this {
    const own = this as RawRow;
    for (const name in raw)
      if (name !== 'FightValue' && name !== 'ExtraAttr') own[name] = typedLike(own[name], raw[name]);
    this.CfgFV = Number(raw.FightValue) || 0;
    this.#raw = raw;
    this.#weights = weights;
    return this;
  }

  /** Made on the first read: there are thousands of sets, and a login needs all at once and few of them. */
  get Attrs(): AttrAmounts {
    if (!this.#attrs) {
      this.#attrs = { ExtraAttr: String(this.#raw.ExtraAttr ?? '') };
      for (const name in this.#raw)
        if (name.startsWith('Attr_')) this.#attrs[name as `Attr_${number}`] = this.#raw[name] as number;
    }
    return this.#attrs;
  }

  getAtttr(name: 'FightValue' | `Attr_${number}`): number {
    if (name !== 'FightValue') return this[name] ?? 0;
    if (this.CfgFV) return this.CfgFV;
    let sum = 0;
    for (const [key, amount] of Object.entries(this.Attrs)) sum += (Number(amount) || 0) * (this.#weights[key] ?? 0);
    return Math.floor(sum);
  }

  get FightValue(): number {
    return this.getAtttr('FightValue');
  }

  /** Without effect, so that a raw row can be copied over a set. */
  set FightValue(_value: number) {}
}

/** The attribute set of an item, a level or a skin. */
export class S_Cfg_Attribute extends S_Attr_Beast {
  /** The function type whose attributes `GradeAdd` raises. */
  GradeType = 0;
  /** In hundredths of a percent. */
  GradeAdd = 0;
}

/** The attribute set of a monster at one level. */
export class S_Cfg_Attr_Monster extends S_Attr_Beast {
  Level = 0;
  Name = '';
}
