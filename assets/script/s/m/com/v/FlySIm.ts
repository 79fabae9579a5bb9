import { act, type Node, type Vec2 } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { CmpBse } from '#m/ui/CmpBse';
import { randomNum } from '#m/uts/numbers';

enum Phase {
  waiting,
  firstHop,
  secondHop,
  landed,
  flying,
}

/** Speeds and lengths count in frames. */
const GRAVITY = 10;
const FIRST_HOP = { frames: 20, rising: 6, height: 100 };
const SECOND_HOP = { frames: 8, rising: 3, height: 20 };
const LANDS_WITH_FRAMES_LEFT = 4;
const FLIGHT_SECONDS = 0.8;
const LIFE_MS = 5000;

/** A pickup that pops out, bounces twice and flies into its target. */
export class FlySIm extends CmpBse {
  itemNd!: Node;

  private endP: Vec2 = { x: 0, y: 0 };
  private _moveT = Phase.waiting;
  private riect = -1;
  private xSpeed = 0;
  private ySpeed = 0;
  private mvATm = 0;

  override start(): void {
    this.after(LIFE_MS, this.hideUi);
  }

  /** It hops to the left for `side` 1, to the right for -1. */
  stData(target: Vec2 | null | undefined, side = -1): void {
    if (!target) {
      this.hideUi();
      return;
    }
    this.riect = side;
    this._moveT = Phase.waiting;
    const pop = (sheet: Node) => {
      this.itemNd.addChild(sheet);
      this.endP = target;
      this.hop(Phase.firstHop, FIRST_HOP, randomNum(10, 240), randomNum(10, 100));
    };
    AiaCfg.I.createAnimaForSheet(`e/newStoy/${randomNum(6, 7)}`, pop, this, 'loop');
  }

  hideUi(): void {
    this.node.destroy();
  }

  override update(): void {
    const phase = this._moveT;
    if (phase === Phase.landed) this.fly();
    else if (phase !== Phase.firstHop && phase !== Phase.secondHop) return;
    else if (this.mvATm > 0) this.step();
    else this._moveT = Phase.landed;
  }

  private hop(phase: Phase, { frames, rising, height }: typeof FIRST_HOP, across: number, up: number): void {
    this._moveT = phase;
    this.mvATm = frames;
    this.xSpeed = across / frames;
    this.ySpeed = (up + height) / rising + (GRAVITY * rising) / 2;
  }

  private step(): void {
    const { node, ySpeed } = this;
    this.mvATm--;
    if (ySpeed < 0 && this._moveT === Phase.firstHop && this.mvATm < LANDS_WITH_FRAMES_LEFT) {
      this.hop(Phase.secondHop, SECOND_HOP, randomNum(20, 30), 0);
      return;
    }
    const slowed = ySpeed - GRAVITY / 2;
    const rise = ySpeed > 0 && slowed < 0 ? ySpeed : slowed;
    node.setPosition(node.x - this.xSpeed * this.riect, node.y + (ySpeed < 0 ? -GRAVITY : rise));
    this.ySpeed -= GRAVITY;
  }

  private fly(): void {
    this._moveT = Phase.flying;
    const flight = act.moveTo(FLIGHT_SECONDS, this.endP.x, this.endP.y, (share) => share ** 5);
    this.node.runAction(act.sequence(act.parallel(act.scaleTo(FLIGHT_SECONDS, 0.6), flight), act.destroySelf()));
  }
}
