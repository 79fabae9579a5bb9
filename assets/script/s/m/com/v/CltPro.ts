import { MapData } from '#m/map/MapData';
import { NowS } from '#m/uts/serverClock';
import { OwnExit } from '#s/com/SceQut';
import { CtyN } from '#s/m/ctyWar/CtyN';
import { Preparing } from '#s/m/ctyWar/ids';
import { TimedBar } from './TimedBar';

type Callback = (() => void) | null;

/** A bar of collecting or preparing that stays in its scene: it runs for some seconds, or between two server times. */
export class CltPro extends TimedBar {
  private span: { start: number; end: number; callback: Callback } | null = null;

  init(seconds: number, callback: Callback, titleIndex = 0, digId?: number | null, opensPrepare = false): void {
    this.begin(titleIndex, digId);
    this.runFor(seconds, () => callback?.());
    if (opensPrepare && this.isCtyWar()) CtyN.I.s_openPrepare(Preparing.begun);
  }

  /** The times are milliseconds of the server's clock. */
  show(start: number, end: number, titleIndex = 0, callback: Callback = null, digId?: number | null): void {
    if (!(end > NowS())) {
      this.hide();
      return;
    }
    this.begin(titleIndex, digId);
    this.span = { start, end, callback };
    this.followClock();
  }

  hide(): void {
    if (this.node.active && this.isCtyWar()) CtyN.I.s_openPrepare(Preparing.ended);
    this.stop();
    this.node.active = false;
  }

  isCtyWar(): boolean {
    return MapData.I.currentMap?.InstanceType === OwnExit.CityWar;
  }

  override update(dt: number): void {
    super.update(dt);
    this.followClock();
  }

  protected override stop(): void {
    super.stop();
    this.span = null;
  }

  private followClock(): void {
    if (!this.span) return;
    const { start, end, callback } = this.span;
    if (NowS() <= end) {
      this.draw(NowS() - start, end - start);
      return;
    }
    this.hide();
    callback?.();
  }
}
