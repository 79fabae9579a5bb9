import { escapeRichText } from '#engine';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { AudEng, AudioEffectUri } from '#m/mgr/AudEng';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { comeBack } from '#m/ui/comeBack';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import type { Outcomes } from '#m/ui/OpenRequests';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { ChainRequest } from '#s/com/ReportChain';
import { showPrizes } from '#s/m/fuBen/showPrizes';
import type * as msg from '#types/proto';
import { type MessageId, ProtoId, type RequestId, type Sent } from '#types/proto';
import { MarryTab, WedAnswer, type WedSkill } from './ids';
import { MarryM } from './MarryM';

type Then = Outcomes<msg.S2CWeddingDone>;

const toast = (text: string) => MsgToast.ShowWithColor(text);

/** The messages of marriage. */
export class MarryN extends NetBse {
  static get I(): MarryN {
    return single(MarryN);
  }

  private viewedUser = 0;
  /** The player's own invitation leads to the next run, and the ring's page comes back after it. */
  private hasInvited = false;
  private isRunOver = false;

  override init(): void {
    this.relay(ProtoId.S2CWeddingState_ID, EId.On_Marry_State, (state) => (MarryM.I.state = state));
    this.hear(ProtoId.S2CWeddingSeeking_ID, (page) => MarryM.I.setWSeek(page));
    this.hearDone(ProtoId.S2CPostWeddingTie_ID, this.SCPostWedTie);
    this.hear(ProtoId.S2CPropose_ID, this.SCPropose);
    this.hear(ProtoId.S2CProposeNotify_ID, this.SCProposeNotify);
    this.hearDone(ProtoId.S2CDivorce_ID, this.SCDivorce);
    this.relay(ProtoId.S2CWeddingRoom_ID, EId.On_Marry_Room, (room) => (MarryM.I.M_Room_Info = room));
    this.relay(ProtoId.S2CWeddingRing_ID, EId.On_Marry_RingUp, (ring) => (MarryM.I.M_Ring_Info = ring));
    this.hear(ProtoId.S2CTargetWeddingRing_ID, this.SCTarWedRing);
    this.hear(ProtoId.S2CWeddingInsInvite_ID, EId.On_Marry_InsInvite);
    this.hear(ProtoId.S2CWeddingInsInviteAck_ID, this.SCWedInsIntivAck);
    this.hear(ProtoId.S2CProposeGift_ID, ({ Nick }) => toast(`已收下${escapeRichText(Nick)}的聘礼`));
    this.hear(ProtoId.S2CWeddingMsg_ID, (redBag) => {
      MarryM.I.redBag = redBag;
      E.I.onE(EId.On_Marry_RedBag, redBag);
    });
    this.hear(ProtoId.S2CGetWeddingTask_ID, this.SCGetWedTask);
    this.hear(ProtoId.S2CWeddingInsReport_ID, (reply) => MarryM.I.wedFight(reply));
    this.relay(ProtoId.S2CWeddingIntimacy_ID, EId.On_Marry_Intimacy, (intimacy) => {
      MarryM.I.M_Intimacy_Info = intimacy;
    });
    this.hear(ProtoId.S2CAllWeddingToken_ID, ({ Tokens }) => this.setTokens(Tokens));
    this.hear(ProtoId.S2CWeddingToken_ID, this.SCWeddingToken);
    this.hear(ProtoId.S2CPartnerOnline_ID, this.SCPartnerOnline);
    this.addEach([EId.On_Login_Success, EId.On_Marry_Porpose], () => MarryM.I.getPartner() && this.CSWedRingData());
    this.addE(EId.On_PrizeReport, ({ FBType }) => (this.isRunOver ||= FBType === BATTLE_TYPE.Marry_FB));
    this.addE(EId.On_FightResult_Close, this.comeBack);
    this.addE(EId.On_LoadG_Complete, this.LoadComp);
    this.addE(EId.On_Marry_checkRing, () => MarryM.I.NewRing());
  }

  CSWedSeek(Page: number, Name: string): void {
    this.send(ProtoId.C2SWeddingSeeking_ID, { Page, Name });
  }

  CSPostWedTie(VowsId: number, Vows: string, BetrothalAmount: string): void {
    this.ask(ProtoId.C2SPostWeddingTie_ID, { VowsId, Vows, BetrothalAmount });
  }

  CSPropose(UserId: number, RingId: string, GiftIds: string[], then?: Then): void {
    this.act(ProtoId.C2SPropose_ID, ProtoId.S2CPropose_ID, { UserId, RingId, GiftIds }, then);
  }

