import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { sayLacking } from '#m/ui/showSources';
import { String2Item } from '#m/uts/itemTexts';
import { showFlatName } from '#m/uts/rainbow';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import type { FoldTree, Twig } from '#s/com/v/FoldTree';
import type { ItemNeed } from '#s/com/v/ItemNeed';
import { held } from '#s/m/bag/BagM';
import { ensure } from '#s/m/bag/costs';
import { RedDot } from '#s/m/redDot/RedDot';
import { BeastM } from '#s/m/role/beast/BeastM';
import { flash } from '#s/uts/flash';
import { BagN } from '../../BagN';
import { StickType } from '../../ids';
import { StickM, type StickNode } from '../../StickM';

const LONGEST_TITLE = 7;
const CELL_SOURCE = 3;

const leavesOf = (twigs: readonly Twig[]): number[] =>
  twigs.flatMap(({ id, children }) => (children ? leavesOf(children) : id));
const canMake = (itemId: number) => StickM.I.canStk(StickM.I.gItmC(itemId));

function leaf({ ItemId, Title }: StickNode): Twig {
  const text = Title.length > LONGEST_TITLE ? `${Title.slice(0, LONGEST_TITLE - 1)}...` : Title;
  return { id: ItemId, text, badge: StickM.I.getRedId(ItemId) };
}

function shownItems(type: number, subType: number): StickNode[] {
  const model = StickM.I;
  const pieces = subType === StickType.zorvan ? model.gZvEqlLimitLi() : null;
  if (subType === StickType.godRunes || pieces?.length === 0) return [];
  const items = model.getLvC(subType);
  if (type !== StickType.byRebirth) return items;
  return items
    .slice(0, Math.max(0, RoleM.I.getReborn() - 1))
    .filter((_, at) => !pieces || model.gZvEqlItemState(at + 1, pieces));
}

/** Branches without an item are left out. */
function combineTree(): Twig[] {
  const model = StickM.I;
  const branch = ({ Type, Title }: StickNode, badge: number, children: Twig[]): Twig[] =>
    children.length > 0 ? [{ id: Type, text: Title, badge, children }] : [];
  return model.getLvA().flatMap((category) => {
    const { Type } = category;
    const entries = model
      .getLvB(Type)
      .flatMap((entry): Twig | Twig[] =>
        entry.hadChild
          ? branch(entry, model.getTwoRedId(`${Type}_${entry.Type}`), shownItems(Type, entry.Type).map(leaf))
          : leaf(entry),
      );
    return branch(category, model.getOneRedId(Type), entries);
  });
}

/** The combine page of the bag window. */
export class StickP extends CmpBse {
  tree!: FoldTree;
  curIcn!: ItemNeed;
  nxtIcn!: BgItem;
  tName!: Label;
  tAttr!: Label;
  sucPer!: Label;
  tNum!: Label;
  bDo!: Node;
  animNd!: Node;

  tgtItm = 0;
  num = 1;

  private twigs: Twig[] = [];
  /** The category and the entry that a link has asked for, and its item. */
  private requested: [type: number, lev: number, item: number] = [0, 0, 0];

  override start(): void {
    this.tree.onChoose = (itemId) => itemId !== this.tgtItm && this.sItem(itemId);
    this.tree.prefer = ([type, lev]) => this.leavesUnder(type, lev).find(canMake);
    this.addE(EId.On_Bag_Item_Change, this.onRef);
    this.addE(EId.On_StickSuccess, this.refSet);
    this.addE(EId.On_StickProp, this.showResult);
    this.rUI();
  }

  /** A `type` alone may name a category, a sub-group or an item. */
  stData(type = 0, lev = 0, item = 0): void {
    const model = StickM.I;
    model.setAllBtnRed();
    const link = lev || item ? { l1: type, l2: lev, l3: item } : (model.gtLink(type) ?? model.gLinkByType(type));
    if (link) this.requested = [link.l1, link.l2, link.l3];
    if (link && this.started) this.rUI();
  }

