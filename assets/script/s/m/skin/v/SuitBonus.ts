import type { Label, Node, RichText, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import type { Attribute } from '#s/com/attr/Attribute';
import { loopOn } from '#s/uts/loopingSheet';
import { BonusState } from '../kinds';
import { attrText } from './attrLines';
import { activeMark } from './marks';

export interface Bonus {
  parts: number;
  attr: Attribute;
  state: BonusState;
  /** The button glows while it waits. */
  glows: boolean;
  /** An active one has its mark. */
  isMarked: boolean;
  activate(): void;
}

/** What a suit gives for a number of parts, with the button that activates it. */
export class SuitBonus extends CmpBse {
  title!: Label;
  titNum!: Label;
  attr!: RichText;
  acted!: Node;
  glow!: Node;
  mark!: Sprite;

  private bonus: Bonus | undefined;

  show(bonus: Bonus | undefined, owned: number): void {
    this.bonus = bonus;
    this.node.active = Boolean(bonus);
    if (!bonus) return;
    this.title.string = `${bonus.parts}件套`;
    this.titNum.string = `(${owned}/${bonus.parts})`;
    this.titNum.node.color = owned < bonus.parts ? '#ff4242' : '#46FF69';
    this.attr.string = attrText(bonus.attr);
    this.acted.active = bonus.state === BonusState.CanActivate;
    if (bonus.glows) loopOn(this.glow, 'e/prefab/xt_jj_kejihuo/xt_jj_kejihuo');
    this.mark.node.active = bonus.state === BonusState.Lacking || (bonus.isMarked && !this.acted.active);
    setSprite(this.mark, activeMark(bonus.state === BonusState.Active));
  }

  activate(): void {
    this.bonus?.activate();
  }
}
