import { Node } from '#engine';
import { MapData } from '#m/map/MapData';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';

const UNBLOCK_AFTER_MS = 1000;

/** The node that holds every figure on the map. It is switched off while something covers the map. */
export class ActionLayer extends Node {
  /** True while the layer is off, for a second after, and for as long as it was not prepared for the current map. */
  blockUpdate = false;
  /** The map for which the layer was last prepared. */
  prevMapID = 0;
  private timeoutInt: TimerHandle | null = null;

  constructor(private readonly onSwitchedOff: () => void) {
    super('ActionLayer');
  }

  override get active(): boolean {
    return super.active;
  }

  override set active(value: boolean) {
    super.active = value;
    if (value) {
      // The walk switches the layer on at every tick, which must not put the check off for ever.
      this.timeoutInt ??= TaskQueue.I.setTimeout(() => this.check(), UNBLOCK_AFTER_MS);
      return;
    }
    this.onSwitchedOff();
    TaskQueue.I.clearTimeout(this.timeoutInt);
    this.timeoutInt = null;
    this.blockUpdate = true;
  }

  private check(): void {
    this.timeoutInt = null;
    if (this.isValid) this.blockUpdate = MapData.I.currentMap?.MapId !== this.prevMapID;
  }
}
