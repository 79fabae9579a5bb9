import { BosCfg, BossSceneType } from '#m/cfg/BosCfg';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import type * as proto from '#types/proto';
import { Msg, ProtoId } from '#types/proto';
import { BossN, ENTERING } from '../BossN';
import { BossFn, OUT_OF_STAMINA, REALM_MAP } from '../ids';
import { BosFbnM } from './BosFbnM';

/** The messages of the secret realm. */
export class BosFbnN extends NetBse {
  static get I(): BosFbnN {
    return single(BosFbnN);
  }

  override init(): void {
    this.relay(ProtoId.S2CMiJingBossInfo_ID, EId.On_MiJingBossInfo, (message) => BosFbnM.I.setAllBossInfo(message));
    this.hear(ProtoId.S2CMiJingBossFocusInfo_ID, ({ Items }) => this.onFollows(Items, true));
    this.hear(ProtoId.S2CMiJingFocusBoss_ID, (flag) => this.onFollows(flag.Tag ? [] : [flag], false));
    this.hearDone(ProtoId.S2CBossMiJingJoinScene_ID, this.onJoined);
    this.hear(ProtoId.S2CBossMiJingLeaveScene_ID, this.onLeft);
    this.relay(ProtoId.S2CMiJingBossDamageRank_ID, EId.On_MiJingDamageRank, (rank) => BosFbnM.I.setDamageRank(rank));
    this.hearDone(ProtoId.S2CMiJingBossBoxInfo_ID, (reply) => this.onBox(reply.Box ?? reply));
    this.addE(EId.On_TempBag_Data, ({ WhId }) => BosFbnM.I.storeArrived(WhId));
    this.addE(EId.On_TempBag_AddItem, this.onStored);
    this.addE(EId.On_ExitCurrScene, (type) => type === REALM_MAP && this.leave());
  }

  askBosses(): void {
    this.send(ProtoId.C2SMiJingBossInfo_ID);
  }

  askFollows(): void {
    this.send(ProtoId.C2SMiJingBossFocusInfo_ID);
  }

  follow(LayerId: number, BossId: number, on: boolean): void {
    const request = { LayerId, BossId, State: Number(on) };
    const refused = () => E.I.onE(EId.On_MiJingFocus);
    this.ask(ProtoId.C2SMiJingFocusBoss_ID, request, { refused });
  }

  join(LayerId: number): void {
    this.ask(ProtoId.C2SBossMiJingJoinScene_ID, { LayerId }, ENTERING);
  }

  leave(): void {
    this.ask(ProtoId.C2SBossMiJingLeaveScene_ID);
  }

  askDamageRank(LayerId: number, BossId: number): void {
    this.send(ProtoId.C2SMiJingBossDamageRank_ID, { LayerId, BossId });
  }

  askBox(BoxId: number): void {
    this.ask(ProtoId.C2SMiJingBossBoxInfo_ID, { BoxId });
  }

  openBox(BoxId: number, done: (reply: proto.S2CMiJingOpenBox) => void): void {
    this.ask(ProtoId.C2SMiJingOpenBox_ID, { BoxId }, { done });
  }

  storeAutoFight(State: number): void {
    this.send(ProtoId.C2SMiJingAutoFight_ID, { State });
  }

  private onFollows(flags: readonly proto.MiJingFocus[], areAll: boolean): void {
    BosFbnM.I.setFollows(flags, areAll);
    E.I.onE(EId.On_MiJingFocus);
  }

  private onJoined({ LayerId }: proto.S2CBossMiJingJoinScene): void {
    const model = BosFbnM.I;
    BosCfg.I.currSceneType = BossSceneType.bossMJ;
    model.prceLayer = LayerId;
    model.prceBos = LayerId === model.currLayer ? Math.max(1, model.currBos) : 1;
    model.currDamaRank = new Msg.S2CMiJingBossDamageRank();
    model.autoFight = RoleM.I.d.MiJingBoss_AutoFight === 1;
    E.I.onE(EId.On_MiJingJoined);
  }

  private onLeft({ Tag }: proto.S2CBossMiJingLeaveScene): void {
    if ((Tag && Tag !== OUT_OF_STAMINA) || !BosFbnM.I.prceLayer) return;
    BosFbnM.I.prceLayer = 0;
    BosFbnM.I.HBCurAward = [];
    BossN.I.leftScene(BossFn.realm, Tag);
  }

  /** A record that counts no openings is that of a box that nobody has opened. */
  private onBox(box: proto.MiJingBox): void {
    if (!box.OpenTimes && !box.LeftTimes) box.LeftTimes = 1;
    E.I.onE(EId.On_MiJingBoxInfo, box);
  }

  private onStored({ WhId, Items }: proto.S2CWareHouseAdd): void {
    const model = BosFbnM.I;
    if (WhId !== model.warehouse?.WhId || !model.prceLayer) return;
    model.HBCurAward.push(...Items);
    E.I.onE(EId.On_MiJingAward);
  }
}
