import type { Label } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import type { S2CAllRank } from '#types/proto';
import { ToweM } from '../ToweM';
import { ToweN } from '../ToweN';
import { TOWERTYPE } from '../towers';
import type { TXItem } from './TXItem';

/** By the window's parameter, from 1. */
const RANKED = [TOWERTYPE.TIANXIAN, TOWERTYPE.ZHANSHENG, TOWERTYPE.BAOSHI, TOWERTYPE.XIANTONG];

/** The ten who have climbed highest in a tower. */
export class TXTRk extends WinMi {
  static Show(title: string, TowType: number): void {
    UIMgr.I.showWindowFrameMiddle({ prefabName: 'p/m/arena/compet/TXTRk', title }, TowType);
  }

  rows: TXItem[] = [];
  rkLab!: Label;
  maxLab!: Label;

  override onShow([TowType]: [number]): void {
    E.I.addE(EId.On_TowerAll_Rank, this.refRak, this);
    if (ToweM.I.TowerType) ToweN.I.C2SAllRank(ToweM.I.TowerType);
    if (RANKED[TowType - 1]) this.maxLab.string = `${ToweM.I.getLastStage(RANKED[TowType - 1])}层`;
    for (const [index, row] of this.rows.entries()) row.init(index);
  }

  private refRak({ SimpleDataRank, MyData }: S2CAllRank): void {
    for (const [index, row] of this.rows.entries()) row.upt(SimpleDataRank[index], index);
    const own = MyData?.R ?? 0;
    this.rkLab.string = own && own <= this.rows.length ? `第${own}名` : '未上榜';
  }
}
