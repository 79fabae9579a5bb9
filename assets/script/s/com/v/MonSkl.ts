import type { Node } from '#engine';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';

/** A monster's skill slots. One can be chosen; activating and raising are still to come. */
export class MonSkl extends WinSm<WinFS1> {
  static Show(index = 0): void {
    UIMgr.I.showWinFSmall1<MonSkl>({ prefabName: 'p/com/MonSkl' }, index);
  }

  nde_slt!: Node;
  nde_eqList: Node[] = [];
  selectIdx = 0;

  override onShow([index]: [number?]): void {
    this.nde_eqList.forEach((slot, at) => {
      UIMgr.I.clk(slot, () => this.init(at), this);
    });
    this.init(index);
  }

  init(index = 0): void {
    this.selectIdx = index;
    this.upUi();
  }

  upUi(): void {
    const slot = this.nde_eqList[this.selectIdx];
    if (slot) this.nde_slt.position = slot.position;
  }

  sayComing(): void {
    MsgToast.Show('敬请期待...');
  }
}
