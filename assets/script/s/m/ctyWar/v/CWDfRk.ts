import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import type { CityPlayer } from '#types/proto';
import { CtyM } from '../CtyM';
import { CtyN } from '../CtyN';
import { CWDRIt } from './war/CWDRIt';

/** Who has beaten the most players in the city war. */
export class CWDfRk extends WinMi {
  declare static readonly I: CWDfRk | null;

  static Show(): void {
    const size = { width: 640, height: 780 };
    CtyN.I.s_rank();
    if (!CWDfRk.I) UIMgr.I.showWindowFrameMiddle<CWDfRk>({ prefabName: 'p/m/ctyWar/CWDfRk', size, title: '击败排名' });
  }

  list!: List;
  empty!: Node;
  myRank!: Label;
  myKills!: Label;

  private rows: CityPlayer[] = [];

  override start(): void {
    this.addE(EId.On_CityWarRankData, this.draw);
    this.draw();
  }

  renderRow(item: Node, index: number): void {
    item.need('', CWDRIt).sData(this.rows[index]);
  }

  private draw(): void {
    const rank = CtyM.I.gRank();
    if (!rank) return;
    this.myRank.string = rank.MyData?.Rank ? `第${rank.MyData.Rank}名` : '未上榜';
    this.myKills.string = String(rank.MyData?.Kill ?? 0);
    this.rows = rank.List.toSorted((a, b) => a.Rank - b.Rank);
    this.list.numItems = this.rows.length;
    this.empty.active = !this.rows.length;
  }
}
