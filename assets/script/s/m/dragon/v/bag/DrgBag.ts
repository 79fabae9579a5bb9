import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { BgItem } from '#s/com/item/BgItem';
import type { HeldItem } from '#s/m/bag/BagM';
import { DragonM } from '../../DragonM';
import { TipMode } from '../../ids';
import { DrgSkT } from '../soul/DrgSkT';
import { markSoul } from '../soul/marks';

/** The soul bag: every soul, the inlaid ones first. */
export class DrgBag extends CmpBse {
  grid!: List;
  count!: Label;

  private souls: HeldItem[] = [];

  override start(): void {
    this.addE(EId.On_Bag_Item_Change, this.refreshUI);
    this.refreshUI();
  }

  refreshUI(): void {
    const model = DragonM.I;
    this.souls = model.gSortBagList();
    this.grid.numItems = Math.max(model.bagGradMax(), this.souls.length);
    this.count.string = `容量 ${this.souls.length}/${model.bagGradMax()}`;
    this.count.node.color = model.isDrgbagFull() ? this.color_r : this.color_g;
  }

  renderSoul(slot: Node, index: number): void {
    const soul = this.souls.at(index);
    const cell = BgItem.of(slot);
    slot.name = soul ? `item${index}` : 'empty';
    cell?.fill(soul?.itemData, { needLink: false, fromeBag: false });
    if (soul && cell) markSoul(cell, soul);
    setTap(slot, soul && (() => DrgSkT.Inspect(soul, TipMode.details)));
  }

  onWish(): void {
    DragonM.I.showDrgWsh();
  }
}
