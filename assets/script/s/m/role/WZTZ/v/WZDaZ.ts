import type { Node } from '#engine';
import { Link } from '#m/mgr/Link';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import type { FoldTree } from '#s/com/v/FoldTree';
import type { Triad } from '#s/com/v/Triad';
import { BagInf } from '#s/m/bag/BagInf';
import { BagM } from '#s/m/bag/BagM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import type { PartRow } from '../../v/track/PartRow';
import { WZTZM } from '../WZTZM';
import { WZTZN } from '../WZTZN';

const DECOMPOSE = 48;
const PER_SUIT = 100;
const POPUP_DELAY_MS = 300;
const leafOf = (suit: number, tier: number) => suit * PER_SUIT + tier;

/** Forges king equipment: the first tier from a material, each further one from pieces of the tier below. */
export class WZDaZ extends CmpBse {
  tree!: FoldTree;
  parts!: PartRow;
  triad!: Triad;
  nRse!: Node;

  currSuitId = 1;
  curLv = 2;
  part = 1;

  private readonly model = WZTZM.I;

  override start(): void {
    const { tree, model } = this;
    tree.staysOpen = true;
    tree.prefer = ([suit]) => leafOf(suit, model.gNextUp(suit)?.s ?? this.curLv);
    tree.onChoose = (leaf, [suit]) => {
      [this.currSuitId, this.curLv] = [suit, leaf % PER_SUIT];
      this.setNext(this.curLv);
    };
    tree.drawLeaf = (row, leaf) => RedDot.add1(row, null, model.rStarUp2(Math.floor(leaf / PER_SUIT), leaf % PER_SUIT));
    this.parts.onChoose = (part) => this.choose(this.currSuitId, this.curLv, part);
    this.triad.onSlot = (instanceId) => {
      const piece = BagM.I.getItemDataById(instanceId);
      if (piece) BagInf.Show(piece.itemData);
    };
    this.triad.onCombine = (chosen) => this.forge(chosen);
    RedDot.Add(RId.KingSuit_DaZao_RseBtn, this.nRse);
    this.addE(EId.On_Bag_Item_Change, () => this.draw());
    this.addE(EId.On_WZTZ_Compose, this.onForged);
    this.setNext();
  }

  decompose(): void {
    Link.I.To(DECOMPOSE);
  }

  private setNext(fromTier = 0): void {
    const next = this.model.gNextUp(this.currSuitId, fromTier);
    this.choose(this.currSuitId, next?.s ?? this.curLv, next ? next.p + 1 : this.part);
  }

  private choose(currSuitId: number, curLv: number, part: number): void {
    this.currSuitId = currSuitId;
    this.curLv = curLv;
    this.part = part;
    this.triad.clear();
    this.draw(leafOf(currSuitId, curLv));
  }

  private draw(leaf?: number): void {
    const { model, currSuitId: suit, curLv: tier, part } = this;
    const twigs = model.gDZList().map((id) => ({
      id,
      text: model.gBigBtnName(id),
      marked: model.rStarUp3(id),
      children: model.gDZList2(id).map((each) => ({ id: leafOf(id, each), text: `${each}阶` })),
    }));
    this.tree.show(twigs, leaf);
    this.parts.show(model.gPartInfo(suit, tier), part, (each) => model.rStarUp1(suit, tier, each));
    const cost = model.gUpSInf(suit, tier, part);
    this.triad.node.active = Boolean(cost);
    if (!cost) return;
    const { tId, nItems, itemNum, nItem, nNum } = cost;
    this.triad.show({
      target: { IId: tId },
      name: `${tier}阶`,
      rule: itemNum ? `${itemNum}件${tier - 1}阶装备可合成${tier}阶装备` : '',
      candidates: nItems,
      extra: { id: nItem, num: nNum },
      needed: itemNum,
      fills: nItems.length <= itemNum,
    });
  }

  private forge(chosen: string[]): void {
    const target = this.model.gTarget(this.currSuitId, this.curLv, this.part);
    if (target) WZTZN.I.cComPose(target.Id, ...chosen);
  }

  private onForged(instanceId: string): void {
    this.triad.celebrate(() => {
      Views.UpStaS.Show([instanceId]);
      this.setNext();
    }, POPUP_DELAY_MS);
  }
}
