import { Config, type Keyed, type Row, rowsOf } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { checkAttrsChange } from '#m/uts/records';
import { single } from '#m/uts/single';
import { TaskQueue } from '#m/uts/TaskQueue';
import { canPay } from '#s/m/bag/costs';
import { DragonM } from '#s/m/dragon/DragonM';
import { GradeM } from '#s/m/grade/GradeM';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { BeastM } from '#s/m/role/beast/BeastM';
import { BagM } from './BagM';
import { BagFn, StickType } from './ids';
import type { ItemRow } from './itemKinds';

type Recipe = Row<'Cfg_Stick_Data'>;

/** An entry of the combine tree. The `Type` of an item's entry is its item id. */
export interface StickNode {
  Type: number;
  Title: string;
  /** The parent's type. */
  P: number;
  ItemId: number;
  hadChild: boolean;
  /** The function that opens it. */
  GN: number;
}

/** A category, an entry of its second level, and an item. */
export interface StickChoice {
  b: number;
  b1: number;
  s: number;
}

export enum StickScope {
  tree,
  category,
  entry,
}

const GATE_ATTRS = ['Level', 'HistoryTaskId', 'CurrStage', 'VipLevel', 'MonthCard', 'LifeCard', 'Recharge'];
const LEAST_ZORVAN_STAR = 8;
/** The distance between the badges of two categories, and of two entries of the second level. */
const PER_CATEGORY = 10_000;
const PER_ENTRY = 100;
const BADGES_AFTER_MS = 200;

const recipes = () => rowsOf(Config.I.Cfg_Stick_Data);
const isOpen = (gate = 0) => gate <= 0 || OpenLmtM.isOpen(gate);
const byType = (a: StickNode, b: StickNode) => a.Type - b.Type;
const isAboveRebirth = ({ Type, Type2, Level }: Recipe) =>
  Type === StickType.byRebirth && Type2 !== StickType.godRunes && RoleM.I.getReborn() < Level;

function itemNode({ ItemId, Desc }: Recipe, P: number, GN = 0): StickNode {
  return { Type: ItemId, Title: Desc, P, ItemId, hadChild: false, GN };
}

/** Combining: the tree of recipes, what can be made now, and the badges that say so. */
export class StickM extends ModBse {
  static get I(): StickM {
    return single(StickM);
  }

  private _redIdOneMap: Keyed<number> = {};
  private _redIdTwoMap: Keyed<number> = {};
  private _redIdMap: Keyed<number> = {};
  private badgeTask: number | null = null;

  get stickTypeCfg() {
    return Config.I.Cfg_StickType;
  }

  override init(): void {
    this.addEach([EId.On_Bag_Item_Change, EId.On_Beast, EId.On_BeastList], this.setPageRed);
    this.addE(EId.On_RoleAttr_Change, (changed) => checkAttrsChange(changed, GATE_ATTRS) && this.setPageRed());
  }

  override onDrop(): void {
    TaskQueue.I.removeTask(this.badgeTask);
  }

  gItmC(itemId: number): Recipe | undefined {
    return Config.I.Cfg_Stick_Data[itemId];
  }

  getLvA(checkReborn = true, all = false): StickNode[] {
    const listed = recipes().filter((row) => !(checkReborn && isAboveRebirth(row)) && isOpen(this.gateOf(row.Type2)));
    return this.groups(listed.map(({ Type }) => Type))
      .filter(({ Type, GN }) => (all || isOpen(GN)) && (Type !== StickType.dragon || this.dragonStar() > 0))
      .map((category) => ({ ...category, P: 0 }));
  }

  /** The category's own items, then its sub-groups. */
  getLvB(type: number, all = false): StickNode[] {
    const rows = recipes().filter((row) => row.Type === type && (all || !isAboveRebirth(row)));
    const items = rows.filter(({ Type2 }) => !Type2).map((row) => itemNode(row, type, this.gateOf(type)));
    return [
      ...items.sort(byType),
      ...this.groups(rows.map(({ Type2 }) => Type2)).filter(({ GN }) => all || isOpen(GN)),
    ];
  }

