import { MapCfg } from '#m/cfg/MapCfg';
import type { EventId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';

/** Base of the controls over a scene, which outlive their map: they listen all the time, and act only on their own kind. */
export abstract class SceneOverlay extends CmpBse {
  protected abstract readonly instanceType: number;

  protected get isHere(): boolean {
    return this.isValid && MapCfg.I.currentMap?.InstanceType === this.instanceType;
  }

  /** What they hear on another map, too, goes to the bus `E` itself. */
  protected override addE<P extends unknown[]>(id: EventId<P>, fn: NoInfer<(...values: P) => unknown>): void {
    super.addE(id, this.here(fn));
  }

  /** Wraps what comes later: an answer, or the end of a walk. */
  protected here<Args extends unknown[]>(work: (...args: Args) => unknown): (...args: Args) => void {
    return (...args) => void (this.isHere && work.apply(this, args));
  }
}
