import { act, distance, type Node, type Vec2 } from '#engine';
import { ACTION_RES_TYPE } from '#m/cfg/AiaCfg';
import { single } from '#m/uts/single';
import { AiaCom } from './AiaCom';
import type { AiaPly } from './AiaPly';

const SPACING = 64;
const FADE_SECONDS = 0.9;
/** Under every figure. */
const ON_THE_GROUND = -100_000;

/** The trail of the own role: prints of its mount's track, which stay where it has passed and fade. */
export class Tailing {
  static get I(): Tailing {
    return single(Tailing);
  }

  private prints: Node[] = [];
  private lastAt: Vec2 | null = null;

  /** One map update of a walk. */
  follow(figure: AiaPly): void {
    const { parent, position } = figure;
    const { trail } = figure.marks;
    if (!trail || !parent) return;
    if (this.lastAt && distance(this.lastAt, position) < SPACING) return;
    this.lastAt = { x: position.x, y: position.y };
    const print = Object.assign(new AiaCom(trail.resourceID, ACTION_RES_TYPE.SKILL), { position });
    parent.addChild(print, ON_THE_GROUND, 'print');
    print.runAction(act.sequence(act.fadeOut(FADE_SECONDS), act.destroySelf()));
    this.prints = [...this.prints.filter(({ isValid }) => isValid), print];
  }

  cleanTail(): void {
    for (const print of this.prints.splice(0)) print.destroy();
    this.lastAt = null;
  }
}
