import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { type ItemCount, String2Items } from '#m/uts/itemTexts';
import { BgItem } from '#s/com/item/BgItem';
import { ShowItems } from '#s/com/item/itemLists';
import { BHTmM } from '../BHTmM';

/** The grand prizes of all floors, and those of the current one. */
export class FnRPrv extends WinSm<WinFS1> {
  static Show(actId: number): void {
    UIMgr.I.showWinFSmall1<FnRPrv>({ prefabName: 'p/m/newAct/bhtm/FnRPrv', title: '奖励预览' }, actId);
  }

  L_ListV!: List;
  lbl_Floor!: Label;
  scr_Cont2!: Node;

  private Arr_Rewards: ItemCount[] = [];

  override onShow([actId]: [number]): void {
    const floor = BHTmM.I.curFloor || 1;
    this.lbl_Floor.string = `${floor}层大奖预览`;
    ShowItems(this.scr_Cont2, BHTmM.I.gCurStageCfgData(floor, actId)?.Rewards ?? '');
    const rows = Config.I.Cfg_Ruins_Floor_Data.filter(({ ActId }) => !actId || ActId === actId);
    this.Arr_Rewards = rows.flatMap(({ Rewards }) => String2Items(Rewards));
    this.L_ListV.numItems = this.Arr_Rewards.length;
  }

  renderCell(cell: Node, index: number): void {
    const { id, num } = this.Arr_Rewards[index];
    BgItem.of(cell)?.fill({ IId: id, N: num }, { needName: false });
  }
}
