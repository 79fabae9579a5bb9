import { Config, type Row } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { ThmGM } from '#s/m/newAct/thmGft/ThmGM';
import { Offer } from './kinds';

type BannerRow = Row<'Cfg_ActBanner_Data'>;

/** The offer that a strip advertises. */
export interface BannerInfo {
  funcId: number;
  bgPic: string;
  desPic: string;
  iconPic: string;
  isOpen: number;
  sort: number;
  value: number;
  /** The layout. */
  type: number;
  buyed: boolean;
}

/** An open offer beats every closed one. */
const OPEN_WEIGHT = 1_000_000_000;

function standingOf({ Id, FuncId, Value }: BannerRow): { isOpen: boolean; value: number; buyed: boolean } {
  const { d } = RoleM.I;
  const themed = (owned: number) => {
    const tab = Config.I.Cfg_Client_Func_Data[FuncId]?.Tab ?? 0;
    return { isOpen: ThmGM.I.isOpen(tab), value: owned ? 0 : Value, buyed: false };
  };
  const card = (buyed: boolean) => ({ isOpen: OpenLmtM.isOpen(FuncId), value: buyed ? 0 : Value, buyed });
  switch (Id) {
    case Offer.amulet:
      return themed(d.ZhanLiHuFuOpen);
    case Offer.fortuneBeast:
      return themed(d.ZhaoCaiPiXiuOpen);
    case Offer.lamp:
      return themed(d.AladdinLampOpen);
    case Offer.monthCard:
      return card(d.MonthCard > Now());
    case Offer.lifeCard:
      return card(d.LifeCard > 0);
    case Offer.firstRecharge:
      return { isOpen: !d.FirstRechargeGiftStateNew, value: d.FirstRechargeGiftStateNew ? 1 : Value, buyed: false };
    default:
      return { ...card(false), value: 0 };
  }
}

/** Chooses the paid privilege that activity pages advertise. */
export class BannerM extends ModBse {
  static get I(): BannerM {
    return single(BannerM);
  }

  gInfo(type = 0): BannerInfo | undefined {
    const offers = Config.I.Cfg_ActBanner_Data.map((row): BannerInfo => {
      const { isOpen, ...standing } = standingOf(row);
      const [bgPic, desPic, iconPic] = type
        ? [row.BgPic1, row.DesPic1, row.IconPic1]
        : [row.BgPic, row.DesPic, row.IconPic];
      return { type, funcId: row.FuncId, bgPic, desPic, iconPic, sort: row.Sort, isOpen: Number(isOpen), ...standing };
    });
    const weight = ({ isOpen, value, sort }: BannerInfo) => OPEN_WEIGHT * isOpen + value + sort;
    return offers.sort((a, b) => weight(b) - weight(a))[0];
  }
}
