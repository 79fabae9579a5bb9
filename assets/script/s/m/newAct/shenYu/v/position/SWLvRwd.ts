import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { showEntries } from '#s/com/item/itemLists';

/** The rewards of one god position. */
export class SWLvRwd extends WinSm<WinFS1> {
  static Show(position: number): void {
    UIMgr.I.showWinFSmall1<SWLvRwd>({ prefabName: 'p/m/newAct/shenYu/v/SWLvRwd', title: '奖励展示' }, position);
  }

  words!: Label;
  prizes!: Node;

  override onShow([position]: [number]): void {
    const row = Config.I.Cfg_ShenWei_Data[position];
    this.words.string = `晋升【${row?.GodName ?? ''}】可获得`;
    showEntries(this.prizes, row?.Prize ?? '', { needName: true });
  }
}