  sItem(itemId: number): void {
    const recipe = StickM.I.gItmC(itemId);
    if (!recipe) return;
    const { Quality, AttrId = 0 } = Config.I.GetCfgItem(itemId) ?? {};
    const { id, num } = String2Item(recipe.NeedItem);
    this.tgtItm = itemId;
    showFlatName(recipe.Desc, this.tName, Quality);
    this.sucPer.string = recipe.RateShow ? `成功率：${recipe.RateShow / 100}%` : '';
    this.tAttr.string = AttrModel.GetStr(AttrModel.GetAttribute(AttrId), 1, '  ', '+', 2);
    for (const { node, string } of [this.sucPer, this.tAttr]) if (node.parent) node.parent.active = string !== '';
    this.nxtIcn.fill({ IId: itemId }, { ...BARE, src: CELL_SOURCE });
    this.curIcn.setData(id, num);
    this.setNum(this.isOnePerKind() ? 1 : this.gMaxN(itemId));
    RedDot.Rm(this.bDo);
    if (StickM.I.getRedId(itemId)) RedDot.Add(StickM.I.getRedId(itemId), this.bDo);
  }

  addNum(delta: number): void {
    if (this.isOnePerKind() && !BeastM.I.itemUselessAdd(StickType.beastSouls)) {
      MsgToast.Show('每种元神只能合成1个，无法重复合成');
      return;
    }
    const wanted = this.num + delta;
    const most = this.gMaxN(this.tgtItm);
    if (wanted > most) MsgToast.Show('已到最高值');
    else if (wanted < 1) MsgToast.Show('已到最低值');
    this.setNum(Math.max(1, Math.min(wanted, most)));
  }

  add1(): void {
    this.addNum(1);
  }

  add10(): void {
    this.addNum(10);
  }

  dec1(): void {
    this.addNum(-1);
  }

  dec10(): void {
    this.addNum(-10);
  }

  combine(): void {
    const recipe = StickM.I.gItmC(this.tgtItm);
    if (!recipe) return;
    if (!ensure(recipe.NeedItem, sayLacking)) return;
    if (BeastM.I.itemUseless(this.tgtItm, BeastM.stickBeatstType)) {
      MsgBox.ShowWithColor('长右、犀渠、化蛇、天狗、龙鲤五凶兽全部激活后，可继续合成！', { title: '提示' });
    } else BagN.I.CItemStick(this.tgtItm, this.num);
  }

  /** At least 1. */
  private gMaxN(itemId: number): number {
    const { id, num } = String2Item(StickM.I.gItmC(itemId)?.NeedItem);
    return Math.max(1, num && Math.floor(held(id) / num));
  }

  private isOnePerKind(): boolean {
    const recipe = StickM.I.gItmC(this.tgtItm);
    return recipe?.Type === StickType.beasts && recipe.Type2 === StickType.beastSouls;
  }

  private setNum(count: number): void {
    this.num = count;
    this.tNum.string = String(count);
  }

  /** The listed items of a category's entry; 0 for the whole category, or the whole tree. */
  private leavesUnder(type = 0, lev = 0): number[] {
    const categories = this.twigs.filter(({ id }) => !type || id === type);
    return leavesOf(categories.flatMap(({ children = [] }) => children).filter(({ id }) => !lev || id === lev));
  }

  private choose(itemId: number | undefined): void {
    this.tree.show(this.twigs, itemId);
    this.sItem(itemId ?? 0);
  }

  private rUI(): void {
    const [type, lev, item] = this.requested;
    this.twigs = combineTree();
    const scope =
      [this.leavesUnder(type, lev), this.leavesUnder(type), this.leavesUnder()].find(({ length }) => length) ?? [];
    this.choose(scope.includes(item) ? item : (scope.find(canMake) ?? scope[0]));
  }

  private onRef(): void {
    this.twigs = combineTree();
    this.tree.show(this.twigs);
    this.setNum(Math.min(this.num, this.gMaxN(this.tgtItm)));
  }

  /** Moves on once the chosen item is spent: within its entry, then its category, then the whole tree. */
  private refSet(): void {
    const { Type, Type2 } = StickM.I.gItmC(this.tgtItm) ?? {};
    if (canMake(this.tgtItm)) return;
    const next = [...this.leavesUnder(Type, Type2), ...this.leavesUnder(Type), ...this.leavesUnder()].find(canMake);
    if (next) this.choose(next);
  }

  private showResult(_itemId: number, made: number): void {
    if (made === 0) MsgToast.Show('合成失败');
    else flash(this.animNd, 'e/com/ui_6032');
  }
}
