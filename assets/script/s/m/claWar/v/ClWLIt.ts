import { escapeRichText, type Label, type Node, type RichText } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { stringOutput, WorldStrFormat } from '#m/uts/texts';
import type { RHead } from '#s/com/RHead';
import { NodVip } from '#s/com/v/NodVip';
import { showPlayer } from '#s/m/player/info/showPlayer';
import type { FTSummary } from '#types/proto';
import { ClaM } from '../ClaM';
import { ClaN } from '../ClaN';

/** One team of a list of clan teams. */
export class ClWLIt extends CmpBse {
  head!: RHead;
  vip!: Node;
  title!: RichText;
  power!: Label;
  declaration!: Label;
  /** From `ClanState.open` on. */
  states: Node[] = [];

  private team?: FTSummary;

  init(team: FTSummary): void {
    this.team = team;
    this.node.name = `clan${team.Id}`;
    this.head.HdOtherS(team.LeaderHeadImg, team.HeadFrame);
    NodVip.setVipItem(this.vip, team.LeaderVip, team.LeaderHideVip);
    const most = ClaM.I.MaxMember;
    const name = stringOutput(escapeRichText(WorldStrFormat(team.World) + team.Name), this.color_r);
    const count = stringOutput(`${team.MemberCount}`, team.MemberCount >= most ? this.color_r : this.color_g);
    this.title.string = `${name}(${count}/${most})`;
    this.power.string = String(team.Fv);
    this.declaration.string = team.Declaration;
    for (const [index, node] of this.states.entries()) node.active = index + 1 === team.State;
  }

  openLeader(): void {
    if (this.team) showPlayer(this.team.LeaderUid);
  }

  apply(): void {
    if (this.team) ClaN.I.JoinFT(this.team.Id);
  }
}
