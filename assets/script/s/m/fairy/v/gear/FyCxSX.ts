import type { Node, Toggle } from '#engine';
import { EId } from '#m/net/EId';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { getQualityColorString } from '#m/uts/colors';
import { CEquipM, EquipFuncId } from '#s/com/equip/CEquipM';
import { CEquipN } from '#s/com/equip/CEquipN';
import { PARTS } from '#s/com/equip/kinds';
import type { FoldTree } from '#s/com/v/FoldTree';
import type { Triad } from '#s/com/v/Triad';
import { RedDot } from '#s/m/redDot/RedDot';
import type { S2CEquipStars } from '#types/proto';
import { FairyBadge } from '../../ids';

const { TXHT } = EquipFuncId;
const FIRST_TARGET = 2;
const PIECES = 3;
const PER_QUALITY = 100;
const leafOf = (quality: number, star: number) => quality * PER_QUALITY + star;

/** Three spare pieces of the merged fairy become one of the next star. */
export class FyCxSX extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<FyCxSX>({ prefabName: UI_PH.FyCxSX });
  }

  tree!: FoldTree;
  triad!: Triad;
  partButtons: Toggle[] = [];
  marks: Node[] = [];

  quality = 5;
  star = FIRST_TARGET;
  part = 1;

  override onShow(): void {
    const { tree, triad } = this;
    const model = CEquipM.I;
    const parse = (leaf: number) => [Math.floor(leaf / PER_QUALITY), leaf % PER_QUALITY] as const;
    tree.staysOpen = true;
    tree.prefer = ([quality]) => leafOf(quality, model.gNextUp(quality, TXHT) ?? this.star);
    tree.onChoose = (leaf) => this.choose(...parse(leaf));
    tree.drawLeaf = (row, leaf) => RedDot.add1(row, null, model.rStarUp2(...parse(leaf), TXHT));
    triad.onCombine = ([a, b, c]) => CEquipN.I.cStarUp(a, b, c, this.part, this.quality, this.star, TXHT);
    const redraw = () => {
      this.draw();
      this.showTree();
    };
    this.addE(EId.On_Bag_Item_Change, redraw);
    this.addE(EId.On_EquipStarUp, this.onRisen);
    this.setNext();
  }

  onPart({ node }: Toggle): void {
    this.part = Number(node.name) + 1;
    this.triad.clear();
    this.draw();
  }

  private setNext(): void {
    this.choose(this.quality, CEquipM.I.gNextUp(this.quality, TXHT) ?? this.star);
    this.showTree(leafOf(this.quality, this.star));
  }

  private choose(quality: number, star: number): void {
    [this.quality, this.star] = [quality, star];
    this.part = CEquipM.I.gNextRec(quality, star, TXHT) + 1;
    this.partButtons[this.part - 1].isChecked = true;
    this.triad.clear();
    this.draw();
  }

  private showTree(leaf?: number): void {
    const model = CEquipM.I;
    const stars = Array.from({ length: model.gMaxStar(TXHT) - 1 }, (_, at) => FIRST_TARGET + at);
    const twigs = model.gStarQList(TXHT).map((id) => ({
      id,
      text: `${getQualityColorString(id)}装备`,
      badge: FairyBadge.Fairy_StarQuality + id,
      children: stars.map((star) => ({ id: leafOf(id, star), text: `${star}星` })),
    }));
    this.tree.show(twigs, leaf);
  }

  private draw(): void {
    const { quality, star } = this;
    const { tId, nItems, nItem, nNum } = CEquipM.I.gUpStarInfo(quality, star, this.part, TXHT);
    const best = CEquipM.I.gPartStar(quality, TXHT);
    for (const part of PARTS) this.marks[part - 1].active = best[part] === star - 1;
    this.triad.show({
      target: { IId: tId },
      name: `${star}星`,
      rule: `3件${star - 1}星装备可升星至${star}星装备`,
      candidates: nItems,
      extra: { id: nItem, num: nNum },
      fills: nItems.length <= PIECES,
    });
  }

  private onRisen({ FuncId, Item, Id }: S2CEquipStars): void {
    if (FuncId !== TXHT) return;
    this.triad.celebrate(() => {
      Views.UpStaS.Show([Item?.Id ?? Id]);
      this.setNext();
    });
  }
}
