import type { Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { S2CGetTeamInviteList, TeamMember } from '#types/proto';
import { CTeamM } from '../CTeamM';
import { CTeamN } from '../CTeamN';
import { InviteKind } from '../ids';
import { CTInviteIt } from './CTInviteIt';

const TAB_KINDS = [InviteKind.server, InviteKind.friends, InviteKind.sect, InviteKind.family, InviteKind.clan];

/** The players who can be invited into the own team. */
export class CTInvite extends WinSm<WinFS1> {
  static Show(functionId: number): void {
    UIMgr.I.showWinFSmall1<CTInvite>({ prefabName: 'p/m/com/createTeam/CTInvite', title: '邀请队友' }, functionId);
  }

  list!: List;
  nobody!: Node;

  private functionId = 0;
  private kind = TAB_KINDS[0];
  private players: TeamMember[] = [];

  override onShow([functionId]: [number]): void {
    this.functionId = functionId;
    this.addE(EId.On_S2CGetTeamInviteList, this.showPlayers);
    this.addE(EId.On_S2CTeamInfo, () => (CTeamM.I.isFull(functionId) ? this.colse() : this.askFor(this.kind)));
    this.addE(EId.On_S2CLeaveTeamOut, this.colse);
    this.askFor(this.kind);
  }

  onTab(toggle: Toggle): void {
    this.askFor(TAB_KINDS[Number(toggle.node.name)]);
  }

  renderRow(item: Node, index: number): void {
    item.need('', CTInviteIt).setDt(this.functionId, this.kind, this.players[index]);
  }

  private askFor(kind: InviteKind): void {
    this.kind = kind;
    CTeamN.I.c_InviteList(this.functionId, kind);
  }

  private showPlayers({ Kind, Players }: S2CGetTeamInviteList): void {
    if (Kind !== this.kind) return;
    this.players = Players;
    this.list.numItems = Players.length;
    this.nobody.active = Players.length === 0;
  }
}
