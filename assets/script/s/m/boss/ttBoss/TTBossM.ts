import { escapeRichText } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { MapID } from '#m/cfg/mapKinds';
import { type Keyed, rowsOf } from '#m/cfg/table';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { String2Items } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { WorldStrFormat } from '#m/uts/texts';
import { RewardM } from '#s/com/model/RewardM';
import { SceQut } from '#s/com/SceQut';
import { CTeamM } from '#s/m/com/createTeam/CTeamM';
import { CTeamN } from '#s/m/com/createTeam/CTeamN';
import type { S2CInviteTeamInfo, S2CTtBossFightEndReport, TtBoss } from '#types/proto';
import { BossFn } from '../ids';
import { instanceType } from '../roleInScene';
import { JoinType, SKY_ACT, SKY_MAP, SkyStage } from './ids';
import { TTBossN } from './TTBossN';

export interface SkyBoss {
  cfg: Row<'Cfg_TTBoss'>;
  info: TtBoss | undefined;
}

const SURE_DROP = 2;

/** The sky tower: an evening of three stages, each of which ranks the teams by another measure. */
export class TTBossM extends ModBse {
  static get I(): TTBossM {
    return single(TTBossM);
  }

  readonly ActId = SKY_ACT;
  readonly FunId = BossFn.skyTower;
  readonly InstanceType = SKY_MAP;
  currStageId: number = SkyStage.closed;
  stageEndT = 0;
  /** The team's attack bonus, in percent. */
  buff = 0;
  bossInfoMap: Keyed<Keyed<TtBoss>> = {};
  fgtEndRepData: S2CTtBossFightEndReport | null = null;
  /** The team that the bar is to join. */
  inviteTmId = 0;
  joinType = JoinType.usual;

  getMsts(stage: number): SkyBoss[] {
    return rowsOf(Config.I.Cfg_TTBoss)
      .filter(({ StageId }) => StageId === stage)
      .map((cfg) => ({ cfg, info: this.bossInfoMap[stage]?.[cfg.BossId] }));
  }

  getMst(stage: number, bossId: number): SkyBoss | undefined {
    return this.getMsts(stage).find(({ cfg }) => cfg.BossId === bossId);
  }

  mstIdToBossId(stage: number, monsterId: number): number {
    return this.getMsts(stage).find(({ cfg }) => cfg.MonsterId === monsterId)?.cfg.BossId ?? 0;
  }

  /** The player, or somebody of his team. */
  isOwnLeader(userId: number): boolean {
    return userId > 0 && (userId === RoleM.I.userID || CTeamM.I.inMyTm(this.FunId, userId).exist);
  }

  rwdFormat(text: string): string {
    return String2Items(text)
      .map(({ id, num }) => `${id}:${SURE_DROP}:${num}`)
      .join('|');
  }

  /** The owner's reward and the last blow's, as the reward cells read them. */
  prizesOf(boss: SkyBoss | undefined): string[] {
    return [boss?.cfg.BeDropId, boss?.cfg.KillDropId].map((group) => this.rwdFormat(RewardM.I.gReward(group)));
  }

  /** `key` is the boss. */
  getRkRwd(stage: number, key: number, rank: number): string {
    const row = rowsOf(Config.I.Cfg_TTBoss_Rank).find(
      ({ StageId, Key, LastRank }) => StageId === stage && (!Key || Key === key) && rank <= LastRank,
    );
    return RewardM.I.gReward(row?.RewardId);
  }

  /** Into the tower, and there into that team, if one is named. */
  enter(teamId = 0, joinType = JoinType.usual): void {
    if (!OpenLmtM.CalcLimit(this.FunId)) return;
    if (instanceType() === SKY_MAP) {
      Views.BossP.I?.colse();
      if (teamId) CTeamN.I.c_JoinTm(teamId, joinType);
    } else if (this.currStageId) {
      SceQut.Show(MapID.TTBoss, () => {
        this.inviteTmId = teamId;
        this.joinType = joinType;
        TTBossN.I.JoinAct();
      });
    } else {
      MsgToast.Show('活动尚未开启');
    }
  }

  dropInvitation(): void {
    this.inviteTmId = 0;
    this.joinType = JoinType.usual;
  }

  teamInviteMsg(invitation: S2CInviteTeamInfo): void {
    const { Tag, FuncId, Player, TeamId } = invitation;
    if (Tag || FuncId !== this.FunId || !Player) return;
    const text = `${escapeRichText(WorldStrFormat(Player.World) + Player.Nick)}邀请你挑战通天首领，是否接受？`;
    CTeamM.I.inviteMsg(text, invitation, () => this.enter(TeamId, JoinType.invited));
  }
}
