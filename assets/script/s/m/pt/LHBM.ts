import { RoleM } from '#m/mgr/RoleM';
import { Game } from '#m/sdk/Game';
import { ModBse } from '#m/ui/ModBse';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { DAY } from '#m/uts/timeUnits';
import type { CpsRPRole, S2CCpsRPGetCfgInfo, S2CCpsRPPlayerData } from '#types/proto';
import { FEN_PER_YUAN } from './ids';

/** The state of the red-packet cash activity. */
export class LHBM extends ModBse {
  static get I(): LHBM {
    return single(LHBM);
  }

  readonly playerMap = new Map<number, CpsRPRole>();
  actCfgInfo: S2CCpsRPGetCfgInfo | null = null;
  /** The role for which the join page joins; for any other it switches. */
  unJoinUid = 0;
  private latest: S2CCpsRPPlayerData | null = null;

  get playerData(): S2CCpsRPPlayerData | null {
    return this.latest;
  }

  set playerData(data: S2CCpsRPPlayerData) {
    for (const role of data.PlayerData) this.playerMap.set(role.PlayerId, role);
    this.latest = data;
    const { UserId } = RoleM.I.d;
    this.unJoinUid = this.gCurrUid() && this.playerMap.has(UserId) ? 0 : UserId;
  }

  get bindState(): boolean {
    return this.latest?.AccountData?.BondStatus === 1;
  }

  rmbFormat(fen: number): string {
    return String(fen / FEN_PER_YUAN);
  }

  gCurrUid(): number {
    return this.latest?.AccountData?.SelectPlayerId ?? 0;
  }

  /** 1 while it runs on this server. */
  actState(): number {
    if (!this.actCfgInfo?.IsBegin) return 0;
    const { StartDate, EndDate, ActDuration } = this.actCfgInfo;
    const opening = Now() - DAY * Math.max(Game.I.ServerOpenAge - 1, 0);
    return Number(opening >= StartDate && opening <= EndDate && Now() < opening + ActDuration * DAY);
  }
}
