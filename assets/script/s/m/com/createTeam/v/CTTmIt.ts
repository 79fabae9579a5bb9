import { escapeRichText, type Node, type RichText } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { ConvertNum } from '#m/uts/numbers';
import { SetGrey } from '#m/uts/sprites';
import { stringOutput, WorldStrFormat } from '#m/uts/texts';
import type { SceneTeam } from '#types/proto';
import { CTeamM } from '../CTeamM';
import { CTeamN } from '../CTeamN';
import { TEAM_SIZE, TeamTab, type TeamTarget } from '../ids';

/** A team of the list, to be joined. */
export class CTTmIt extends CmpBse {
  slots: Node[] = [];
  title!: RichText;
  power!: RichText;
  joinBtn!: Node;

  private target: TeamTarget = [0, 0, 0];
  private team?: SceneTeam;

  uptDt(
    functionId: number,
    key1: number,
    key2: number,
    key3: number,
    isCross: number | boolean,
    team: SceneTeam,
  ): void {
    this.target = [functionId, key1, key2, key3, isCross];
    this.team = team;
    this.node.name = `team${team.TeamId}`;
    const { Players, FightLimit } = team;
    for (const [seat, slot] of this.slots.entries()) CTeamM.I.uptTM(slot, Players[seat], functionId);
    const [leader] = Players;
    const count = stringOutput(`（${Players.length}/3）`, Players.length < TEAM_SIZE ? this.color_r : this.color_g);
    const name = leader && stringOutput(escapeRichText(WorldStrFormat(leader.World) + leader.Nick), this.color_g);
    this.title.string = leader ? `${name}<color=#8d4a2c>的队伍</c>${count}` : '';
    SetGrey(this.joinBtn, !this.isOwn && Boolean(refusalOf(team)));
    this.power.string = `需战力${stringOutput(ConvertNum(FightLimit), this.color_g)}`;
  }

  private get isOwn(): boolean {
    return CTeamM.I.FBMyTeam[this.target[0]]?.team.TeamId === this.team?.TeamId;
  }

  join(): void {
    const { team } = this;
    const [functionId] = this.target;
    const model = CTeamM.I;
    if (!team?.TeamId) return;
    if (this.isOwn) {
      Views.CTInvite.I?.colse();
      if (Views.CTMain.I) Views.CTMain.I.sltTab(TeamTab.own);
      else Views.CTMain.Show(...this.target);
      return;
    }
    const refusal = model.haveTm(functionId) ? '离队后可加入' : refusalOf(team);
    if (refusal) MsgToast.ShowWithColor(refusal);
    else model.checkInTeam(functionId, (may) => may && CTeamN.I.c_JoinTm(team.TeamId));
  }
}

function refusalOf(team: SceneTeam): string {
  if (team.Players.length >= TEAM_SIZE) return '队伍已满员';
  if (CTeamM.I.inTm(team).exist) return '已加入队伍';
  return RoleM.I.d.FightValue < team.FightLimit ? '战力不足!' : '';
}
