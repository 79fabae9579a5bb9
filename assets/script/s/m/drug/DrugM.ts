import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { type ItemCount, String2Item } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { held } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import { pillsOfSkins } from '#s/m/skin/skinRows';
import type { EatenDrug, PlayerGoldDrug } from '#types/proto';
import { GOD_KINDS, GOD_RATE_WHOLE, GodOp, pillLimit } from './ids';

export type PillRow = Row<'_Cfg_Drug'>;

/** What a god pill kind does next. `pill` is the one whose attributes it previews. */
export interface GodStep {
  op: GodOp;
  cost: ItemCount;
  pill: number;
}

const gradeRow = (kind: number, grade: number) => Config.I.Cfg_GoldDrug_Data[`${kind}_${grade}`];

/** The pills that the role has eaten: attribute pills up to a limit, god pills by kind and grade. */
export class DrugM extends ModBse {
  static get I(): DrugM {
    return single(DrugM);
  }

  eaten: readonly EatenDrug[] = [];
  gods: readonly PlayerGoldDrug[] = [];

  /** By level, then by type. */
  get pills(): PillRow[] {
    return rowsOf(Config.I._Cfg_Drug)
      .flatMap((levels) => rowsOf(levels))
      .sort((a, b) => a.Level - b.Level);
  }

  countOf({ Id }: PillRow): number {
    return this.eaten.find(({ ItemId }) => ItemId === Id)?.Count ?? 0;
  }

  limitOf(row: PillRow): number {
    return pillLimit(row, RoleM.I.getReborn(), pillsOfSkins());
  }

  isFull(row: PillRow): boolean {
    return this.countOf(row) >= this.limitOf(row);
  }

  canEat(row: PillRow): boolean {
    return !this.isFull(row) && held(row.Id) > 0;
  }

  /** What so many of one pill give. */
  attrsOf(itemId: number, count = 1): Attribute {
    return AttrModel.GetAttribute(Config.I.GetCfgItem(itemId)?.AttrId ?? 0).mul(count);
  }

  /** What all attribute pills give. */
  gDAtt(): Attribute {
    return this.pills.reduce((total, row) => total.add(this.attrsOf(row.Id, this.countOf(row))), new Attribute());
  }

  godRecord(Type: number): PlayerGoldDrug {
    return this.gods.find((record) => record.Type === Type) ?? { Type, Grade: 0, Exp: 0, Sum: 0 };
  }

  godRow(kind: number) {
    return gradeRow(kind, this.godRecord(kind).Grade);
  }

  godAttrs(kind: number) {
    const { Sum } = this.godRecord(kind);
    const { ItemId = 0, SpeAttrId = 0, SpeAttrRate = 0 } = this.godRow(kind) ?? {};
    const bonus = AttrModel.GetAttribute(SpeAttrId).mul((Sum * SpeAttrRate) / GOD_RATE_WHOLE);
    const base = this.attrsOf(ItemId, Sum);
    const raised: string | undefined = bonus.attrs[0]?.name;
    return { base, raised, percent: `${SpeAttrRate / 100}%`, fightValue: base.fightValue + bonus.fightValue };
  }

  /** None at the top. */
  godStep(kind: number): GodStep | undefined {
    const { Grade, Exp } = this.godRecord(kind);
    const row = gradeRow(kind, Grade);
    const next = gradeRow(kind, Grade + 1);
    if (row && Exp < row.MaxExp) return { op: GodOp.eat, cost: { id: row.ItemId, num: 1 }, pill: row.ItemId };
    return row && next && { op: GodOp.gradeUp, cost: String2Item(row.Cost), pill: next.ItemId };
  }

  canPay({ cost }: GodStep): boolean {
    return canPay(cost);
  }

  isGodReady(kind: number): boolean {
    const step = this.godStep(kind);
    return Boolean(step && this.godRow(kind)?.MaxExp && this.canPay(step));
  }

  /** The first ready kind from the selected one on, and round again; else the selected one. */
  kindToShow(selected: number): number {
    const ready = GOD_KINDS.filter((kind) => this.isGodReady(kind));
    return ready.find((kind) => kind >= selected) ?? ready[0] ?? selected;
  }
}
