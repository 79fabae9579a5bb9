import type { Label, Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { nameOf, showContestant } from '#s/m/match/com/v/contestants';
import type { TTHero } from '#types/proto';
import { lookAt } from './ladderPlayers';

/** One of the first three of the season that is over, in person. */
export class TTiHero extends CmpBse {
  Ani!: Node;
  No!: Node;
  btn!: Node;
  nick!: Label;
  FV!: Label;

  private userId = 0;

  /** Without a hero the place is vacant. */
  show(hero?: TTHero): void {
    this.No.active = !hero;
    this.FV.string = hero ? `战力 ${ConvertNum(hero.Power)}` : '';
    if (!hero) {
      this.btn.active = false;
      this.nick.string = '虚位以待';
      this.Ani.clearChildren();
      return;
    }
    const { d, userID } = RoleM.I.GetUser(hero);
    this.userId = userID;
    this.btn.active = userID > 0;
    this.nick.string = nameOf(d);
    showContestant(this.Ani, { ...d, Show_FaZheng_Role: 0 });
  }

  openCard(): void {
    lookAt(this.userId);
  }
}
