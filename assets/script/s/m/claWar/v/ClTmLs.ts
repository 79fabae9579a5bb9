import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ClaM } from '../ClaM';
import { ClaN } from '../ClaN';
import { ClWLIt } from './ClWLIt';

/** All clan teams, for a player who is in one. */
export class ClTmLs extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<ClTmLs>({ prefabName: 'p/m/claWar/ClTmLs', title: '战队列表' });
  }

  list!: List;
  noDataTip!: Node;

  override onShow(): void {
    this.addE(EId.On_GetAllFTList, this.showTeams);
    ClaN.I.gFtList();
  }

  override onDestroy(): void {
    ClaM.I.clearData();
  }

  renderRow(item: Node, index: number): void {
    const team = ClaM.I.gFTListInfo()[index];
    if (team) item.need('', ClWLIt).init(team);
  }

  private showTeams(): void {
    this.list.numItems = ClaM.I.gFTListInfo().length;
    this.noDataTip.active = this.list.numItems === 0;
  }
}
