import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import type { Outcomes } from '#m/ui/OpenRequests';
import { isClockSure, Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { MINUTE } from '#m/uts/timeUnits';
import { GiftPkM } from '#s/com/giftPk/GiftPkM';
import { RDM } from '#s/m/redDot/RDM';
import { RedN } from '#s/m/redDot/RedN';
import { RId } from '#s/m/redDot/RId';
import { ProtoId, type S2CGetActShopList, type S2CGetWishGiftData, type S2CJoinActive } from '#types/proto';
import { ActComM } from './ActComM';

const SEEN = 0;

/** The messages that all activities share: times, scenes, badges and the list of gift packs. */
export class ActComN extends NetBse {
  static get I(): ActComN {
    return single(ActComN);
  }

  private clock?: TimerHandle;
  /** By activity, when its next round was last asked for. */
  private readonly askedAt = new Map<number, number>();
  private running = '';

  override init(): void {
    this.hear(ProtoId.S2CActTimes_ID, ({ Times }) => ActComM.I.setTimes(Times));
    this.hear(ProtoId.S2CGetActShopList_ID, this.takeGoods);
    this.hearDone(ProtoId.S2CGetWishGiftData_ID, (reply) => this.takeGifts(reply));
    this.hearDone(ProtoId.S2CReceiveWishGift_ID, ({ ActId }) => this.C2SGetWishGiftData(ActId));
    this.addE(EId.On_Game_ServerAge, this.askTimes);
    this.clock = TaskQueue.I.setInterval(() => this.followRounds(), 1000);
  }

  override onDrop(): void {
    TaskQueue.I.clearInterval(this.clock);
  }

  CSGetActTimes(AId: number): void {
    this.send(ProtoId.C2SGetActTimes_ID, { AId });
  }

  C2SJoinActive({ AId }: { AId: number }, outcomes?: Outcomes<S2CJoinActive>): boolean {
    return this.ask(ProtoId.C2SJoinActive_ID, { AId }, outcomes);
  }

  C2SLeaveActive(AId: number): void {
    this.ask(ProtoId.C2SLeaveActive_ID, { AId });
  }

  CSMergeGetFirPrize(FuncId: number): void {
    this.ask(ProtoId.C2SMergeGetFirPrize_ID, { FuncId });
  }

  /** The reply fills `GiftPkM` and raises `On_ActShopData`. */
  C2SGetActShopList(Aid: number): void {
    this.send(ProtoId.C2SGetActShopList_ID, { Aid });
  }

  /** The reply fills `giftData` of `GiftPkM` and raises `On_S2CGetWishGiftData`. */
  C2SGetWishGiftData(ActId: number): void {
    this.send(ProtoId.C2SGetWishGiftData_ID, { ActId });
  }

  /** Fresh gift data follow. An investment pays by the `Day`, from 1. */
  C2SReceiveWishGift(ActId: number, GiftId: number, Day = 0): void {
    this.ask(ProtoId.C2SReceiveWishGift_ID, { ActId, GiftId, Day }, { quiet: true });
  }

  /** The activity's page has been seen. */
  cHideRed(actId: number): void {
    this.putOutDot(actId);
    RedN.I.c_C2SAnyRedPoint(RId.ActBase + actId, SEEN);
  }

  /** The page has found nothing to claim. */
  sendOffRed(Actid: number): void {
    this.putOutDot(Actid);
    this.send(ProtoId.C2SActRechargeShopHideRed_ID, { Actid });
  }

  private putOutDot(actId: number): void {
    RDM.I.ChgSta(RId.ActBase + actId, false);
    E.I.onE(EId.On_RedDot_State_Change);
  }

  private askTimes(): void {
    for (const id of ActComM.I.timed) this.CSGetActTimes(id);
  }

  /** Tells of rounds that begin and end, and asks for the next one. */
  private followRounds(): void {
    // Without a line, a request would offer the player to connect again.
    if (!isClockSure() || !NetMgr.I.isOpen) return;
    const { timed, ATime } = ActComM.I;
    const running = timed.filter((id) => ActComM.I.getRunningAct(id)).join();
    if (running !== this.running) E.I.onE(EId.On_ActTime_Change);
    this.running = running;
    for (const id of timed) {
      const end = ATime[id]?.timeE ?? Infinity;
      // For whoever still fights in it, the last round goes on.
      if (Now() <= end || Now() < (this.askedAt.get(id) ?? 0) + MINUTE) continue;
      this.askedAt.set(id, Now());
      this.CSGetActTimes(id);
    }
  }

  private takeGifts(reply: S2CGetWishGiftData): void {
    GiftPkM.I.giftData.set(reply.ActId, reply);
    E.I.onE(EId.On_S2CGetWishGiftData, reply);
  }

  private takeGoods(reply: S2CGetActShopList): void {
    const { actShopList } = GiftPkM.I;
    if (!reply.Tag) GiftPkM.I.sShopDat(reply);
    // Refused goods replace none, but are known to be none.
    else if (!actShopList.has(reply.Aid)) actShopList.set(reply.Aid, []);
    E.I.onE(EId.On_ActShopData, reply);
  }
}
