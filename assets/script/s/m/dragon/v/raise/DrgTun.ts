import type { Node } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import type { PickYield } from '#s/com/v/PickYield';
import { BagM, type HeldItem } from '#s/m/bag/BagM';
import { DragonM } from '../../DragonM';
import { PRECIOUS } from '../../ids';
import { isInlaid, isMaterial, qualityOf } from '../../souls';
import { DrgSkT } from '../soul/DrgSkT';
import { markSoul } from '../soul/marks';
import type { SoulStatus } from './SoulStatus';

/** The devour panel: the first soul tapped is raised, and eats those tapped after it. */
export class DrgTun extends CmpBse {
  pick!: PickYield;
  status!: SoulStatus;
  noChose!: Node;
  /** Of the soul to raise; empty for none. */
  soulId = '';

  private get soul(): HeldItem | null {
    return BagM.I.getItemDataById(this.soulId);
  }

  private get food(): HeldItem[] {
    return this.pick.picked.filter(({ itemData }) => itemData.Id !== this.soulId);
  }

  private get gained(): number {
    return DragonM.I.gSelectAllExp(this.food.map(({ itemData }) => itemData));
  }

  /** Starts the panel, with that soul chosen if the player still has it. */
  raise(soulId: string): void {
    const { pick } = this;
    this.soulId = soulId;
    pick.onDraw = markSoul;
    pick.onHold = (soul) => DrgSkT.Inspect(soul);
    pick.beforePick = ([soul], go) => this.admits(soul) && go();
    pick.onUnpick = ({ itemData }) => {
      if (itemData.Id !== this.soulId) return;
      this.soulId = '';
      pick.unpickAll();
    };
    pick.onChange = () => this.drawStatus();
    this.addE(EId.On_Bag_Item_Change, this.refresh);
    this.refresh();
  }

  onMerge(): void {
    const { food } = this;
    const ask = (func: () => void) => {
      if (!food.some((each) => qualityOf(each) >= PRECIOUS && !isMaterial(each))) return func();
      MsgBox.Ask('当前吞噬材料中有高品质龙魂，是否确定吞噬', func, { cross: true });
    };
    const ids = food.map(({ itemData }) => itemData.Id);
    this.status.merge(this.soul, [], ids, () => this.pick.change(this.food, false), ask);
  }

  private admits(tapped: HeldItem): boolean {
    const { soul } = this;
    const refusal = soul ? isInlaid(tapped) && '龙魂已镶嵌，不可吞噬' : isMaterial(tapped) && '经验龙魂，不可升级';
    if (refusal) MsgToast.Show(refusal);
    else if (!soul) this.soulId = tapped.itemData.Id;
    return !refusal;
  }

  private refresh(): void {
    this.pick.show(DragonM.I.gTunSSoulFromBag(), ({ itemData }) => itemData.Id === this.soulId);
  }

  private drawStatus(): void {
    const { soul } = this;
    this.noChose.active = !soul;
    this.status.node.active = !!soul;
    if (soul) this.status.show(soul, this.gained);
  }
}
