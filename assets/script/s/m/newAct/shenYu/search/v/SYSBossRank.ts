import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import type { ExploreTaskBaseInfo } from '#types/proto';
import { GridType, SearchTaskType } from '../../SYConfig';
import { SYSearchM } from '../SYSearchM';
import { SYSearchN } from '../SYSearchN';
import { SYSBossRankItem } from './SYSBossRankItem';

const PLACES = 4;

/** What the four camps have done to one boss of the exploration. */
export class SYSBossRank extends WinMi {
  static Show(block: number): void {
    UIMgr.I.showWindowFrameMiddle<SYSBossRank>(
      { prefabName: 'p/m/newAct/shenYu/search/SYSBossRank', title: '阵营排行' },
      block,
    );
  }

  list!: List;

  private block = 0;

  override onShow([block]: [block: number]): void {
    this.block = block;
    this.addE(EId.On_SYSearch_UpdateBossRankData, this.draw);
    this.addE(EId.On_SYSearch_UpdateMapInfo, this.onUpdateMapInfo);
    const hasGone = (type: GridType | 0, place: number) => type === GridType.SearchBoss && place === this.block;
    this.addE(EId.On_SYMap_DelBuild, (type, place) => hasGone(type, place) && this.colse());
    SYSearchN.I.c_C2JSZExploreBattleBossRank(block);
  }

  private onUpdateMapInfo(kind: ExploreTaskBaseInfo): void {
    if (SYSearchM.I.isUpdateTaskCloseView(SearchTaskType.Boss, kind)) this.colse();
  }

  private draw(): void {
    this.list.numItems = PLACES;
  }

  renderPlace(row: Node, index: number): void {
    const entry = SYSearchM.I.getBossRnking(this.block)[index];
    row.need('', SYSBossRankItem).setData(index + 1, entry?.k, entry?.v);
  }
}
