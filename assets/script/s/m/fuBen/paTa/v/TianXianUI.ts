import { EId } from '#m/net/EId';
import type { PasRnk } from '#s/m/stage/v/PasRnk';
import type { S2CAllRank } from '#types/proto';
import { ToweM } from '../ToweM';
import { ToweN } from '../ToweN';
import { TOWERTYPE } from '../towers';
import { TowerPage } from './TowerPage';
import { TXTRk } from './TXTRk';

const IN_FLOORS = 1;

/** The heavenly-fairy tower's page, which also has a ranking. */
export class TianXianUI extends TowerPage {
  override tower = TOWERTYPE.TIANXIAN;
  ranks: PasRnk[] = [];

  override start(): void {
    this.addE(EId.On_TX_Rank, this.refRak);
    this.addE(EId.On_TianXian_Join, this.colse);
    this.refRak();
    super.start();
  }

  override upUi(): void {
    ToweM.I.TowerType = this.tower;
    ToweN.I.getRank(this.tower);
    super.upUi();
  }

  openRanking(): void {
    ToweM.I.TowerType = this.tower;
    TXTRk.Show('天仙塔排名', 1);
  }

  private refRak(reply?: S2CAllRank): void {
    for (const [at, cell] of this.ranks.entries()) cell.stData(reply?.SimpleDataRank[at], at + 1, IN_FLOORS);
  }
}
