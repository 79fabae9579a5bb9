import { guarded } from '#engine';
import { GmCfg } from '#m/cfg/GmCfg';
import { MapCfg } from '#m/cfg/MapCfg';

interface Letter {
  /** The map that the server had last named when this came. */
  mapId: number | undefined;
  makesFigure: boolean;
  handle(): void;
}

const FIGURES_PER_TICK = 4;

/**
 * Keeps the server's news about figures in order until their map is shown.
 *
 * A map change may wait for a fight or another load, while the new map's crowd arrives at once: handled then, it would
 * stand on the old map and be cleared away with it. A crowd is also let in a few at a time, so that no frame stalls.
 */
export class Inbox {
  private readonly letters: Letter[] = [];
  private allowance = FIGURES_PER_TICK;

  post(handle: () => void, makesFigure = false): void {
    this.letters.push({ mapId: MapCfg.I.currentMapProtoA?.MapId, makesFigure, handle });
    this.deliver();
  }

  tick(): void {
    this.allowance = FIGURES_PER_TICK;
    this.deliver();
  }

  private deliver(): void {
    const { letters } = this;
    while (letters.length > 0) {
      const { currentMap, currentMapProtoA, isLoadMapComplete } = MapCfg.I;
      const wanted = currentMapProtoA?.MapId;
      const { mapId = wanted, makesFigure, handle } = letters[0];
      if (mapId !== wanted) {
        letters.shift();
        continue;
      }
      if (!currentMap || !isLoadMapComplete || currentMap.MapId !== wanted) return;
      // A hidden page has no ticks, and no frames to spare.
      if (makesFigure && !GmCfg.I.IsGameHide && this.allowance-- <= 0) return;
      letters.shift();
      guarded('map message', handle);
    }
  }
}
