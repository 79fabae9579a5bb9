/*
 * Shows one fighter: `initAvatar` builds the figure and sets its hit points, the play methods
 * switch its action, and `addHp` keeps the number and its label together.
 */
import { act, type Label, type Node } from '#engine';
import { AiaPly } from '#m/act/AiaPly';
import { type ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import { CmpBse } from '#m/ui/CmpBse';

const SHRINK_SECONDS = 0.5;

/** A fighter of the guide game, with its hit points over its head. */
export class PataAia extends CmpBse {
  lblHp!: Label;
  holder!: Node;

  hp = 0;
  private actor!: AiaPly;

  initAvatar({
    Id,
    Type,
    Direct,
    Scale,
    Hp,
  }: {
    Id: number;
    Type: string;
    Direct: number;
    Scale: number;
    Hp: number;
  }): void {
    this.node.scale = Scale;
    this.actor = new AiaPly(Id, Type as ACTION_RES_TYPE, Direct);
    // A second call replaces the figure instead of adding another.
    this.holder.clearChildren();
    this.holder.addChild(this.actor);
    // Passes the difference, so the result is exactly `Hp`: from 30 to 100 it adds 70.
    this.addHp(Hp - this.hp);
  }

  playStand(direction: number): void {
    this.actor.playAction(ACTION_TYPE.STAND, direction);
  }

  playRun(direction: number): void {
    this.actor.playAction(ACTION_TYPE.RUN, direction);
  }

  playAttack(direction: number): void {
    this.actor.playAction(ACTION_TYPE.ATTACK, direction);
  }

  /**
   * Sets the label to 0 at once; `done` runs only after the shrinking has ended.
   */
  playDead(done: () => void): void {
    this.addHp(-this.hp);
    this.node.runAction(act.sequence(act.scaleTo(SHRINK_SECONDS, 0.1), act.call(done)));
  }

  /**
   * No lower limit: 30 with a delta of -50 shows -20.
   */
  addHp(delta: number): void {
    this.hp += delta;
    this.lblHp.string = String(this.hp);
  }
}
