import { Config, type Keyed, type Row, rowsOf } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { numbersOf } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { BagM } from '#s/m/bag/BagM';
import { type ItemSource, withRunningActivity } from '#s/m/bag/itemSources';
import { RDM } from '#s/m/redDot/RDM';
import type { Badge } from '#s/m/redDot/RedLgc';
import { RId } from '#s/m/redDot/RId';
import { TitleFn } from './ids';

export type TitleRow = Row<'Cfg_SkinTitle'>;

/** An entry of the tree: `Type` is the id of a category, a sub-tab or a title. */
export interface TitleNode {
  Type: number;
  Title: string;
  Parentid: number;
  hadChild: boolean;
  /** The title was listed for its category, not for its sub-tab. */
  isparentOne?: boolean;
}

/** Category, second-level entry and title. */
export interface TitleChoice {
  b: number;
  b1: number;
  s: number;
}

export interface TitleBonus {
  fv: number;
  hp: number;
  atk: number;
  def: number;
}

const BADGES_PER = { category: 10_000, entry: 100 };

const allRows = () => rowsOf(Config.I.Cfg_SkinTitle);
const distinct = (ids: number[]) => [...new Set(ids)].filter(Boolean).sort((a, b) => a - b);

/** The titles: their order, their tree, their bonus, and which of them deserve a look. */
export class TitleM {
  static get I(): TitleM {
    return single(TitleM);
  }

  /** The titles that have been listed as ready for activation. */
  readonly canActArr: number[] = [];
  private readonly _redIdOneMap: Keyed<number> = {};
  private readonly _redIdTwoMap: Keyed<number> = {};
  private readonly _redIdMap: Keyed<number> = {};

  get topLevel(): number {
    return Number(Config.I.Cfg_Config_Data.SkinLevel_Title) || 0;
  }

  /** By title id. A title never runs out. */
  get itemInfo(): Keyed<{ quality: number; time: string }> {
    return Object.fromEntries(allRows().map(({ Id, Quality }) => [Id, { quality: Quality, time: '永久' }]));
  }

  gTitleTabCfg() {
    return Config.I.Cfg_TitleTab_Data;
  }

  /** 0 until it is activated. */
  gTTLv(titleId: number): number {
    return RoleM.I.gSkin(titleId)?.L ?? 0;
  }

  hadAct(titleId: number): boolean {
    return RoleM.I.gSkin(titleId) !== undefined;
  }

  hadWear(titleId: number): boolean {
    return RoleM.I.gSkin(titleId)?.W === 1;
  }

  /** The bag holds its item, and that would activate or raise it. */
  canTitle(titleId: number): boolean {
    const row = Config.I.Cfg_SkinTitle[titleId];
    if (!row?.UnlockItem || BagM.I.getNumByIId(row.UnlockItem) < 1) return false;
    return !this.hadAct(titleId) || (Boolean(row.CanLevelUp) && this.gTTLv(titleId) < this.topLevel);
  }

  /** Those that can be activated, newest first; those that can be raised; the owned; the locked. */
  gTTList(): TitleRow[] {
    const [ready, raisable, owned, locked]: TitleRow[][] = [[], [], [], []];
    for (const row of allRows()) {
      const hasWork = this.canTitle(row.Id);
      if (this.hadAct(row.Id)) (hasWork ? raisable : owned).push(row);
      else if (!hasWork) locked.push(row);
      else if (this.canActArr.includes(row.Id)) ready.push(row);
      else {
        ready.unshift(row);
        this.canActArr.push(row.Id);
      }
    }
    const groups = [raisable, owned, locked.filter(({ IsHide }) => !IsHide)];
    return [...ready, ...groups.flatMap((group) => group.sort((a, b) => a.SkinId - b.SkinId))];
  }

  /** What one title gives at its level; without an id, what all of them give. */
  titleBuf(titleId?: number): TitleBonus {
    const sum = { fv: 0, hp: 0, atk: 0, def: 0 };
    for (const id of titleId ? [titleId] : allRows().map(({ Id }) => Id)) {
      const bonus = this.bonusAt(id, this.gTTLv(id));
      for (const key of Object.keys(sum) as (keyof TitleBonus)[]) sum[key] += bonus[key];
    }
    return sum;
  }

  bonusAt(titleId: number, level: number): TitleBonus {
    const set = Config.I.Cfg_Attribute_Data[Config.I.Cfg_SkinTitle[titleId]?.AttrId ?? 0];
    const [fv, hp, atk, def] = [set?.FightValue, set?.Attr_1, set?.Attr_2, set?.Attr_3].map((n = 0) => n * level);
    return { fv, hp, atk, def };
  }

  gTSour(titleId: number): ItemSource[] {
    const row = Config.I.Cfg_SkinTitle[titleId];
    const ids = numbersOf(row?.UnlockItem ? Config.I.GetCfgItem(row.UnlockItem)?.FromID : row?.SpecialFrom);
    return ids.flatMap((id) => Config.I.Cfg_ItemSource_Data[id] ?? []).map(withRunningActivity);
  }

  /** The line under a title: where it comes from, unless it is held and has words of its own for that. */
  sourceText(titleId: number, isHeld: boolean): string {
    const label = isHeld && Config.I.Cfg_SkinTitle[titleId]?.ActiveDisplayLabel;
    return label || `来源：${this.gTSour(titleId)[0]?.Desc ?? '其他'}`;
  }

