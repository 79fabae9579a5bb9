import { Config } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { groupItems, placesUpTo, tiersOf } from '#s/m/activy/rankPrizes';
import { RushM } from '#s/m/xinFCB/RushM';
import type { S2CGetActRankData, S2CGetActXunBaoInfo, SimpleRank } from '#types/proto';

/** A place of a hunt's ranking: its number, its prize, the value that it asks for and, if anybody holds it, who. */
export interface RankPlace {
  rankcfg: number;
  rwdCfg: string;
  rankLimit: number;
  data?: { simpRank: SimpleRank };
}

/** Under "i/com/g/", by a prize's category. */
const CORNER_MARKS = ['', 'img_pet_jingying', 'img_pet_shishi', 'img_pet_chuanshuo', 'img_pet_shenhua'];

/** What the server has told of the treasure hunts, by activity id. */
export class XBActM extends ModBse {
  static get I(): XBActM {
    return single(XBActM);
  }

  /** The activity's badge is lit only until its draw page is opened. */
  readonly redTmp: Partial<Record<number, boolean>> = {};
  /** The hunt window is open. */
  UIOpen = false;
  /** The function whose row of `Cfg_WareHouse_Data` is the hunts' warehouse. */
  readonly XBWhFunId = 120_000;

  private readonly stages = new Map<number, number>();
  private readonly infos = new Map<number, S2CGetActXunBaoInfo>();
  private readonly skipped = new Set<number>();

  setXBInfo(info: S2CGetActXunBaoInfo): void {
    this.infos.set(info.ActId, info);
  }

  getXBInfo(actId: number): S2CGetActXunBaoInfo | undefined {
    return this.infos.get(actId);
  }

  setStage(actId: number, stage: number): void {
    this.stages.set(actId, stage);
  }

  /** The stage of a hunt in stages; in the second of the sword hunt the small demons are there. */
  getZSRSState(actId: number): number {
    return this.stages.get(actId) ?? 0;
  }

  /** The rankings of all activities come in one message and lie in one store. */
  getActRank(actId: number): S2CGetActRankData | undefined {
    return RushM.I.rData.get(actId);
  }

  getRkData(actId: number): RankPlace[] {
    const holders = this.getActRank(actId)?.SimpleDataRank;
    if (!holders) return [];
    const tiers = tiersOf(actId);
    return placesUpTo(Config.I.Cfg_ActRank_Data[actId]?.RankAll || holders.length).map((place) => {
      const tier = tiers.find(({ RankMax }) => place <= RankMax);
      const simpRank = holders.find(({ R }) => R === place);
      const rwdCfg = tier ? groupItems(actId, tier.GroupPrize) || tier.BasePrize : '';
      return { rankcfg: place, rwdCfg, rankLimit: tier?.RankLimit ?? 0, data: simpRank && { simpRank } };
    });
  }

  getSkip(actId: number): boolean {
    return this.skipped.has(actId);
  }

  setSkip(actId: number, on: boolean): void {
    if (on) this.skipped.add(actId);
    else this.skipped.delete(actId);
  }

  /** 1 the parade, 2 the layout with the second overlay, else the plain one. */
  getTemplate(actId: number): number {
    return Config.I.Cfg_ActXunBao[actId]?.Template ?? 0;
  }

  getFndTitle(actId: number): string {
    return Config.I.Cfg_ActXunBao[actId]?.TitleImg ?? '';
  }

  /** The verb of a draw. */
  getFndBtnN(actId: number): string {
    return Config.I.Cfg_ActXunBao[actId]?.BtnName || '寻宝';
  }

  gJbSp(category: number): string {
    return CORNER_MARKS[category] ?? '';
  }
}