  getLvC(subType: number, all = false): StickNode[] {
    const isListed = ({ Type, Level }: Recipe) => {
      if (Type === StickType.dragon) return this.dragonStar() > 0 && Level - this.dragonStar() <= 1;
      return Type !== StickType.byGate || all || this.isCanHc(this.gateOf(subType), Level, subType);
    };
    const rows = recipes().filter((row) => subType > 0 && row.Type2 === subType && isListed(row));
    return rows.map((row) => itemNode(row, subType)).sort(byType);
  }

  canStk(row: Recipe | undefined): boolean {
    if (!row || isAboveRebirth(row) || !this.stickTypeCfg[row.Type]) return false;
    const isMadeElsewhere = row.Type2 === StickType.godRunes || row.Type2 === StickType.zorvan;
    if (row.Type === StickType.byRebirth && isMadeElsewhere) return false;
    if (BeastM.I.itemUseless(row.ItemId) || !this.isCanHc(this.gateOf(row.Type2), row.Level)) return false;
    return row.NeedItem.includes(':') && canPay(row.NeedItem);
  }

  /** The first item that can be made in a category, or in its entry `lev`; else the first there is. */
  gMrBtC(type: number, lev = 0, fallback = true): { a: number; b: number } | undefined {
    const inGroup = this.getLvC(lev).map(({ ItemId }) => ({ b: type, b1: lev, s: ItemId }));
    const choices = inGroup.length > 0 ? inGroup : this.choicesOf(type).filter(({ b1, s }) => lev <= 0 || b1 === s);
    const choice = choices.find(({ s }) => this.canStk(this.gItmC(s))) ?? (fallback ? choices[0] : undefined);
    return choice ? { a: choice.b1, b: choice.s } : fallback ? { a: 0, b: 0 } : undefined;
  }

  gBtC(type: number): StickChoice | undefined {
    const found = this.gMrBtC(type, 0, false);
    return found && { b: type, b1: found.a, s: found.b };
  }

  /** What to preselect. Mode 0 looks through the whole tree first. */
  gBestC(type: number, lev = 0, item = 0, mode = 0): StickChoice {
    const anywhere = mode === 0 ? this.getLvA().flatMap(({ Type }) => this.gBtC(Type) ?? [])[0] : undefined;
    if (anywhere) return anywhere;
    if (mode === 0 && lev > 0 && item > 0) return { b: type, b1: lev, s: item };
    const { a = 0, b = 0 } = this.gMrBtC(type, lev) ?? {};
    return { b: type, b1: a, s: b };
  }

  gBestCb(type: number, lev: number, _item: number, scope: StickScope): boolean {
    if (scope === StickScope.tree) return this.getLvA().some(({ Type }) => this.gBtC(Type));
    return this.gMrBtC(type, scope === StickScope.entry ? lev : 0, false) !== undefined;
  }

  /** Where a link leads that names a sub-group or an item. */
  gtLink(type: number): { l1: number; l2: number; l3: number } | undefined {
    const recipe = this.gItmC(type);
    if (recipe) return { l1: recipe.Type, l2: recipe.Type2 || type, l3: type };
    const category = this.stickTypeCfg[type]?.P;
    return category ? { l1: category, l2: type, l3: this.gBestC(category, type, 0, 1).s } : undefined;
  }

  /** Where a link leads that names a category. */
  gLinkByType(type: number): { l1: number; l2: number; l3: number } | undefined {
    const { b1, s } = this.gBestC(type, 0, 0, 1);
    return s ? { l1: type, l2: b1, l3: s } : undefined;
  }

  /** The spirit companion's pieces of many stars: those in the bag, then the worn ones. */
  gZvEqlLimitLi(): ItemRow[] {
    const { un, on } = BagM.I.equipedZorvan;
    const pieces = [...Object.values(un), ...Object.values(on)];
    return pieces
      .filter(({ itemData }) => BagM.I.rules.gStar(itemData) >= LEAST_ZORVAN_STAR)
      .map(({ cfg_Item }) => cfg_Item);
  }

  /** The sub-group has an item for each companion, shown once that companion has such a piece. */
  gZvEqlItemState(position: number, pieces: readonly ItemRow[]): boolean {
    return pieces.some(({ ObjId }) => ObjId === position);
  }

  getOneRedId(type: number): number {
    return this._redIdOneMap[type] ?? 0;
  }

  /** `key` is the category, "_" and the entry. */
  getTwoRedId(key: string): number {
    return this._redIdTwoMap[key] ?? 0;
  }

