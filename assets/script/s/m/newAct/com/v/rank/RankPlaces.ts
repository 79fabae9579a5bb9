import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { placesUpTo, UNRANKED } from '#s/m/activy/rankPrizes';
import { type RankPlace, XBActM } from '#s/m/newAct/fndBao/XBActM';
import { XBActN } from '#s/m/newAct/fndBao/XBActN';
import { HarmRankI } from './HarmRankI';

/** What stands before a holder's value, and before the value that a vacant place asks for. */
export interface ValueWording {
  Desc: string;
  Tip: string;
}

/** The places of an activity's ranking with their holders and prizes, and the player's own. */
export class RankPlaces extends CmpBse {
  sv!: List;
  myRank!: Label;
  myValue!: Label;

  private actId = 0;
  private wording: ValueWording | undefined;
  private places: RankPlace[] = [];

  override onLoad(): void {
    this.addE(EId.On_uptActRankData, this.draw);
  }

  /** Without a `wording` no values are told. */
  show(actId: number, wording?: ValueWording, tellsOwnValue = true): void {
    this.actId = actId;
    this.myValue.node.active = tellsOwnValue;
    this.wording = wording;
    const settings = Config.I.Cfg_ActRank_Data[actId];
    if (settings) XBActN.I.c_actRk(actId, [], placesUpTo(settings.RankAll));
    this.draw();
  }

  renderRow(item: Node, index: number): void {
    const { rankcfg, rwdCfg, rankLimit, data } = this.places[index];
    const holder = data?.simpRank;
    item.need('', HarmRankI).setDt({
      RankMin: rankcfg,
      RankMax: rankcfg,
      Prize: rwdCfg,
      ...(this.wording && { Desc: this.wording.Desc, Tip: this.wording.Tip + rankLimit }),
      ...(holder && { RankValue: holder.SortValue, UserId: holder.Id, ShowAreaId: holder.AreaId }),
      ...(holder && { World: holder.World, Nick: holder.Name }),
    });
  }

  private draw(news?: { ActId: number }): void {
    if (!this.actId || (news && news.ActId !== this.actId)) return;
    this.places = XBActM.I.getRkData(this.actId);
    this.sv.numItems = this.places.length;
    const { R = 0, SortValue = 0 } = XBActM.I.getActRank(this.actId)?.MyData ?? {};
    this.myRank.string = R > 0 ? String(R) : UNRANKED;
    this.myValue.string = this.wording ? this.wording.Desc + SortValue : '';
  }
}
