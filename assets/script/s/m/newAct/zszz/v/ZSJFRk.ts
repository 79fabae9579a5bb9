import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ZszzM } from '../ZszzM';
import { ZszzN } from '../ZszzN';
import { ZSJFRI } from './ZSJFRI';

/** The score race's ranking of a zone. */
export class ZSJFRk extends WinSm<WinFS1> {
  static Show(zone: number): void {
    const size = { width: 650, height: 788 };
    UIMgr.I.showWinFSmall1<ZSJFRk>({ prefabName: 'p/m/newAct/zszz/com/ZSJFRk', size, title: '排行详情' }, zone);
  }

  sv!: List;
  empty!: Node;
  own!: Label;

  private zone = 0;

  private get places() {
    const ranking = ZszzM.I.race._scoreRaceRank;
    return ranking?.RegionId === this.zone ? ranking.Rank : [];
  }

  override onShow([zone]: [number]): void {
    this.zone = zone;
    this.addEach([EId.On_ScoreRaceRank, EId.On_ScoreRaceMyRank], this.draw);
    this.addE(EId.On_StateInfo, this.ask);
    this.addE(EId.On_SubClose, this.colse);
    this.ask();
  }

  renderRow(row: Node, index: number): void {
    row.need('', ZSJFRI).upt(this.places[index]);
  }

  /** The own place moves with those of the others. */
  private ask(): void {
    ZszzN.I.sendScoreMySort();
    ZszzN.I.sendScoreRaceRank(this.zone);
  }

  private draw(): void {
    const { race, myRegionId } = ZszzM.I;
    this.sv.numItems = this.places.length;
    this.empty.active = this.places.length === 0;
    const isOwn = this.zone === myRegionId && race._scoreRaceMyRank > 0;
    this.own.string = isOwn ? `我的排名：第${race._scoreRaceMyRank}名　积分：${race._MyScore}` : '我的排名：未上榜';
  }
}
