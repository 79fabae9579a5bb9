import { Config } from '#m/cfg/Config';
import type * as Msg from '#types/proto';
import type { SectM } from '../SectM';

const SEATS_FOR_ADDITION = 2;

const points = (...all: [number, number][]) => all.map(([x, y]) => ({ x, y }));

/** The five mountains, whose seats the sects guard. */
export class Mountains {
  MonAllPInfo: Msg.S2CSectIMInfo | null = null;
  selecInx = 1;
  /** The page shows the seats of `selecInx`, not the five peaks. */
  openMontn = false;
  myMountain = 0;
  MyMonPos = 0;
  /** When the own seat pays next. */
  Timestamp = 0;
  /** No seat may be challenged before this. */
  FightTstamp = 0;
  robbery: Msg.S2CSectIMRobbed | null = null;
  readonly WZ_Point = points([0, 265], [-205, 100], [205, 50], [-5, -30], [-215, -185], [215, -225], [5, -270]);
  readonly Mon_Point = points([210, 400], [-160, 50], [130, 100], [200, -100], [-170, 335]);

  constructor(private readonly sect: SectM) {}

  getMonInfo() {
    if (!this.MonAllPInfo) return undefined;
    const { Players } = this.MonAllPInfo;
    const held = Players.filter(({ UserId }) => UserId);
    const haveNum = held.filter(({ SectId }) => SectId === this.sect.SectInfo?.Id).length;
    const AddExp = haveNum >= SEATS_FOR_ADDITION ? (Config.I.Cfg_Sect_OccupyNum_Data[haveNum]?.Addition ?? 0) : 0;
    return { AllNum: held.length, haveNum, length_N: Players.length, AddExp };
  }

  /** In ten-thousandths. */
  getPosAdd(seat: number): number {
    return Config.I.Cfg_Sect_Seat_Data[seat]?.Addition ?? 0;
  }

  /** The seconds between two payouts. */
  getSendReward(): string {
    return String(Config.I.Cfg_Config_Sect_Data.SendRewardTime ?? '');
  }
}
