import type { Node, Toggle } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import type { PickYield } from '#s/com/v/PickYield';
import type { HeldItem } from '#s/m/bag/BagM';
import { DragonM } from '../../DragonM';
import { DragonN } from '../../DragonN';
import { PRECIOUS } from '../../ids';
import { DrgSkT } from '../soul/DrgSkT';
import { markSoul } from '../soul/marks';

const ofQuality = (quality: number) => (soul: HeldItem) => soul.cfg_Item.Quality === quality;

/** The decompose page: souls are picked one by one or by quality. */
export class DragFJ extends CmpBse {
  pick!: PickYield;
  takeButton!: Node;
  /** For the qualities from 1. */
  chsGD: Toggle[] = [];

  /** A toggle also reports what the page sets itself. */
  private isTicking = false;

  override start(): void {
    const { pick } = this;
    pick.takeButton = this.takeButton;
    pick.leastCells = DragonM.I.bagGradMax();
    pick.onDraw = markSoul;
    pick.yieldOf = (picked) => DragonM.I.gNRewd(picked);
    pick.onHold = (soul) => DrgSkT.Inspect(soul);
    pick.beforePick = ([{ cfg_Item }], go) => this.confirm(cfg_Item.Quality, go);
    this.addE(EId.On_SLSoulFJ, this.refreshUI);
    this.addE(EId.On_Bag_Item_Change, () => pick.show(DragonM.I.gFenJSoulFromBag()));
    this.refreshUI();
  }

  refreshUI(): void {
    for (const at of this.chsGD.keys()) this.tick(at + 1, false);
    this.pick.forget();
    this.pick.show(DragonM.I.gFenJSoulFromBag());
  }

  /** The tick comes only with the player's consent. */
  onQuality(toggle: Toggle): void {
    if (this.isTicking) return;
    const quality = this.chsGD.indexOf(toggle) + 1;
    const isOn = toggle.isChecked;
    const apply = () => {
      this.tick(quality, isOn);
      this.pick.change(this.pick.items.filter(ofQuality(quality)), isOn);
    };
    this.tick(quality, false);
    if (isOn) this.confirm(quality, () => this.isValid && apply());
    else apply();
  }

  onDecompose(): void {
    // Each was asked about when it was picked.
    const ids = this.pick.picked.map(({ itemData }) => itemData.Id);
    if (ids.length > 0) DragonN.I.CSSLSoulResolve(ids);
    else MsgToast.Show('请选中龙魂进行分解');
  }

  private tick(quality: number, isOn: boolean): void {
    const toggle = this.chsGD[quality - 1];
    this.isTicking = true;
    if (toggle) toggle.isChecked = isOn;
    this.isTicking = false;
  }

  private confirm(quality: number, func: () => void): void {
    const model = DragonM.I;
    if (quality < PRECIOUS || model.selFJState) func();
    else
      MsgBox.Ask('您选中的龙魂价值很高，是否确定分解', func, {
        cross: true,
        hasCheck: ({ isChecked }) => (model.selFJState = isChecked),
      });
  }
}
