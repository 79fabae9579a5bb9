import type { Label, Node } from '#engine';
import { showNum } from '#m/uts/labels';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import { upStarEvt } from '#s/m/skin/starRow';
import { MedalState } from '../ids';
import type { StarRecord } from '../MedalM';
import { MedalCell } from './MedalCell';

/** A star medal: its stars, what the next one takes, and what that would add. */
export class SpMdIt extends MedalCell<StarRecord> {
  stars!: Node;
  goal!: Label;
  condition!: Label;
  count!: Label;
  attrs!: AttrBlock;
  battle!: Node;
  fightValue!: Label;
  notActive!: Node;
  full!: Node;

  protected override draw({ State, Star, Desc, Attr, AddAttr, CurrCount, TargetCount }: StarRecord): void {
    const isActive = State > MedalState.Running;
    this.mask(State === MedalState.Locked);
    upStarEvt(Star, this.stars);
    this.goal.string = State === MedalState.Locked ? '激活条件' : '升星条件';
    this.condition.string = Desc;
    showNum(this.count, CurrCount, TargetCount);
    this.attrs.show(Attr, isActive ? AddAttr : null);
    this.fightValue.string = String(Attr.fightValue);
    this.battle.active = isActive;
    this.notActive.active = !isActive;
    this.full.active = State === MedalState.Done;
  }
}
