import type { Label, Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinMi } from '#m/ui/WinMi';
import { ActComM } from '#s/com/actCom/ActComM';
import type { TimeDw } from '#s/com/TimeDw';
import { placesUpTo, UNRANKED } from '#s/m/activy/rankPrizes';
import { HarmRank_TYPE } from '#s/m/newAct/com/kinds';
import { type RankPlace, XBActM } from '#s/m/newAct/fndBao/XBActM';
import { XBActN } from '#s/m/newAct/fndBao/XBActN';
import { HarmRankI } from './HarmRankI';

/** The damage ranking of an activity: its places with holders and prizes, and the player's own. */
export class HarmRank extends WinMi {
  static I: HarmRank | null = null;

  static Show(title: string, actId: number, type = HarmRank_TYPE.Normall): void {
    UIMgr.I.showWindowFrameMiddle({ prefabName: 'p/m/newAct/com/rank/HarmRank', title }, actId, type);
  }

  sv!: List;
  myRank!: Label;
  timeRow!: Node;
  TimeLayout!: TimeDw;
  timeLb!: Label;
  RichDesc2!: RichText;

  private actId = 0;
  private type = HarmRank_TYPE.Normall;
  private places: RankPlace[] = [];

  override onShow([actId, type]: [number?, HarmRank_TYPE?]): void {
    HarmRank.I = this;
    E.I.addE(EId.On_uptActRankData, this.draw, this);
    this.uptActId(actId);
    this.type = type ?? this.type;
    const settings = Config.I.Cfg_ActRank_Data[this.actId];
    if (settings) XBActN.I.c_actRk(this.actId, [], placesUpTo(settings.RankAll));
    const isTimed = this.type === HarmRank_TYPE.DamageRank;
    this.RichDesc2.string = isTimed ? '奖励通过邮件发放' : '伤害排行榜每天<color=#12a710>24点</c>重置';
    this.timeRow.active = isTimed;
    Object.assign(this.TimeLayout, { timeLb: this.timeLb, prefix: '剩余时间：', timeFm: 'd天H时i分' });
    if (isTimed) ActComM.I.setEndTime(this.TimeLayout, this.actId);
  }

  override onDestroy(): void {
    if (HarmRank.I === this) HarmRank.I = null;
  }

  uptActId(actId?: number): void {
    this.actId = actId || this.actId;
  }

  showTimes(): void {
    Views.ActTmTip.Show(this.actId);
  }

  renderRow(item: Node, index: number): void {
    const { rankcfg, rwdCfg, rankLimit, data } = this.places[index];
    const holder = data?.simpRank;
    item.need('', HarmRankI).setDt({
      ...{ RankMin: rankcfg, RankMax: rankcfg, Prize: rwdCfg },
      ...(this.type === HarmRank_TYPE.DamageRank && { Desc: '伤害:', Tip: `伤害达到:${rankLimit}` }),
      ...(holder && { RankValue: holder.SortValue, UserId: holder.Id, ShowAreaId: holder.AreaId }),
      ...(holder && { World: holder.World, Nick: holder.Name }),
    });
  }

  private draw(news?: { ActId: number }): void {
    if (!this.actId || (news && news.ActId !== this.actId)) return;
    this.places = XBActM.I.getRkData(this.actId);
    this.sv.numItems = this.places.length;
    const own = XBActM.I.getActRank(this.actId)?.MyData?.R ?? 0;
    this.myRank.string = own > 0 ? String(own) : UNRANKED;
  }
}
