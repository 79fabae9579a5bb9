import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { SYDTM } from '../SYDTM';
import { SYDTN } from '../SYDTN';
import { SKRkIt } from './SKRkIt';

/** The final ranking of a season. */
export class SKRank extends WinSm<WinFS1> {
  static Show(season: number): void {
    UIMgr.I.showWinFSmall1<SKRank>({ prefabName: 'p/m/newAct/honrFm/SKRank', title: '赛季排行' }, season);
  }

  list!: List;
  private season = 0;

  override onShow([season]: [number]): void {
    this.season = season;
    this.addE(EId.On_SYDT_RANK, this.draw);
    SYDTN.I.c_C2SShenYuHallSeasonRank(season);
  }

  private draw(): void {
    this.list.numItems = SYDTM.I.getSYDTRanks(this.season)?.length ?? 0;
  }

  renderRow(row: Node, index: number): void {
    const entry = SYDTM.I.getSYDTRanks(this.season)?.[index];
    if (entry) row.need('', SKRkIt).setData(entry);
  }
}
