import type { Node } from '#engine';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { PickYield } from '#s/com/v/PickYield';
import { MOST_OFFERED } from '../ids';
import { ShengWM } from '../ShengWM';
import { ShengWN } from '../ShengWN';

/** Decomposes the relics that the player picks. */
export class SWFenJ extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<SWFenJ>({ prefabName: 'p/m/shengW/SWFenJ' });
  }

  pick!: PickYield;
  takeButton!: Node;

  override onShow(): void {
    this.pick.takeButton = this.takeButton;
    this.pick.yieldOf = (relics) =>
      Object.entries(ShengWM.I.GSWFenj(relics.map(({ itemData }) => itemData.Id))).map(([id, N = 0]) => ({
        IId: Number(id),
        N,
      }));
    this.pick.onDraw = (cell, relic) => cell.markAsBetter(ShengWM.I.isBetter(relic));
    this.addEach([EId.On_ShengWuSmelt, EId.On_Bag_Item_Change], this.draw);
    this.draw();
  }

  submit(): void {
    if (this.pick.picked.length > 0) ShengWN.I.c_ShengWFenj(this.pick.pickedIds);
    else MsgToast.ShowWithColor('当前没有可分解的圣物装备');
  }

  private draw(): void {
    this.pick.show(ShengWM.I.getSengWBagData().slice(0, MOST_OFFERED));
  }
}
