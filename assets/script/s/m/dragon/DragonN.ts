import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { FlyIcn } from '#s/m/funOpn/FlyIcn';
import { type ItemInfo, ProtoId, type S2CSLGetData } from '#types/proto';
import { DragonM } from './DragonM';
import { DragonFn, type FeedMode, WISH_ACT } from './ids';
import { hideOtherUI } from './preview';

const isPreview = ({ T }: { T: number }) => T === BATTLE_TYPE.SL_FIGHT_PREVIEW;

/** The requests about the dragon, its souls and its wish. */
export class DragonN extends NetBse {
  static get I(): DragonN {
    return single(DragonN);
  }

  override init(): void {
    const bus = E.I;
    const model = DragonM.I;
    this.addE(EId.On_Login_Success, this.c_C2SSLGetData);
    // The screen follows the fight itself, so that a report which is never played hides nothing.
    this.addE(EId.On_FIGHT_STAR, (report) => isPreview(report) && hideOtherUI());
    this.addE(EId.On_FIGHT_REAL_END, (_win, report) => isPreview(report) && hideOtherUI(false));
    this.hear(ProtoId.S2CSLGetData_ID, (reply) => this.slData(reply));
    this.hear(ProtoId.S2CSLFallOK_ID, ({ Tag }) => Tag < 1 && this.welcome());
    this.relay(ProtoId.S2CSLMosaic_ID, EId.On_SSLMosaic);
    this.relay(ProtoId.S2CSLSoulResolve_ID, EId.On_SLSoulFJ);
    this.hearDone(ProtoId.S2CSLSoulHeCheng_ID, ({ LevelUp }) => LevelUp && bus.onE(EId.On_SOUL_LEVEL_UP));
    this.hear(ProtoId.S2CGetDragonXunBaoData_ID, (reply) => model.setXunBaoData(reply));
    this.relay(ProtoId.S2CDragonXBBuyTimes_ID, EId.On_DrgMby_UpdateBuyCount);
    this.hearDone(ProtoId.S2CDragonChangeHotState_ID, ({ State }) => model.setDrgWshHotState(State));
  }

  c_C2SSLGetData(): void {
    this.send(ProtoId.C2SSLGetData_ID);
  }

  dragonFall(): void {
    this.ask(ProtoId.C2SSLFall_ID, {}, { quiet: true });
  }

  askForPreview(): void {
    this.ask(ProtoId.C2SSLFightReport_ID);
  }

  dragLU(ItemId: number, Type: FeedMode): void {
    this.ask(ProtoId.C2SSLLevelUp_ID, { ItemId, Type }, { repeats: true });
  }

  dragSJ(): void {
    this.ask(ProtoId.C2SSLGradeUp_ID, {}, { repeats: true });
  }

  dragLightUp(): void {
    this.ask(ProtoId.C2SSLLightUp_ID, {}, { repeats: true });
  }

  dragStarUp(): void {
    this.ask(ProtoId.C2SSLStarUp_ID, {}, { repeats: true });
  }

  /** An empty id takes the slot's soul off. */
  dragMosaic(Id: string, Pos: number): void {
    this.ask(ProtoId.C2SSLMosaic_ID, { Id, Pos }, { quiet: true });
  }

  CSSLSoulResolve(ItemIds: string[]): void {
    this.ask(ProtoId.C2SSLSoulResolve_ID, { ItemIds }, { quiet: true });
  }

  CSSLSoulHeCheng(ItemId: string, Items: ItemInfo[], SoulIds: string[], done: (hasRisen: boolean) => void): void {
    const outcomes = { quiet: true, done: ({ LevelUp }: { LevelUp: number }) => done(LevelUp > 0) };
    this.ask(ProtoId.C2SSLSoulHeCheng_ID, { ItemId, Items, SoulIds }, outcomes);
  }

  c_C2SGetDragonXunBaoData(ActId: number): void {
    this.send(ProtoId.C2SGetDragonXunBaoData_ID, { ActId });
  }

  c_C2SDragonXBBuyTimes(ActId: number, Type: number, Times: number): void {
    this.ask(ProtoId.C2SDragonXBBuyTimes_ID, { ActId, Type, Times }, { quiet: true });
  }

  c_C2SDragonChangeHotState(ActId: number, State: number): void {
    this.ask(ProtoId.C2SDragonChangeHotState_ID, { ActId, State }, { quiet: true });
  }

  private slData(reply: S2CSLGetData): void {
    const model = DragonM.I;
    model.SLGetData = reply;
    // The lobby's badge and bubble need the wish before its window is opened.
    if (model.isSummoned && !model.xunbao_data) this.c_C2SGetDragonXunBaoData(WISH_ACT);
    E.I.onE(EId.On_SLStarUp);
  }

  private welcome(): void {
    if (Config.I.Cfg_Client_Fn[DragonFn.advent]?.Animation === 0) FlyIcn.show(DragonFn.advent);
    E.I.onE(EId.On_Act_RemoveBlackActId, WISH_ACT);
  }
}
