import { Label, type Node, type Toggle } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import type { FoldTree } from '#s/com/v/FoldTree';
import type { Triad } from '#s/com/v/Triad';
import { BagM } from '#s/m/bag/BagM';
import { FuncType } from '#s/m/grade/FuncType';
import type { S2CEquipStars } from '#types/proto';
import { ShengWM } from '../ShengWM';
import { ShengWN } from '../ShengWN';
import { SWMBag } from './SWMBag';

const PER_MARK = 10_000;
const PER_LEVEL = 100;
const leafOf = (markId: number, level: number, star: number) => markId * PER_MARK + level * PER_LEVEL + star;

/** Three relics of one part, level and star become one of the next star. */
export class SWUps extends CmpBse {
  tree!: FoldTree;
  triad!: Triad;
  partButtons: Toggle[] = [];
  partDots: Node[] = [];

  curIndex = 1;
  curLevel = 1;
  curStar = 1;
  curPart = 0;

  override start(): void {
    const { tree, triad } = this;
    this.curIndex = SWMBag.I?._shId ?? 1;
    for (const [at, { node }] of this.partButtons.entries()) {
      const name = ShengWM.I.getShengWPosInfo(at + 1)?.Name ?? '';
      for (const label of node.getComponentsInChildren(Label)) label.string = name;
    }
    tree.staysOpen = true;
    tree.refuses = ([markId]) => this.isAsleep(markId);
    tree.prefer = ([markId, level]) => {
      const { lv, s } = ShengWM.I.gNextUp(markId, level);
      return leafOf(markId, lv, s);
    };
    tree.onChoose = (_, [markId, level, leaf]) => this.setNext(markId, level, leaf % PER_LEVEL);
    triad.onSlot = (id) => {
      const relic = BagM.I.getItemDataById(id);
      if (relic) Views.InfEqpG.Show(relic, 0, null);
    };
    triad.onCombine = (ids) => ShengWN.I.c_ShengWStarUp(this.curIndex, this.curStar, this.curPart + 1, ids);
    this.addEach([EId.On_Bag_Item_Change, EId.On_EquipInfo], this.draw);
    this.addE(EId.On_EquipStarUp, this.onRisen);
    this.setNext(this.curIndex);
  }

  onPart({ node }: Toggle): void {
    this.curPart = Number(node.name);
    this.draw();
  }

  private isAsleep(markId: number): boolean {
    const isAsleep = !ShengWM.I.isActiveShengH(markId);
    if (isAsleep) MsgToast.ShowWithColor(`${ShengWM.I.gInfo(markId)?.Name}未激活`);
    return isAsleep;
  }

  /** Picks the first star-up that is possible. */
  private setNext(markId: number, level = 0, star = 0): void {
    const { shId, lv, s, p } = ShengWM.I.gNextUp(markId, level, star);
    this.curIndex = shId;
    this.curLevel = lv;
    this.curStar = s;
    this.curPart = p;
    this.partButtons[p].isChecked = true;
    this.draw();
    this.showTree(leafOf(shId, lv, s));
  }

  private showTree(leaf?: number): void {
    const model = ShengWM.I;
    const count = (length: number) => Array.from({ length }, (_, at) => at + 1);
    const stars = (markId: number, level: number) =>
      count(model.gMaxStar())
        .filter((star) => level > 1 || star > 1)
        .map((star) => ({
          id: leafOf(markId, level, star),
          text: `${level}阶${star}星`,
          marked: model.rStarUpByStar(markId, 0, level, star - 1) > 0,
        }));
    const twigs = model.gList().map((markId) => ({
      id: markId,
      text: model.gInfo(markId)?.Name ?? '',
      marked: model.rStarUpByShengH(markId),
      children: count(model.getShengWMaxLv()).map((level) => ({
        id: level,
        text: `${level}阶`,
        marked: model.rStarUpByLevel(markId, 0, level) > 0,
        children: stars(markId, level),
      })),
    }));
    this.tree.show(twigs, leaf);
  }

  private draw(): void {
    const model = ShengWM.I;
    const { curIndex, curLevel, curStar, curPart } = this;
    const { tId, nItems } = model.gUpSInf(curIndex, curLevel, curStar, curPart + 1);
    const source = curStar > 1 ? `${curLevel}阶${curStar - 1}星` : `${curLevel - 1}阶${model.gMaxStar()}星`;
    for (const part of model.getEquipPosList())
      this.partDots[part - 1].active = model.rStarUpByStar(curIndex, part, curLevel, curStar - 1) > 0;
    this.triad.show({
      target: { IId: tId, Star: curStar },
      name: `${curStar}星`,
      rule: `3件${source}同部位圣物可升至${curLevel}阶${curStar}星`,
      candidates: nItems,
      fills: true,
    });
    this.showTree();
  }

  private onRisen({ FuncId, Item, Id }: S2CEquipStars): void {
    if (FuncId !== FuncType.ShengH) return;
    this.triad.celebrate(() => {
      Views.UpStaS.Show([Item?.Id ?? Id]);
      this.setNext(this.curIndex);
    });
  }
}