  /** The proposal is forgotten at once: whatever the server says, it is not to open again. */
  CSProposeAck(UserId: number, Answer: WedAnswer): boolean {
    if (!this.act(ProtoId.C2SProposeAck_ID, ProtoId.S2CPropose_ID, { UserId, Answer })) return false;
    if (MarryM.I.MarrNotify?.UserId === UserId) MarryM.I.MarrNotify = null;
    return true;
  }

  CSGetBatPrize(): void {
    this.act(ProtoId.C2SGetWeddingRedBag_ID, null, {}, { repeats: true });
  }

  CSDivorce(): void {
    this.ask(ProtoId.C2SDivorce_ID);
  }

  CSWedRingData(): void {
    this.send(ProtoId.C2SWeddingRing_ID);
  }

  /** Only the answer to the latest call is kept. */
  CSTarWedRing(UserId: number): void {
    this.viewedUser = UserId;
    this.send(ProtoId.C2STargetWeddingRing_ID, { UserId });
  }

  CSWedRingLeveUp(ItemId: number, Num: number, AutoBuy = 0, then?: Then): void {
    this.grow(ProtoId.C2SWeddingRingLevelUp_ID, ProtoId.S2CWeddingRing_ID, { ItemId, Num, AutoBuy }, then);
  }

  CSWedRingGearUp(Id: string): void {
    this.act(ProtoId.C2SWeddingRingGearUp_ID, ProtoId.S2CWeddingRing_ID, { Id });
  }

  CSWedRingGMUp(Ids: string[], then?: Then): void {
    this.act(ProtoId.C2SWeddingRingGMLevelUp_ID, ProtoId.S2CWeddingRing_ID, { Ids }, then);
  }

  CSWedRingSkillLevUp(SkillId: number, Type: WedSkill, AutoBuy = 0, then?: Then): void {
    this.grow(ProtoId.C2SWeddingRingSkillLevelUp_ID, ProtoId.S2CWeddingRing_ID, { SkillId, Type, AutoBuy }, then);
  }

  CSWedRoomLevelUp(Levels: number, then?: Then): void {
    this.grow(ProtoId.C2SWeddingRoomLevelUp_ID, ProtoId.S2CWeddingRoom_ID, { Levels }, then);
  }

  CSWedRoomGearUp(then?: Then): void {
    this.grow(ProtoId.C2SWeddingRoomGearUp_ID, ProtoId.S2CWeddingRoom_ID, {}, then);
  }

  CSAllWedToken(): void {
    this.send(ProtoId.C2SAllWeddingToken_ID);
  }

  CSWedTLevelUp(Id: number, AutoBuy: number, then?: Then): boolean {
    return this.grow(ProtoId.C2SWeddingTokenLevelUp_ID, ProtoId.S2CWeddingToken_ID, { Id, AutoBuy }, then);
  }

  CSWedTGearUp(Id: number, AutoBuy = 0, then?: Then): void {
    this.grow(ProtoId.C2SWeddingTokenGearUp_ID, ProtoId.S2CWeddingToken_ID, { Id, AutoBuy }, then);
  }

  CSWedTBuffLevelUp(Id: number): void {
    this.grow(ProtoId.C2SWeddingTokenBuffLevelUp_ID, ProtoId.S2CWeddingToken_ID, { Id });
  }

  CSWedTSkillLevelUp(Id: number, SkillId: number, AutoBuy = 0, then?: Then): void {
    this.grow(ProtoId.C2SWeddingTokenSkillLevelUp_ID, ProtoId.S2CWeddingToken_ID, { Id, SkillId, AutoBuy }, then);
  }

  CSWedImtimacyData(): void {
    this.send(ProtoId.C2SWeddingIntimacy_ID);
  }

  CSWeddingIntimacyLVUp(Num: number, AutoBuy = 0, then?: Then): void {
    this.grow(ProtoId.C2SWeddingIntimacyLevelUp_ID, ProtoId.S2CWeddingIntimacy_ID, { Num, AutoBuy }, then);
  }

  CSWeddingIntimacyReward(Level: number): boolean {
    return this.act(ProtoId.C2SWeddingIntimacyReward_ID, ProtoId.S2CWeddingIntimacy_ID, { Level });
  }

  CSGetWedTask(): void {
    this.send(ProtoId.C2SGetWeddingTask_ID);
  }

  CSWedInsInvite(): void {
    this.act(ProtoId.C2SWeddingInsInvite_ID, null, {}, { done: () => toast('已发出邀请，等待伴侣回应') });
  }

  CSWedInsIntivAck(Answer: WedAnswer, then?: Then): void {
    this.act(ProtoId.C2SWeddingInsInviteAck_ID, null, { Answer }, then);
  }

