import type { Label, Node, Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { S2CTTRankData, TTPlayer } from '#types/proto';
import { croTTiN } from '../croTTiN';
import { TTiRKItm } from './TTiRKItm';

enum RankTab {
  board,
  prizes,
}

/** The ladder's board, and the season prizes by place. */
export class TTiRank extends WinSm<WinFS1> {
  static Show(tab: number): void {
    const size = { width: 650, height: 842 };
    UIMgr.I.showWinFSmall1<TTiRank>({ prefabName: 'p/m/newAct/crosTTi/TTiRank', size, title: '排行榜' }, tab);
  }

  togConTab: Toggle[] = [];
  lbl_title1!: Label;
  lbl_title2!: Label;
  lbl_MyRank!: Label;
  lbl_Tip!: Label;
  no_Data!: Node;
  src_View!: List;

  curType = RankTab.board;
  RankData: S2CTTRankData | null = null;

  private readonly cfg_PrizeArr = Config.I.Cfg_TTRankPrize_Data;
  private places: TTPlayer[] = [];

  override onShow([tab]: [RankTab]): void {
    this.curType = tab;
    this.addE(EId.On_TianTi_Rank, this.take);
    this.addE(EId.On_Tip_close, this.colse);
    this.togConTab[tab].isChecked = true;
    this.draw();
    croTTiN.I.CSTTRankData();
  }

  onTab(): void {
    const tab = this.togConTab.findIndex(({ isChecked }) => isChecked);
    if (tab < 0 || tab === this.curType) return;
    this.curType = tab;
    this.draw();
  }

  renderRow(row: Node, index: number): void {
    const view = row.need('', TTiRKItm);
    if (this.curType === RankTab.prizes) view.setPrizeData(this.cfg_PrizeArr[index]);
    else view.setUserData(this.places[index], () => this.colse());
  }

  private take(ranking: S2CTTRankData): void {
    this.RankData = ranking;
    this.places = [...ranking.Rank].sort((a, b) => a.NowRank - b.NowRank);
    this.draw();
  }

  private draw(): void {
    const isBoard = this.curType === RankTab.board;
    const rows = isBoard ? this.places : this.cfg_PrizeArr;
    this.lbl_title1.string = isBoard ? '排名' : '排行';
    this.lbl_title2.string = isBoard ? '角色信息' : '奖励';
    this.lbl_Tip.string = isBoard ? '排行榜数据每分钟刷新1次' : '赛季结束后通过邮件发放奖励';
    this.lbl_MyRank.string = String(this.RankData?.MyRank || '未上榜');
    this.no_Data.active = isBoard && rows.length === 0;
    this.src_View.numItems = rows.length;
    this.src_View.updateAll();
    if (rows.length) this.src_View.scrollTo(0, 0);
  }
}
