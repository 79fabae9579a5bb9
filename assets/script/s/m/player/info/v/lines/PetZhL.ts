import type { Label } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { PInfoM } from '../../PInfoM';

/** The infusion (注灵) of one of another player's lines. */
export class PetZhL extends WinSm<WinFS1> {
  static Show(type: number): void {
    UIMgr.I.showWinFSmall1<PetZhL>({ prefabName: 'p/m/player/info/PetZhL', title: '注灵' }, type);
  }

  zlnd!: ZhanLiNode;
  ZLlv!: Label;
  /** Life, attack and defence. */
  cur_S!: Label;
  cur_G!: Label;
  cur_F!: Label;

  override onShow([type]: number[]): void {
    const { lv, attr } = PInfoM.T(type).gZLInfo();
    this.zlnd.show(attr.fightValue);
    this.ZLlv.string = `注灵Lv.${lv}`;
    for (const [at, label] of [this.cur_S, this.cur_G, this.cur_F].entries())
      label.string = `+${attr.attrs[at]?.value ?? 0}`;
  }
}
