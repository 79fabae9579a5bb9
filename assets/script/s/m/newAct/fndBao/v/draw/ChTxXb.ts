import { act, type Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';

const SWELL = [1.1, 1.05, 1.02, 1.02];

/** Clouds that breathe in front of the scene. */
export class ChTxXb extends CmpBse {
  clouds: Node[] = [];

  override start(): void {
    for (const [at, cloud] of this.clouds.entries()) {
      const breath = act.sequence(act.scaleTo(1, SWELL[at]), act.scaleTo(1, 1));
      cloud.runAction(act.repeatForever(breath));
    }
  }
}
