import { escapeRichText } from '#engine';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { WorldStrFormat } from '#m/uts/texts';
import { OwnFights } from '#s/com/fights/OwnFights';
import { CTeamM } from '#s/m/com/createTeam/CTeamM';
import { CTeamN } from '#s/m/com/createTeam/CTeamN';
import { ProtoId, type S2CGetPrefectWarData, type S2CInviteTeamInfo } from '#types/proto';
import { JZM } from './JZM';

/** The messages of the nine provinces. */
export class JZN extends NetBse {
  static get I(): JZN {
    return single(JZN);
  }

  override init(): void {
    this.hear(ProtoId.S2CGetPrefectWarData_ID, this.onWarData);
    this.hearDone(ProtoId.S2CGetPrefectWarHireList_ID, EId.On_GetPrefectWarHireLi);
    this.hearDone(ProtoId.S2CPrefectWarHire_ID, EId.On_GetPrefectWarHire);
    this.addE(EId.On_S2CInviteTeamInfo, this.onInvitation);
    this.addE(EId.On_CTeamFgt, this.onTeamFight);
    this.gPWarData();
  }

  gPWarData(): void {
    this.send(ProtoId.C2SGetPrefectWarData_ID);
  }

  s_preHireLi(CpId: number, TabId: number): void {
    this.send(ProtoId.C2SGetPrefectWarHireList_ID, { CpId, TabId });
  }

  s_preHire(CpId: number, UserId: number, TabId: number): void {
    this.ask(ProtoId.C2SPrefectWarHire_ID, { CpId, UserId, TabId });
  }

  s_fight(CpId: number, BossId: number, TabId: number): void {
    const own = { kinds: BATTLE_TYPE.PrefectWar };
    OwnFights.I.ask(own, ProtoId.C2SPrefectWarFight_ID, { CpId, BossId, TabId });
  }

  private onWarData(reply: S2CGetPrefectWarData): void {
    JZM.I.PWatList = reply;
    E.I.onE(EId.On_GetPrefectWarData, reply);
  }

  private onTeamFight(functionId: number): void {
    const { team, funId } = JZM.I;
    if (team && functionId === funId) this.s_fight(team.Key1, team.Key3, team.Key4);
  }

  private onInvitation(invitation: S2CInviteTeamInfo): void {
    const { Tag, FuncId, TeamId, Key1, Key2, Key4, Player } = invitation;
    const model = JZM.I;
    if (Tag || FuncId !== model.funId || !Player) return;
    const who = escapeRichText(WorldStrFormat(Player.World) + Player.Nick);
    const stage = `${model.getCurTabById(Key4)}-${model.gStageDta(Key1)[0]?.Name ?? ''}-${Key2}`;
    const accept = () => model.joinTmState && CTeamN.I.c_JoinTm(TeamId);
    CTeamM.I.inviteMsg(`${who}邀请你挑战征战九州[${stage}星]，是否接受？`, invitation, accept);
  }
}
