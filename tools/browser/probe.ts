/** The eyes of the journeys and of `npm run shot` inside the page. No part of the client: the driver brings it along. */
import * as engine from '#engine';
import { centreOf, Label, loader, type Node, RichText, stage, touches, type Vec2 } from '#engine';
import { Screen } from '#engine/render/Screen';

type Modules = Record<string, Record<string, unknown>>;

/** A node by path, or the label that shows a text. */
export type Target = string | { text: string; within?: string };

/** The tests' graphics are rasterised by the processor: at thirty pictures a second one page would eat several cores. */
const DRAW_EVERY_MS = 1000;

export class Probe {
  /** Off for whoever must have every frame drawn. */
  savesDrawing = true;
  private screen: Screen | undefined;
  private lastDrawn = 0;

  constructor(readonly modules: Modules) {
    const probe = this;
    const { draw } = Screen.prototype;
    Screen.prototype.draw = function (this: Screen) {
      probe.screen = this;
      if (probe.savesDrawing && performance.now() - probe.lastDrawn < DRAW_EVERY_MS) return;
      probe.lastDrawn = performance.now();
      draw.call(this);
    };
  }

  /** Everything that the client's loaded modules export, by name. */
  get client(): Record<string, unknown> {
    return Object.assign({}, ...Object.values(this.modules), engine, { screen: this.screen });
  }

  /** The shown node that fits, the frontmost of several. Each name of a path may lie any depth below the one before. */
  find(target: Target): Node | undefined {
    if (typeof target === 'string') return this.byPath(target).at(-1);
    const labels = this.byPath(target.within ?? '').flatMap(shown);
    const exact = labels.findLast((node) => textOf(node) === target.text);
    return exact ?? labels.findLast((node) => textOf(node).includes(target.text));
  }

  shows(target: Target): boolean {
    return this.find(target) !== undefined;
  }

  /** The texts shown at and below a node, in drawing order. */
  texts(path: string): string[] {
    const node = this.find(path);
    return node ? shown(node).map(textOf).filter(Boolean) : [];
  }

  /** The point of the window at which a tap reaches the node, or the reason why none does. */
  tapPoint(target: Target): Vec2 | string {
    const node = this.find(target);
    if (!node || !this.screen) return 'it is not shown';
    const point = centreOf(node);
    const { width, height } = stage.size;
    if (point.x < 0 || point.y < 0 || point.x > width || point.y > height) return `${node.path} is off the screen`;
    const hit = touches.hitTest(point);
    if (!hit) return `nothing listens for taps at ${node.path}`;
    return hit.isWithin(node) || node.isWithin(hit) ? this.screen.toWindow(point) : `${hit.path} is in front of it`;
  }

  /** Whether nothing is loading. */
  async isSettled(): Promise<boolean> {
    await loader.typefacesReady;
    return loader.pending === 0;
  }

  /** Settles when the next frame has been drawn. */
  drawFrame(): Promise<void> {
    return new Promise((resolve) => {
      this.lastDrawn = Number.NEGATIVE_INFINITY;
      stage.once('frame-end', () => requestAnimationFrame(() => resolve()));
    });
  }

  /** The shown tree below a node, one line each. */
  outline(path: string): string {
    const lines = (node: Node, indent: string): string[] => {
      const box = [node.x, node.y, node.width, node.height].map(Math.round);
      const parts = node.components.map((component) => engine.componentName(component.constructor));
      const line = `${indent}${node.name || '-'} (${box[0]},${box[1]}) ${box[2]}x${box[3]} ${parts.join(' ')} ${textOf(node)}`;
      return [line.trimEnd(), ...node.drawOrder.filter(isShown).flatMap((child) => lines(child, `${indent}  `))];
    };
    const top = this.find(path);
    return top ? lines(top, '').join('\n') : `${path} is not shown`;
  }

  /** Why a picture of this node may show less than its maker expects. */
  doubts(path: string): string[] {
    const top = this.find(path);
    const missing = [...loader.missing].map((what) => `missing ${what}`);
    if (!top) return [...missing, `${path} is not shown`];
    const painted = shown(top).filter((node) => (node.$Sprite?.enabled ? node.$Sprite.spriteFrame : textOf(node)));
    const sizeless = painted.filter((node) => node.width * node.height * node.scaleX * node.scaleY === 0);
    return [
      ...missing,
      ...sizeless.map((node) => `no size: ${node.path}`),
      ...(painted.length === 0 ? [`no picture and no text is shown at or below ${top.path}`] : []),
    ];
  }

  private byPath(path: string): Node[] {
    const below = (tops: Node[], name: string) => [
      ...new Set(tops.flatMap((top) => shown(top).filter((node) => node !== top && node.name === name))),
    ];
    return path.split('/').filter(Boolean).reduce(below, [stage.scene]);
  }
}

function isShown(node: Node): boolean {
  return node.activeInHierarchy && node.opacity > 0;
}

function shown(top: Node): Node[] {
  return isShown(top) ? [top, ...top.drawOrder.flatMap(shown)] : [];
}

function textOf(node: Node): string {
  return node.getComponent(Label)?.string ?? node.getComponent(RichText)?.string.replace(/<[^>]*>/g, '') ?? '';
}

declare global {
  var __probe: Probe;
}

export function installProbe(modules: Modules): void {
  globalThis.__probe = new Probe(modules);
}
