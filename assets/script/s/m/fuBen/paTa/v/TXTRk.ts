import { Button, type Label, type Node } from '#engine';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import { SetGrey } from '#m/uts/sprites';
import type { S2CAllRank, SimpleRank } from '#types/proto';
import { ToweM } from '../ToweM';
import { ToweN } from '../ToweN';
import { TOWERTYPE } from '../towers';
import type { TXItem } from './TXItem';

/** By the window's parameter, from 1. */
const RANKED = [TOWERTYPE.TIANXIAN, TOWERTYPE.ZHANSHENG, TOWERTYPE.BAOSHI, TOWERTYPE.XIANTONG];

function offer(arrow: Node, leadsOn: boolean): void {
  arrow.need('', Button).interactable = leadsOn;
  SetGrey(arrow.children[0], !leadsOn);
}

/** The ten who have climbed highest in a tower. */
export class TXTRk extends WinMi {
  static Show(title: string, TowType: number): void {
    UIMgr.I.showWindowFrameMiddle<TXTRk>({ prefabName: 'p/m/arena/compet/TXTRk', title }, TowType);
  }

  rows: TXItem[] = [];
  rkLab!: Label;
  maxLab!: Label;
  pgLab!: Label;
  btnPrev!: Node;
  btnNext!: Node;
  myIndex = 0;
  TowType = 0;
  totalP = 1;
  currPg = 1;
  pageDt: (readonly SimpleRank[])[] = [];

  override onShow([TowType]: [number]): void {
    this.TowType = TowType;
    this.addE(EId.On_TowerAll_Rank, this.refRak);
    if (ToweM.I.TowerType) ToweN.I.C2SAllRank(ToweM.I.TowerType);
    if (RANKED[TowType - 1]) this.maxLab.string = `${ToweM.I.getLastStage(RANKED[TowType - 1])}层`;
    for (const [index, row] of this.rows.entries()) row.init(index);
  }

  turnBack(): void {
    this.turnTo(this.currPg - 1);
  }

  turnOn(): void {
    this.turnTo(this.currPg + 1);
  }

  upt(): void {
    const page = this.pageDt[this.currPg - 1];
    if (page) for (const [index, row] of this.rows.entries()) row.upt(page[index], index);
    offer(this.btnPrev, this.currPg > 1);
    offer(this.btnNext, this.currPg < this.totalP);
    this.pgLab.string = `${this.currPg}/${this.totalP}`;
    this.rkLab.string = this.myIndex && this.myIndex <= this.rows.length ? `第${this.myIndex}名` : '未上榜';
  }

  private turnTo(page: number): void {
    if (page < 1 || page > this.totalP) return;
    this.currPg = page;
    this.upt();
  }

  private refRak({ SimpleDataRank, MyData }: S2CAllRank): void {
    this.myIndex = MyData?.R ?? 0;
    this.pageDt = [SimpleDataRank];
    this.totalP = this.currPg = 1;
    this.upt();
  }
}
