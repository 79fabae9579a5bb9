import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { ScrRwdtemData } from '#s/com/actCom/records';
import { ScrRwd } from '#s/com/v/ScrRwd';
import { TaskGuide } from '../../../SYConfig';
import { SYGXZDM } from '../../../SYGXZDM';
import type { SYFB_TYPE } from '../../../stages';
import { SYTaskM } from '../../../syGuide/SYTaskM';

/** What one can achieve in a dungeon. */
export class SYAchR extends WinSm<WinFS1> {
  static Show(dungeon?: SYFB_TYPE): void {
    UIMgr.I.showWinFSmall1<SYAchR>({ prefabName: 'p/m/newAct/shenYu/v/SYAchR', title: '成就奖励' }, dungeon);
  }

  ListV!: List;

  private _SYFBType?: SYFB_TYPE;
  private _data: ScrRwdtemData[] = [];

  override onShow([dungeon]: [dungeon?: SYFB_TYPE]): void {
    if (!dungeon) {
      this.colse();
      return;
    }
    this._SYFBType = dungeon;
    SYTaskM.I.guideBindBtn(TaskGuide.Close, this.WFS.returnBtn);
    this.addE(EId.On_SYHD_AchInfo, this.fill);
    this.fill();
  }

  /** What can be claimed comes first, what was claimed last. */
  private fill(): void {
    if (!this._SYFBType) return;
    const rows = SYGXZDM.I.getAchRenders(this._SYFBType);
    this._data = rows.sort((a, b) => b.state - a.state || Number(a.id) - Number(b.id));
    this.ListV.numItems = this._data.length;
  }

  onRenderList(row: Node, index: number): void {
    row.need('', ScrRwd).setData(this._data[index]);
  }
}
