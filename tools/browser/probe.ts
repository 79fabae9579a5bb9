/** The eyes of the journeys and of `npm run shot` inside the page. No part of the client: the driver brings it along. */
import * as engine from '#engine';
import { loader, stage, touches, type Vec2 } from '#engine';
import { Screen } from '#engine/render/Screen';
import { Sight, shown, type Target, textOf } from './Sight';

export type { Target } from './Sight';

import { GmPcy } from '#m/pcy/GmPcy';
import { DOUBLE_TAP } from '#m/ui/Taps';
import { viewSource } from '#m/ui/Views';

type Modules = Record<string, Record<string, unknown>>;

/** The tests' graphics are rasterised by the processor: at thirty pictures a second one page would eat several cores. */
const DRAW_EVERY_MS = 1000;

export class Probe extends Sight {
  /** Off for whoever must have every frame drawn. */
  savesDrawing = true;
  /** For whoever looks only through `drawFrame`: no other frame is drawn. */
  drawsOnlyWhenAsked = false;
  private screen: Screen | undefined;
  private lastDrawn = 0;

  constructor(readonly modules: Modules) {
    super();
    const probe = this;
    const { draw } = Screen.prototype;
    Screen.prototype.draw = function (this: Screen) {
      probe.screen = this;
      if (probe.drawsOnlyWhenAsked && Number.isFinite(probe.lastDrawn)) return;
      if (probe.savesDrawing && performance.now() - probe.lastDrawn < DRAW_EVERY_MS) return;
      probe.lastDrawn = performance.now();
      draw.call(this);
    };
  }

  /** Everything that the client's loaded modules export, by name. */
  get client(): Record<string, unknown> {
    return Object.assign({}, ...Object.values(this.modules), engine, { screen: this.screen });
  }

  /** The point of the window at which a tap reaches the node, or the reason why none does. */
  tapPoint(target: Target): Vec2 | string {
    const point = this.reach(target);
    if (typeof point !== 'string' && stage.time <= touches.beganAt + DOUBLE_TAP) return 'it would be a double tap';
    return typeof point === 'string' ? point : (this.screen?.toWindow(point) ?? 'it is not shown');
  }

  /** Whether nothing is loading, and no text on screen waits to be drawn. */
  async isSettled(): Promise<boolean> {
    await loader.typefacesReady;
    return loader.pending + viewSource.pending === 0 && !GmPcy.I.hasShownTextsWaiting;
  }

  /** Settles when the next frame has been drawn. */
  drawFrame(): Promise<void> {
    return new Promise((resolve) => {
      this.lastDrawn = Number.NEGATIVE_INFINITY;
      stage.once('frame-end', () => requestAnimationFrame(() => resolve()));
    });
  }

  /** Why a picture of this node may show less than its maker expects. */
  doubts(path: string): string[] {
    const top = this.find(path);
    const missing = [...loader.missing].map((what) => `missing ${what}`);
    if (!top) return [...missing, `${path} is not shown`];
    const painted = shown(top).filter((node) => (node.$Sprite?.enabled ? node.$Sprite.spriteFrame : textOf(node)));
    const isEmptyBar = (node: engine.Node) => node.parent?.getComponent(engine.ProgressBar)?.progress === 0;
    const sizeless = painted.filter(
      (node) => !isEmptyBar(node) && node.width * node.height * node.scaleX * node.scaleY === 0,
    );
    return [
      ...missing,
      ...sizeless.map((node) => `no size: ${node.path}`),
      ...(painted.length === 0 ? [`no picture and no text is shown at or below ${top.path}`] : []),
    ];
  }
}

declare global {
  var __probe: Probe;
}

export function installProbe(modules: Modules): void {
  globalThis.__probe = new Probe(modules);
}
