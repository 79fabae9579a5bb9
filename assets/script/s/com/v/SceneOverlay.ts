import { MapCfg } from '#m/cfg/MapCfg';
import { CmpBse } from '#m/ui/CmpBse';

/** Base of the controls over a scene, which outlive their map: they listen all the time, and act only on their own kind. */
export abstract class SceneOverlay extends CmpBse {
  protected abstract readonly instanceType: number;

  protected get isHere(): boolean {
    return this.isValid && MapCfg.I.currentMap?.InstanceType === this.instanceType;
  }

  /** Wraps a listener. */
  protected here<Args extends unknown[]>(listener: (...args: Args) => unknown): (...args: Args) => void {
    return (...args) => void (this.isHere && listener.apply(this, args));
  }
}
