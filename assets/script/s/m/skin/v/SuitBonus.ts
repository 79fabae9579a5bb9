import type { Label, Node, RichText, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import type { Attribute } from '#s/com/attr/Attribute';
import { BonusState } from '../kinds';
import { attrText } from './attrLines';
import { activeMark } from './marks';

export interface Bonus {
  parts: number;
  attr: Attribute;
  state: BonusState;
  activate(): void;
}

/** What a suit gives for a number of parts, with the button that activates it. */
export class SuitBonus extends CmpBse {
  title!: Label;
  titNum!: Label;
  attr!: RichText;
  acted!: Node;
  mark!: Sprite;

  private bonus: Bonus | undefined;

  show(bonus: Bonus | undefined, owned: number): void {
    this.bonus = bonus;
    this.node.active = Boolean(bonus);
    if (!bonus) return;
    this.title.string = `${bonus.parts}件套`;
    // Parts beyond those that a bonus asks for belong to the next one.
    this.titNum.string = `(${Math.min(owned, bonus.parts)}/${bonus.parts})`;
    this.titNum.node.color = owned < bonus.parts ? '#ff4242' : '#46FF69';
    this.attr.string = attrText(bonus.attr);
    this.acted.active = bonus.state === BonusState.CanActivate;
    this.mark.node.active = !this.acted.active;
    setSprite(this.mark, activeMark(bonus.state === BonusState.Active));
  }

  activate(): void {
    this.bonus?.activate();
  }
}
