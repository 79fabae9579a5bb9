import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import type { FoldTree } from '#s/com/v/FoldTree';
import type { Triad } from '#s/com/v/Triad';
import { RedDot } from '#s/m/redDot/RedDot';
import type { PartRow } from '../../../v/track/PartRow';
import { canCombine, firstCombination } from '../../chances';
import { GhostM } from '../../GhostM';
import { COMPANIONS, GhostBadge } from '../../ids';
import { showStarStep } from './starStep';

const FIRST_STAR = 2;
const PER_COMPANION = 100;
const leafOf = (id: number, star: number) => id * PER_COMPANION + star;

/** Composes the companions' pieces, worn or not: choose a companion, a star and a part. */
export class GhtCpd extends CmpBse {
  tree!: FoldTree;
  parts!: PartRow;
  triad!: Triad;

  curBeast = 1;
  curStar = FIRST_STAR;
  part = 1;

  override start(): void {
    const { tree } = this;
    this.triad.onEmpty = () => {};
    tree.staysOpen = true;
    tree.prefer = ([id]) => leafOf(id, firstCombination(id)?.star ?? FIRST_STAR);
    tree.onChoose = (leaf, [id]) => this.choose(id, leaf % PER_COMPANION);
    tree.drawLeaf = (row, leaf) =>
      RedDot.add1(row, null, Boolean(firstCombination(Math.floor(leaf / PER_COMPANION), leaf % PER_COMPANION)));
    this.parts.onChoose = (part) => this.choose(this.curBeast, this.curStar, part);
    this.addE(EId.On_Bag_Item_Change, () => this.upUi());
    this.addE(EId.On_EquipStarUp, this.setNext);
    this.setNext();
  }

  /** Stays while the choice can be composed; else goes on to the next that can, at this star first. */
  setNext(): void {
    const { curBeast, curStar, part } = this;
    const next = COMPANIONS.find((id) => firstCombination(id));
    if (canCombine(curBeast, curStar, part) || !next) this.choose(curBeast, curStar, part);
    else if (firstCombination(curBeast, curStar)) this.choose(curBeast, curStar);
    else this.choose(next, firstCombination(next)?.star ?? FIRST_STAR);
  }

  private choose(curBeast: number, curStar: number, part = firstCombination(curBeast, curStar)?.part ?? 1): void {
    this.curBeast = curBeast;
    this.curStar = curStar;
    this.part = part;
    this.upUi(leafOf(curBeast, curStar));
  }

  private upUi(leaf?: number): void {
    const { curBeast, curStar, part } = this;
    const twigs = GhostM.I.gList().map((stars, index) => ({
      id: index + 1,
      text: Config.I.Cfg_Zorvan_Data[index + 1]?.Name ?? '',
      badge: GhostBadge.Ghost_Compose + index,
      children: stars.slice(1).map((star) => ({ id: leafOf(index + 1, star), text: `${star}星` })),
    }));
    this.tree.show(twigs, leaf);
    this.parts.show(GhostM.I.gEquip(curBeast - 1), part, (each) => canCombine(curBeast, curStar, each));
    showStarStep(this.triad, curBeast, curStar, part, () => `3件${curStar - 1}星装备可升星至${curStar}星装备`);
    // It invites without the extra material too: the tap leads to its sources.
    RedDot.add1(this.triad.button, null, this.triad.button.active);
  }
}