  CSWInsReport(Index: number, request = ChainRequest.next): void {
    const message = { Index, Stop: Number(request === ChainRequest.stop) };
    // A reply is at once followed by the next request, and a skip must get out whatever is under way.
    const isSent = this.ask(ProtoId.C2SWeddingInsReport_ID, message, {
      refused: () => MarryM.I.wedFight(),
    });
    if (!isSent) this.send(ProtoId.C2SWeddingInsReport_ID, message);
  }

  CSOneKeyWeddingIns(): void {
    this.ask(ProtoId.C2SOneKeyWeddingIns_ID, {}, { done: ({ Items }) => showPrizes(Items) });
  }

  /** A step of a growth line: each tap is one. */
  private grow<Request>(
    id: RequestId<Request, msg.S2CWeddingDone>,
    record: MessageId,
    request: Sent<NoInfer<Request>>,
    then?: Then,
  ): boolean {
    return this.act(id, record, request, { repeats: true, ...then });
  }

  /** `record` is what changes by it. */
  private act<Request>(
    id: RequestId<Request, msg.S2CWeddingDone>,
    record: MessageId | null,
    request: Sent<NoInfer<Request>>,
    then?: Then,
  ): boolean {
    return this.ask(id, request, { ...then, alsoBy: record ? [record] : [] });
  }

  private comeBack(report?: msg.S2CBattlefieldReport | null): void {
    if (report && report.T !== BATTLE_TYPE.Marry_FB) return;
    if (!this.isRunOver || BtlCfg.I.fightType === BATTLE_TYPE.Marry_FB) return;
    if (this.hasInvited) comeBack(() => Views.MarPan.Show(MarryTab.ring));
    this.isRunOver = this.hasInvited = false;
  }

  private LoadComp(): void {
    const isFirst = !MarryM.I.GLoadSucc;
    MarryM.I.GLoadSucc = true;
    MarryM.I.checkNotify();
    // The rings of the login came before anybody listened.
    if (isFirst) MarryM.I.NewRing();
  }

  private SCPostWedTie(): void {
    toast('誓言已发布');
    Views.FndPtn.I?.showAll();
  }

  /** Where it doesn't say how the proposal has ended, the role's partner does. */
  private SCPropose({ Answer, Nick }: msg.S2CPropose): void {
    const isAccepted = Answer ? Answer === WedAnswer.yes : Boolean(MarryM.I.getPartner());
    const name = escapeRichText(Nick);
    if (name) toast(isAccepted ? `恭喜你与${name}喜结连理` : `${name}婉拒了你的求缘`);
    if (isAccepted) {
      AudEng.I.playEffectMusic(AudioEffectUri.effect54, true);
      MarryM.I.MarrNotify = null;
    }
    E.I.onE(EId.On_Marry_Porpose);
  }

  private SCProposeNotify(proposal: msg.S2CProposeNotify): void {
    MarryM.I.MarrNotify = proposal;
    MarryM.I.checkNotify();
  }

  /** The partner may have dissolved it. */
  private SCDivorce(): void {
    E.I.onE(EId.On_Marry_Divorce);
  }

  private SCTarWedRing(ring: msg.S2CTargetWeddingRing): void {
    if (ring.UserId !== this.viewedUser) return;
    MarryM.I.M_TarRing_Info = ring;
    E.I.onE(EId.On_WedRing);
  }

  private SCWedInsIntivAck({ Answer }: msg.S2CWeddingInsInviteAck): void {
    this.hasInvited = Answer === WedAnswer.yes;
    toast(Answer === WedAnswer.yes ? '伴侣接受了邀请' : '伴侣拒绝了邀请');
  }

  private SCGetWedTask({ DayTask, OneTask }: msg.S2CGetWeddingTask): void {
    MarryM.I.day_task = DayTask;
    MarryM.I.one_task = OneTask;
    E.I.onE(EId.On_Marry_Task);
  }

  private SCWeddingToken({ Token }: msg.S2CWeddingToken): void {
    if (Token) this.setTokens([...MarryM.I.TokenInfo.filter(({ Id }) => Id !== Token.Id), Token]);
  }

  private setTokens(tokens: msg.WeddingToken[]): void {
    MarryM.I.TokenInfo = tokens.sort((a, b) => a.Id - b.Id);
    E.I.onE(EId.On_WeddingToken);
  }

  private SCPartnerOnline(partner: msg.S2CPartnerOnline): void {
    const isOnline = Boolean(partner.Online || partner.Nick);
    MarryM.I.state.PartnerOnline = Number(isOnline);
    E.I.onE(EId.On_S2CPartnerOnline, partner);
    if (isOnline) Views.PatrOl.Show(partner);
  }
}
