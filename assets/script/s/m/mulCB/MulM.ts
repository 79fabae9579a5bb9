import { Config } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { WorldStrFormat } from '#m/uts/texts';
import { ActM } from '#s/m/activy/ActM';
import { tierOf } from '#s/m/activy/rankPrizes';
import { RushM } from '#s/m/xinFCB/RushM';
import type { SimpleRank } from '#types/proto';
import { MulRankT } from './ids';
import type { GiftRank, Receiver, Supporter, Theme } from './records';

export { MulRankT };

function supporterOf({ Id, World, Name, Head, HeadFrame, SortValue }: SimpleRank): Supporter {
  return { uId: Id, name: WorldStrFormat(World) + Name, head: Head, headFrame: HeadFrame, fv: SortValue };
}

/** The rankings of gifts given and received. */
export class MulM extends ModBse {
  static get I(): MulM {
    return single(MulM);
  }

  /** By cool-down key: its last use, in server seconds. */
  readonly shoutTime: Partial<Record<string, number>> = {};
  /** A gift log is being shown. */
  LogActive = false;

  private readonly logUsers = new Map<string, Receiver>();

  /** The theme of an activity, by the id of either of its boards. */
  gThemeCfg(actId: number): Theme | undefined {
    return Config.I.Cfg_ActGiveTheme.find(({ ActId, SendActId }) => ActId === actId || SendActId === actId);
  }

  /** Outside the activity window, the receivers' board shows its prizes. */
  gType(actId: number, inWindow: boolean): { type: MulRankT; name: string } {
    const receivers = inWindow ? MulRankT.MainRk : MulRankT.PRank;
    const type = this.gThemeCfg(actId)?.SendActId === actId ? MulRankT.SubMRk : receivers;
    return { type, name: ActM.I().getAcvitityData(actId).Name };
  }

  gCurD(actId: number, board: MulRankT): GiftRank[] {
    const holders = (board === MulRankT.MainRk && RushM.I.rData.get(actId)?.SimpleDataRank) || [];
    return RushM.I.gRank3(actId, false).map((place) => {
      const { GiveUserCount = 0, Givers = [] } = holders.find(({ R }) => R === place.rank) ?? {};
      const AssistsLimit = tierOf(actId, place.rank)?.AssistsLimit ?? 0;
      return { ...place, AssistsLimit, GiveUserCount, rrUserInfo: Givers.map(supporterOf) };
    });
  }

  gMyData(actId: number): { R: number; SortValue: number } {
    return RushM.I.rData.get(actId)?.MyData ?? { R: 0, SortValue: 0 };
  }

  /** The name has its server's prefix already. */
  forMatRushD({ uId, name, head, headFrame }: Supporter): Receiver {
    return { UserId: uId, World: '', Nick: name, Head: head, HeadFrame: headFrame };
  }

  opnRecPan(receiver: Receiver | null, itemId: number, actId: number): void {
    Views.MCBSed.Show(receiver, itemId, actId);
  }

  sLogUserLi(user: Receiver): void {
    this.logUsers.set(String(user.UserId), user);
  }

  gLogUserLi(userId: string | number): Receiver | undefined {
    return this.logUsers.get(String(userId));
  }

  clearLogLi(): void {
    this.logUsers.clear();
    this.LogActive = false;
  }

  /** The seconds that the key must still wait. At 0 its cool-down starts anew. */
  takeTurn(key: string, coolDown: number): number {
    const wait = Math.max(0, (this.shoutTime[key] ?? -Infinity) + coolDown - Now());
    if (!wait) this.shoutTime[key] = Now();
    return wait;
  }
}
