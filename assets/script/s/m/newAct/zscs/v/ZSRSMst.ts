import { act, type Label, type Node, type Vec2 } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import { CmpBse } from '#m/ui/CmpBse';
import type { TimerHandle } from '#m/uts/TaskQueue';
import type { Places } from './Places';

const PIXELS_PER_SECOND = 200;
const REST = { least: 3, more: 3 };
const HIT_MS = 1000;

/** A small demon that has stolen a treasure. It wanders from place to place until a sword strikes it down. */
export class ZSRSMst extends CmpBse {
  monster!: Node;
  multiple!: Label;

  npc: AiaCom | null = null;
  isAlive = true;

  private figureId = 0;
  private places!: Places;
  private at: Vec2 = { x: 0, y: 0 };
  private timer: TimerHandle | null = null;

  appear(figureId: number, multiplier: number, places: Places): void {
    this.figureId = figureId;
    this.places = places;
    this.multiple.string = `${multiplier}倍`;
    this.npc = new AiaCom(figureId, ACTION_RES_TYPE.PET, ACTION_DIRECT.RIGHT_DOWN, ACTION_TYPE.STAND);
    this.monster.addChild(this.npc);
    this.revive();
  }

  override onDestroy(): void {
    this.cancel(this.timer);
  }

  /** Shows the blow for a second; one that is killed comes back elsewhere. */
  playHit(isKilled: boolean): void {
    this.cancel(this.timer);
    this.node.stopAllActions();
    this.isAlive = !isKilled;
    const { DEATH_FRAME, SUFFER_ATTACK_FRAME } = AiaCfg.I;
    this.npc?.gotoAndStop(ACTION_TYPE.ATTACK, isKilled ? DEATH_FRAME : SUFFER_ATTACK_FRAME);
    this.timer = this.after(HIT_MS, () => (isKilled ? this.revive() : this.rest()));
  }

  private revive(): void {
    this.places.free(this.at);
    this.isAlive = true;
    this.at = this.places.take();
    this.node.setPosition(this.at.x, this.at.y);
    AiaCfg.I.showEffect('e/zoo/ui_8066', this.node, 'once');
    this.rest();
  }

  private rest(): void {
    this.show(ACTION_TYPE.STAND, ACTION_DIRECT.RIGHT_DOWN);
    this.timer = this.after(1000 * (REST.least + Math.floor(REST.more * Math.random())), () => this.wander());
  }

  private wander(): void {
    const from = this.at;
    const to = this.places.take();
    this.places.free(from);
    this.at = to;
    const { LEFT_UP, LEFT_DOWN, RIGHT_UP, RIGHT_DOWN } = ACTION_DIRECT;
    const [up, down] = to.x > this.node.x ? [RIGHT_UP, RIGHT_DOWN] : [LEFT_UP, LEFT_DOWN];
    this.show(ACTION_TYPE.RUN, to.y > this.node.y ? up : down);
    const seconds = Math.hypot(to.x - this.node.x, to.y - this.node.y) / PIXELS_PER_SECOND;
    this.node.runAction(
      act.sequence(
        act.moveTo(seconds, to.x, to.y),
        act.call(() => this.rest()),
      ),
    );
  }

  private show(action: ACTION_TYPE, direct: ACTION_DIRECT): void {
    this.npc?.reset(this.figureId, ACTION_RES_TYPE.PET, direct, action);
  }
}
