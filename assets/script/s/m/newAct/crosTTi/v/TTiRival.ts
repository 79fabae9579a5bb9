import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import type { RHead } from '#s/com/RHead';
import type { TTPlayer } from '#types/proto';
import { lookAt, nameOf } from './ladderPlayers';

/** An opponent whom the player can challenge. */
export class TTiRival extends CmpBse {
  head!: RHead;
  nick!: Label;
  power!: Label;
  rank!: Label;
  fightBtn!: Node;

  onFight = () => {};
  rival: TTPlayer | undefined;

  /** Hidden without one. */
  show(rival?: TTPlayer): void {
    this.rival = rival;
    this.node.active = Boolean(rival);
    if (!rival) return;
    this.head.HdOtherS(rival.Head, rival.HeadFrame);
    this.nick.string = nameOf(rival);
    this.power.string = `战力 ${ConvertNum(rival.Power)}`;
    this.rank.string = `第${rival.NowRank}名`;
  }

  openCard(): void {
    lookAt(this.rival?.UserId);
  }

  fight(): void {
    if (this.rival) this.onFight();
  }
}