  getRedId(itemId: number): number {
    return this._redIdMap[itemId] ?? 0;
  }

  /** Soon, and once for all that changes until then: there are hundreds of recipes, and every gain changes the bag. */
  setPageRed(): void {
    if (!BagM.I.bagData) return;
    this.badgeTask ??= TaskQueue.I.addTaskMs(() => {
      this.badgeTask = null;
      this.setAllBtnRed();
    }, BADGES_AFTER_MS);
  }

  /** Badges are numbered by place, and places shift as gates open: so all are made anew. */
  setAllBtnRed(): void {
    const tree = RDM.I;
    for (const id of [this._redIdMap, this._redIdTwoMap, this._redIdOneMap].flatMap(rowsOf)) tree.remMap(id);
    [this._redIdOneMap, this._redIdTwoMap, this._redIdMap] = [{}, {}, {}];
    const isOn = OpenLmtM.isOpen(BagFn.combine);
    const add = (id: number, parent: number) => {
      tree.addMap(id, null, parent);
      return id;
    };
    const addItem = (itemId: number, id: number, parent: number) => {
      const recipe = this.gItmC(itemId);
      if (recipe?.RedPoint) return;
      this._redIdMap[itemId] = add(id, parent);
      if (isOn && this.canStk(recipe)) tree.ChgSta(id, true);
    };
    for (const [i, { Type: type }] of this.getLvA().entries()) {
      const category = add(RId.Stick_Tab + PER_CATEGORY * (i + 1), RId.Stick_Tab);
      this._redIdOneMap[type] = category;
      for (const [t, entry] of this.getLvB(type).entries()) {
        const id = category + PER_ENTRY * (t + 1);
        if (!entry.hadChild) {
          addItem(entry.ItemId, id, category);
          continue;
        }
        this._redIdTwoMap[`${type}_${entry.Type}`] = add(id, category);
        for (const [k, { ItemId }] of this.getLvC(entry.Type).entries()) addItem(ItemId, id + k + 1, id);
      }
    }
    E.I.onE(EId.On_RedDot_State_Change);
  }

  getStickRedByType(type: number): boolean {
    return this.makeable(type).some(({ s }) => !this.gItmC(s)?.RedPoint);
  }

  /** The first item that can be made; else the first of the last sub-group. */
  getCanStickInfoByType(type: number): { t1: number; t2: number; t3: number } {
    const lastGroup = this.getLvB(type).findLast(({ hadChild }) => hadChild)?.Type ?? 0;
    const itemId = this.makeable(type)[0]?.s ?? this.getLvC(lastGroup)[0]?.ItemId;
    const { Type = 0, Type2 = 0, ItemId = 0 } = this.gItmC(itemId) ?? {};
    return { t1: Type, t2: Type2, t3: ItemId };
  }

  private makeable(type: number): StickChoice[] {
    return isOpen(this.gateOf(type)) ? this.choicesOf(type).filter(({ s }) => this.canStk(this.gItmC(s))) : [];
  }

  private choicesOf(type: number): StickChoice[] {
    return this.getLvB(type).flatMap((entry) =>
      (entry.hadChild ? this.getLvC(entry.Type) : [entry]).map(({ ItemId }) => ({
        b: type,
        b1: entry.Type,
        s: ItemId,
      })),
    );
  }

  /** The gate is open and, where it is an advancement line's, the line has reached the level. */
  private isCanHc(gate: number, level: number, subType = 0): boolean {
    const line = gate > 0 ? GradeM.I.getUserGrade(gate) : undefined;
    return isOpen(gate) && isOpen(this.gateOf(subType)) && (!line || line.L >= level);
  }

  private groups(types: number[]): StickNode[] {
    const rows = [...new Set(types)].flatMap((type) => this.stickTypeCfg[type] ?? []);
    return rows.map(({ Type, Title, P, GN }) => ({ Type, Title, P, GN, ItemId: 0, hadChild: true })).sort(byType);
  }

  private gateOf(type: number): number {
    return this.stickTypeCfg[type]?.GN ?? 0;
  }

  /** 0 while there is no dragon. */
  private dragonStar(): number {
    return RoleM.I.d.SL_Open ? (DragonM.I.record?.Star ?? 0) : 0;
  }
}
