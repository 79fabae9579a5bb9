import type { Label, Node, Toggle } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { ItemCount } from '#m/uts/itemTexts';
import { showFlatName } from '#m/uts/rainbow';
import { BgItem } from '#s/com/item/BgItem';
import type { FoldTree, Twig } from '#s/com/v/FoldTree';
import type { ItemNeed } from '#s/com/v/ItemNeed';
import { canPay } from '#s/m/bag/costs';
import { SmlN } from '#s/m/bag/SmlN';
import { FuncType } from '#s/m/grade/FuncType';
import { GuideM } from '#s/m/guide/GuideM';
import { RedDot } from '#s/m/redDot/RedDot';
import { buildBadge } from '../../badges';
import { ForgeFn } from '../../ids';
import { EqpDev } from '../EqpDev';
import { ForgePage } from '../ForgePage';
import { SUCCESS_EFFECT } from '../PartPage';
import { EqpDaZTips } from './EqpDaZTips';

type Recipe = [sys: number, level: number, part: number];

const LONGEST_LABEL = 5;

const gEq3Idx = (...[sys, level, part]: Recipe) => (sys * 1000 + level) * 100 + part;
const recipeAt = (key: number): Recipe => [Math.floor(key / 100_000), Math.floor(key / 100) % 1000, key % 100];
const shortened = (text: string) => (text.length < LONGEST_LABEL ? text : `${text.slice(0, LONGEST_LABEL)}...`);

/** Building: fragments and stones become a piece, chosen by system, level and part. */
export class EqpBuild extends ForgePage {
  tree!: FoldTree;
  product!: Node;
  nTgt!: BgItem;
  tName!: Label;
  /** Says that the stars of a role's piece are drawn by lot. */
  titTip!: Node;
  emptyLine!: Node;
  foot!: Node;
  /** Fragments, build stones, perfect stones, excellent stones, money. */
  needs: ItemNeed[] = [];
  tgUseExc!: Toggle;
  bDo!: Node;
  animNd!: Node;

  /** The key of the selected recipe, and of the one that carries the recommendation. */
  selPart = 0;
  recomPt = 0;
  /** The toggle is set once, when the first recipe with the stone is shown; after that it is the player's. */
  private isExcellenceSet = false;
  private shownProduct = 0;

  protected override begin(): void {
    const { tree } = this;
    tree.prefer = ([sys, level]) => this.bestIn(sys, level);
    tree.onChoose = (key) => {
      this.selPart = key;
      this.drawSoon();
    };
    tree.drawLeaf = (row, key) => {
      RedDot.add1(row, null, this.forge.build.canBuild(...recipeAt(key)));
      row.need('__sell').active = key === this.recomPt;
    };
    this.addE(EId.On_DaZ_Suc, this.afterBuild);
    if (GuideM.I.funcId !== ForgeFn.build || GuideM.I.getTaskS()) return;
    E.I.onE(EId.On_XSYD, [
      { Node: this.bDo, tips: '打造', ren: 1 },
      { Node: EqpDev.I?.winframe.btn_back, tips: '返回', NCom: true },
    ]);
  }

  build(): void {
    const [sys, level, part] = recipeAt(this.selPart);
    const isRole = sys === FuncType.RoleEquip;
    const useExcellent = this.tgUseExc.isChecked;
    if (this.forge.build.canBuildMsg(sys, level, part, useExcellent))
      SmlN.I.CBuild(sys, level, part, Number(isRole), Number(isRole && useExcellent));
  }

  showTips(): void {
    if (recipeAt(this.selPart)[0] === FuncType.RoleEquip) EqpDaZTips.Show(this.shownProduct);
    else BgItem.showTip(this.shownProduct);
  }

  protected draw(): void {
    const [sys, level, part] = recipeAt(this.selPart);
    if (this.forge.build.shGdLv(sys, level) && this.forge.build.shGdBtn(sys, level, part)) this.tree.show(this.twigs());
    else this.selectAnew();
    this.drawRecipe(...recipeAt(this.selPart));
  }

  private twigs(): Twig[] {
    const { forge } = this;
    return forge.build.systems().map(({ EquipSys: sys, EquipSysStr }) => ({
      id: sys,
      text: EquipSysStr,
      badge: buildBadge(sys),
      children: forge.build.levelsOf(sys).map(({ EquipLevel: level, EquipLevelStr }) => ({
        id: level,
        text: EquipLevelStr,
        badge: buildBadge(sys, level),
        children: this.listedParts(sys, level).map((part) => ({
          id: gEq3Idx(sys, level, part),
          text: shortened(forge.build.recipeOf(sys, level, part)?.EquipPartStr ?? ''),
        })),
      })),
    }));
  }

  private listedParts(sys: number, level: number): number[] {
    return this.forge.build.partsOf(sys, level).filter((part) => this.forge.build.shGdBtn(sys, level, part));
  }

  /** The recipe to select in a system or in one of its levels. It also moves the recommendation there. */
  private bestIn(sys: number, wanted?: number): number {
    const { forge } = this;
    const level = [wanted, forge.build.gMorn(sys).r, forge.build.levelsOf(sys).at(-1)?.EquipLevel].find(
      (each) => each && forge.build.shGdLv(sys, each),
    );
    if (!level) return 0;
    const { p, br, bp } = forge.build.gMorn(sys, level, true);
    const listed = this.listedParts(sys, level);
    this.recomPt = br ? gEq3Idx(sys, level, bp) : 0;
    return gEq3Idx(sys, level, listed.includes(p) ? p : listed[0]);
  }

  /** Stays in the level if it is still listed, else in the system, else takes another system. */
  private selectAnew(): void {
    const [sys, level] = recipeAt(this.selPart);
    const first = this.forge.build.systems()[0]?.EquipSys;
    this.selPart = this.bestIn(sys, level) || (first ? this.bestIn(this.forge.build.gReSys(first).t) : 0);
    this.tree.show(this.twigs(), this.selPart);
  }

  private drawRecipe(...recipe: Recipe): void {
    const info = this.forge.build.gBuildInf(...recipe);
    this.product.active = this.foot.active = info !== null;
    this.emptyLine.active = info === null;
    if (!info) return;
    const isRole = recipe[0] === FuncType.RoleEquip;
    const { Name = '', Quality = 0 } = Config.I.GetCfgItem(info.target) ?? {};
    if (info.target !== this.shownProduct)
      this.nTgt.fill({ IId: info.target }, { needLink: !isRole, needLevel: !isRole, needName: false });
    this.shownProduct = info.target;
    showFlatName(Name, this.tName, Quality);
    this.titTip.active = isRole;

    const costs: (ItemCount | null)[] = [info.i1, info.i2, info.i3, info.i4, info.costMoney];
    costs.forEach((cost, at) => {
      this.needs[at].node.active = cost !== null;
      if (cost) this.needs[at].setData(cost.id, cost.num);
    });
    this.tgUseExc.node.active = info.i4 !== null;
    if (info.i4 && !this.isExcellenceSet) this.tgUseExc.isChecked = canPay(info.i4);
    this.isExcellenceSet ||= info.i4 !== null;
    RedDot.add1(this.bDo, null, this.forge.build.canBuild(...recipe));
  }

  private afterBuild(): void {
    AiaCfg.I.showEffect(SUCCESS_EFFECT, this.animNd);
    this.selectAnew();
    this.drawSoon();
  }
}
