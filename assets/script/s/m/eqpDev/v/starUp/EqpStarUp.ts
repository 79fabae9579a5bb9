import type { Node, Toggle } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { FoldTree } from '#s/com/v/FoldTree';
import type { Triad } from '#s/com/v/Triad';
import { BagM } from '#s/m/bag/BagM';
import { GuideM } from '#s/m/guide/GuideM';
import { RedDot } from '#s/m/redDot/RedDot';
import { EqDevN } from '../../EqDevN';
import { ForgeBadge, ForgeFn } from '../../ids';
import { PARTS } from '../../kinds';
import { EqpDev } from '../EqpDev';
import { ForgePage } from '../ForgePage';
import { SelEqp } from './SelEqp';
import { UpStaS } from './UpStaS';

const GUIDE_DELAY_MS = 300;
const PER_REBIRTH = 100;
const leafOf = (reborn: number, star: number) => reborn * PER_REBIRTH + star;

/** Star-up: three spare pieces of a rebirth and star become one of the next star, for a part of the player's choice. */
export class EqpStarUp extends ForgePage {
  tree!: FoldTree;
  triad!: Triad;
  partButtons: Toggle[] = [];
  recommendMarks: Node[] = [];

  /** The selected rebirth, star and part. */
  lCurIdx = 1;
  lSCurIdx = 2;
  rCurIdx = 1;

  protected override begin(): void {
    const { tree, triad, forge } = this;
    tree.prefer = ([reborn]) => (reborn === this.lCurIdx ? null : leafOf(reborn, this.bestStar(reborn, true)));
    tree.onChoose = (leaf, [reborn]) => this.pick(reborn, leaf % PER_REBIRTH);
    tree.drawLeaf = (row, leaf) =>
      RedDot.add1(row, null, forge.rise.getCanUpS(Math.floor(leaf / PER_REBIRTH), leaf % PER_REBIRTH));
    triad.onPick = (free) => SelEqp.Show(free, { reborn: this.lCurIdx, star: this.lSCurIdx });
    triad.onCombine = (chosen) => this.rise(chosen);
    this.addE(EId.On_EqpDevUpSSelect, (id) => triad.put(id));
    this.addE(EId.On_RiseStarSucc, this.onRisen);
    this.pickOwnRebirth();
    if (GuideM.I.funcId === ForgeFn.starUp && !GuideM.I.getTaskS()) this.after(GUIDE_DELAY_MS, this.guide);
  }

  onPart({ node }: Toggle): void {
    this.rCurIdx = Number(node.name) + 1;
    this.triad.clear();
    this.drawSoon();
  }

  protected draw(): void {
    const { lCurIdx: reborn, lSCurIdx: star } = this;
    const { tId, nItems, nItem, nNum } = this.forge.rise.gUpSInf(reborn, star, this.rCurIdx);
    const recommended = this.recommendedPart();
    this.showTree();
    for (const part of PARTS) this.recommendMarks[part - 1].active = part === recommended;
    this.triad.show({
      target: { IId: tId },
      name: `${reborn}转${star}星`,
      rule: `3件${reborn}转${star - 1}星装备可升星至${reborn}转${star}星装备`,
      candidates: nItems,
      extra: { id: nItem, num: nNum },
    });
  }

  private showTree(leaf?: number): void {
    const twigs = this.forge.rise.gRList().map((id) => ({
      id,
      text: `${id}转装备`,
      badge: ForgeBadge.Forge_StarUp + id,
      children: this.forge.rise.starsOf(id).map((star) => ({ id: leafOf(id, star), text: `${id}转${star}星` })),
    }));
    this.tree.show(twigs, leaf);
  }

  private pickOwnRebirth(): void {
    const reborn = this.forge.rise.gRList().at(-1) ?? 1;
    this.pick(reborn, this.bestStar(reborn));
    this.showTree(leafOf(reborn, this.lSCurIdx));
  }

  /** The first star that is possible in this rebirth, else in any, else the highest that the role may reach. */
  private bestStar(reborn: number, wasTapped = false): number {
    const { forge } = this;
    const possible = forge.rise.gCanUp();
    const cap = forge.rise.starCap();
    const firstIn = (each: number, least: number) =>
      forge.rise.starsOf(each).find((star) => star <= cap && (possible[each]?.[star] ?? -1) >= least);
    // For a rebirth of the player's choice, a star for which he has only some of the pieces will do.
    const elsewhere = forge.rise.gRList().map((each) => firstIn(each, wasTapped ? 0 : 1));
    return firstIn(reborn, 1) ?? elsewhere.find(Boolean) ?? cap;
  }

  private pick(reborn: number, star: number): void {
    [this.lCurIdx, this.lSCurIdx] = [reborn, star];
    this.rCurIdx = this.recommendedPart() || 1;
    this.partButtons[this.rCurIdx - 1].isChecked = true;
    this.triad.clear();
    this.drawSoon();
  }

  /** The first part whose result beats the worn piece and is not in the bag yet; 0 for none. */
  private recommendedPart(): number {
    const bag = BagM.I;
    const gains = (part: number) => {
      const { tId } = this.forge.rise.gUpSInf(this.lCurIdx, this.lSCurIdx, part);
      const worn = this.forge.wornOn(part);
      return (
        tId > 0 &&
        (!worn || bag.rules.getFvByIId(tId) > bag.rules.getFvByIId(worn.cfg_Item.Id)) &&
        bag.getNumByIId(tId) === 0
      );
    };
    return PARTS.find(gains) ?? 0;
  }

  private rise(chosen: string[]): void {
    const quality = BagM.I.getItemDataById(chosen[0])?.cfg_Item.Quality ?? 0;
    EqDevN.I.CRise(chosen, this.rCurIdx, quality, this.lCurIdx, this.lSCurIdx);
  }

  private onRisen(ids: string[]): void {
    this.pickOwnRebirth();
    this.triad.celebrate(() => UpStaS.Show(ids));
  }

  private guide(): void {
    E.I.onE(EId.On_XSYD, [
      { Node: this.triad.button, tips: '一键放入' },
      { Node: this.triad.button, tips: '升星', ren: 1 },
      { Node: EqpDev.I?.winframe.btn_back, tips: '返回', NCom: true },
    ]);
  }
}