  // The tree

  getDataA(): TitleNode[] {
    return this.tabNodes(allRows().map(({ TabId2 }) => TabId2)).map((node) => ({ ...node, Parentid: 0 }));
  }

  /** The titles that lie directly under the category, if wanted, and then its sub-tabs. */
  getDataB(category: number, withTitles = false): TitleNode[] {
    const rows = allRows().filter(({ TabId2 }) => TabId2 === category);
    const titles = rows
      .filter(({ TabId1 }) => withTitles && !TabId1)
      .map(({ Id, Name }) => ({ Type: Id, Title: Name, Parentid: category, hadChild: false }));
    return [...titles, ...this.tabNodes(rows.map(({ TabId1 }) => TabId1))];
  }

  /** The listed titles of a sub-tab, or of a whole category. */
  getDataC(tab: number): TitleNode[] {
    return this.gTTList()
      .filter(({ TabId1, TabId2 }) => TabId1 === tab || TabId2 === tab)
      .map(({ Id, Name, TabId1 }) => ({
        Type: Id,
        Title: Name,
        Parentid: tab,
        hadChild: false,
        isparentOne: TabId1 !== tab,
      }));
  }

  /** The first title `b` with a badge under the entry, or under the category; `a` is its entry. Else the first of all. */
  gMrBtC(category: number, entry: number, fallback = true): { a: number; b: number } | undefined {
    const listed = this.gTTList().map(({ Id }) => Id);
    const under = (a: number) => this.getDataC(a).map(({ Type }) => ({ a, b: Type }));
    const choicesOf = ({ Type, hadChild }: TitleNode) => {
      if (hadChild) return entry > 0 ? [] : under(Type);
      return listed.includes(Type) ? [{ a: Type, b: Type }] : [];
    };
    const ofEntry = entry > 0 ? under(entry) : [];
    const choices = ofEntry.length ? ofEntry : this.getDataB(category, true).flatMap(choicesOf);
    return choices.find(({ b }) => this.canTitle(b)) ?? (fallback ? (choices[0] ?? { a: 0, b: 0 }) : undefined);
  }

  /** The category's first title with a badge. */
  gBtC(category: number): TitleChoice | undefined {
    const found = this.gMrBtC(category, 0, false);
    return found && { b: category, b1: found.a, s: found.b };
  }

  /** In mode 0 a badge anywhere comes first, and then the given title; otherwise it looks only under the given place. */
  gBestC(category: number, entry = 0, titleId = 0, mode = 0): TitleChoice {
    if (mode === 0) {
      const [badged] = this.getDataA().flatMap(({ Type }) => this.gBtC(Type) ?? []);
      if (badged) return badged;
      if (entry > 0 && titleId > 0) return { b: category, b1: entry, s: titleId };
    }
    const { a = 0, b = 0 } = this.gMrBtC(category, entry) ?? {};
    return { b: category, b1: a, s: b };
  }

  // Badges

  /** Numbered by ids, not by the order of the list, so that a cell's badge stays its own. */
  badges(): Badge[] {
    const on = [EId.On_Bag_Item_Change, EId.On_RoleAttr_Change, EId.On_Skin_SkinUnlock, EId.On_Skin_SkinUp];
    const leaf = (titleId: number, id: number, parent: number): Badge => {
      this._redIdMap[titleId] = id;
      return { id, parent, on, when: () => OpenLmtM.isOpen(TitleFn.titles) && this.canTitle(titleId) };
    };
    return this.getDataA().flatMap(({ Type: category }, k) => {
      const parent = RId.Title_Tab + BADGES_PER.category * (k + 1);
      this._redIdOneMap[category] = parent;
      const entries = this.getDataB(category, true).flatMap(({ Type: entry, hadChild }, j) => {
        const id = parent + BADGES_PER.entry * (j + 1);
        this._redIdTwoMap[`${category}_${entry}`] = id;
        if (!hadChild) return leaf(entry, id, parent);
        const titles = allRows().filter(({ TabId1 }) => TabId1 === entry);
        return [{ id, parent }, ...titles.map(({ Id }, i) => leaf(Id, id + i + 1, id))];
      });
      return [{ id: parent, parent: RId.Role_Title_Label }, ...entries];
    });
  }

  /** Brings the badges up to date at once, without waiting for the next check. */
  setAllBtnRed(): void {
    for (const id of rowsOf(this._redIdMap)) RDM.I.recheck(id);
    E.I.onE(EId.On_RedDot_State_Change);
  }

  getOneRedId(category: number): number {
    return this._redIdOneMap[category] ?? RId.False;
  }

  getTwoRedId(key: `${number}_${number}`): number {
    return this._redIdTwoMap[key] ?? RId.False;
  }

  getRedId(titleId: number): number {
    return this._redIdMap[titleId] ?? RId.False;
  }

  private tabNodes(ids: number[]): TitleNode[] {
    return distinct(ids)
      .flatMap((id) => this.gTitleTabCfg()[id] ?? [])
      .map(({ Id, TabName, TabId }) => ({ Type: Id, Title: TabName, Parentid: TabId, hadChild: true }));
  }
}
