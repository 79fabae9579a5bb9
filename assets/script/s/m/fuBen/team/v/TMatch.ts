import { isValid, Label, type Node, type Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { CTeamM } from '#s/m/com/createTeam/CTeamM';
import { fullName } from '#s/m/sect/texts';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { GKM } from '#s/m/stage/GKM';
import type { S2CTeamInstanceMatching } from '#types/proto';
import { TeamN } from '../TeamN';

const TICK_MS = 1000;
const TICKS_PER_JOIN = 4;
const READY_TICKS = 3;

/** Shows the matched players one by one, counts down, and starts the team instance. */
export class TMatch extends CmpBse {
  private static shownLast: TMatch | null = null;

  static Show(matching: S2CTeamInstanceMatching): void {
    const callFunc = (node: Node) => node.need('', TMatch).setData(matching);
    UIMgr.I.createUi({ prefabName: 'p/m/fuBen/team/TMatch', parent: GmMgr.I.defaultUI, callFunc });
  }

  slots: Node[] = [];
  waitText!: Label;
  timer!: Sprite;
  cancelBtn!: Node;

  setData(matching: S2CTeamInstanceMatching): void {
    if (isValid(TMatch.shownLast)) TMatch.shownLast.colse();
    TMatch.shownLast = this;
    GKM.I.holdFor(this);
    this.addE(EId.On_FIGHT_STAR, this.colse);
    let ticks = 0;
    const tick = () => this.tick(matching, ++ticks) || this.cancel(clock);
    const clock = this.every(TICK_MS, tick);
    tick();
  }

  giveUp(): void {
    SetM.I.stopAutoHelper((answer) => answer !== HostingAnswer.Declined && this.isValid && this.colse());
  }

  /** False after the last. */
  private tick(matching: S2CTeamInstanceMatching, ticks: number): boolean {
    const joining = (this.slots.length - 1) * TICKS_PER_JOIN;
    const ready = joining + READY_TICKS + 1 - ticks;
    for (const [seat, slot] of this.slots.entries()) {
      const player = ticks >= seat * TICKS_PER_JOIN ? matching.Players[seat] : null;
      CTeamM.I.uptTM(slot, player);
      if (player) slot.need('NodeInfo/LabelName', Label).string = fullName(player);
    }
    this.cancelBtn.active = ticks <= joining;
    this.timer.node.active = ticks > joining;
    this.waitText.string = ticks <= joining ? `等待小伙伴加入（${ticks}）` : '';
    if (ticks > joining) setSprite(this.timer, `i/m/fuBen/team/font_zd_${ready}`);
    if (ready === 1) TeamN.I.C2STeamInstanceStartFight(matching, () => this.isValid && this.colse());
    return ready > 1;
  }
}
