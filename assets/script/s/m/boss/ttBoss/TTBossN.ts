import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { CTeamM } from '#s/m/com/createTeam/CTeamM';
import { AuctionFn } from '#s/m/newAct/aunHse/ids';
import type * as proto from '#types/proto';
import { ProtoId } from '#types/proto';
import { ENTERING } from '../BossN';
import { BossFn } from '../ids';
import { SKY_ACT, SKY_MAP } from './ids';
import { TTBossM } from './TTBossM';

const ENDED = {
  won: '通天BOSS活动结束，最终BOSS被击败，拍卖行中刷新了一批极品道具，快去看看吧!',
  lost: '通天BOSS活动结束，最终BOSS未被击败，拍卖行中没有刷新拍品',
};

/** The messages of the sky tower. */
export class TTBossN extends NetBse {
  static get I(): TTBossN {
    return single(TTBossN);
  }

  private exitOpenDoor = false;

  override init(): void {
    this.hear(ProtoId.S2CTtBossActInfo_ID, this.onActInfo);
    this.hear(ProtoId.S2CTtBossInfo_ID, this.onBosses);
    this.relay(ProtoId.S2CTtBossFightEndReport_ID, EId.On_TTBosFgtEndReport, (report) => {
      TTBossM.I.fgtEndRepData = report;
    });
    this.hear(ProtoId.S2CLeaveActive_ID, this.onLeft);
    this.hear(ProtoId.S2CTtBossTeamDataRank_ID, EId.On_S2CTtBossTeamDataRank);
    this.hear(ProtoId.S2CTtBossInspire_ID, this.onInspired);
    this.hear(ProtoId.S2CTtBossCloseScene_ID, this.forgetScene);
    this.hear(ProtoId.S2CTtBossActEnd_ID, this.onEnded);
    this.addE(EId.On_Login_Success, this.TTActInfo);
    this.addE(EId.On_ExitCurrScene, (type) => type === SKY_MAP && this.LevaveAct(false));
    this.addE(EId.On_S2CInviteTeamInfo, (invitation) => TTBossM.I.teamInviteMsg(invitation));
  }

  TTActInfo(): void {
    this.send(ProtoId.C2STtBossActInfo_ID);
  }

  JoinAct(): void {
    const request = { AId: SKY_ACT };
    this.ask(ProtoId.C2SJoinActive_ID, request, {
      done: ENTERING.done,
      refused: () => TTBossM.I.dropInvitation(),
    });
  }

  LevaveAct(reopens = true): void {
    if (this.ask(ProtoId.C2SLeaveActive_ID, { AId: SKY_ACT })) this.exitOpenDoor = reopens;
  }

  teamRank(StageId: number, BossId: number): void {
    this.send(ProtoId.C2STtBossTeamDataRank_ID, { StageId, BossId });
  }

  inspire(): void {
    this.ask(ProtoId.C2STtBossInspire_ID);
  }

  private onActInfo(message: proto.S2CTtBossActInfo): void {
    TTBossM.I.currStageId = message.StageId;
    TTBossM.I.stageEndT = message.EndTimestamp;
    TTBossM.I.buff = message.Buff;
    E.I.onE(EId.On_TTBossActInfo, message);
  }

  private onBosses({ Items }: proto.S2CTtBossInfo): void {
    const known = TTBossM.I.bossInfoMap;
    for (const boss of Items) known[boss.StageId] = { ...known[boss.StageId], [boss.BossId]: boss };
    E.I.onE(EId.On_TTBossInfo);
  }

  private onInspired(reply: proto.S2CTtBossInspire): void {
    if (!reply.Tag) TTBossM.I.buff = reply.Buff;
    E.I.onE(EId.On_S2CTtBossInspire, reply);
  }

  private onLeft({ Tag, AId }: proto.S2CLeaveActive): void {
    if (Tag || AId !== SKY_ACT) return;
    this.forgetScene();
    if (this.exitOpenDoor) Link.I.To(BossFn.skyTower);
    this.exitOpenDoor = false;
  }

  private forgetScene(): void {
    CTeamM.I.FBTeams[BossFn.skyTower] = CTeamM.I.FBMyTeam[BossFn.skyTower] = null;
    TTBossM.I.fgtEndRepData = null;
  }

  private onEnded({ AuctionOpen }: proto.S2CTtBossActEnd): void {
    const isWon = AuctionOpen === 1;
    MsgBox.Ask(isWon ? ENDED.won : ENDED.lost, () => isWon && Link.I.To(AuctionFn.sky));
  }
}
