import { act, type Label, type Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import type { S2CKingMatch } from '#types/proto';
import { nameOf, showContestant } from '../../com/v/contestants';

/** The role facing its opponent in the king contest, or the empty place of one. */
export class WZPlay extends CmpBse {
  figures: Node[] = [];
  nicks: Label[] = [];
  powers: Label[] = [];
  unknown!: Node;
  versus!: Node;

  override start(): void {
    this.draw(0, RoleM.I.d);
  }

  init({ Target }: S2CKingMatch): void {
    this.unknown.active = !Target;
    if (Target) this.draw(1, RoleM.I.GetUser(Target).d);
  }

  over(): void {
    this.versus.runAction(act.sequence(act.scaleTo(0.15, 1.6), act.scaleTo(0.25, 1.2)));
  }

  private draw(side: number, record: RoleAttrs): void {
    showContestant(this.figures[side], record, false);
    this.nicks[side].string = nameOf(record);
    this.powers[side].string = `战力 ${ConvertNum(record.FightValue)}`;
  }
}
