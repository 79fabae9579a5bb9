import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { WorldStrFormat } from '#m/uts/texts';
import { placesUpTo, UNRANKED } from '#s/m/activy/rankPrizes';
import { type RankPlace, XBActM } from '#s/m/newAct/fndBao/XBActM';
import { XBActN } from '#s/m/newAct/fndBao/XBActN';
import { BJYSQI } from './BJYSQI';

/** The ranks of a worship with their prizes. */
export class BJYSRk extends WinSm<WinFS1> {
  static Show(actId: number): void {
    UIMgr.I.showWinFSmall1<BJYSRk>({ prefabName: 'p/m/newAct/bjys/BJYSRk', title: '祈福榜' }, actId);
  }

  list!: List;
  myRank!: Label;
  myScore!: Label;

  private actId = 0;
  private places: RankPlace[] = [];

  override onShow([actId]: [number]): void {
    this.actId = actId;
    this.addE(EId.On_uptActRankData, (news?: { ActId: number }) => news?.ActId === actId && this.draw());
    XBActN.I.c_actRk(actId, [], placesUpTo(Config.I.Cfg_ActRank_Data[actId]?.RankAll ?? 0));
  }

  renderRow(item: Node, index: number): void {
    const { rankcfg, rwdCfg, rankLimit, data } = this.places[index];
    const holder = data?.simpRank;
    item.need('', BJYSQI).init({
      rank: rankcfg,
      bPrize: rwdCfg,
      PrizeContent: '祈福积分',
      RankLimit: rankLimit,
      PrizeTitle: rankLimit ? '祈福积分达到{0}可上榜' : '',
      ...(holder && { uId: holder.Id, head: holder.Head, headFrame: holder.HeadFrame, fv: holder.SortValue }),
      name: holder && WorldStrFormat(holder.World) + holder.Name,
    });
  }

  private draw(): void {
    this.places = XBActM.I.getRkData(this.actId);
    this.list.numItems = this.places.length;
    const { R = 0, SortValue = 0 } = XBActM.I.getActRank(this.actId)?.MyData ?? {};
    this.myRank.string = R > 0 ? String(R) : UNRANKED;
    this.myScore.string = `祈福积分 ${SortValue}`;
  }
}
