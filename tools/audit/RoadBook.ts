import type { Node } from '#engine';
import { pathOfAsset } from '#engine/assets/formats';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import { Link } from '#m/mgr/Link';
import { GmPcy } from '#m/pcy/GmPcy';
import { Views } from '#m/ui/Views';
import { type ActKind, ActKinds } from '#s/m/activy/ActKinds';
import { ActM } from '#s/m/activy/ActM';
import { shown } from '../browser/Sight';
import { Swaps } from '../headless/Swaps';

/**
 * What a tap, or an opening, led to. Places are paths of layouts, jumps ("link 406"), activities ("activity 119300") and
 * maps ("map 1001").
 * Whoever can reach all of `from` reaches all of `to`.
 */
export interface Road {
  from: string[];
  to: string[];
}

const ROOT = 'p/com/root';
/** They hold the pages of many windows. */
const FRAMES = /^p\/com\/Win(Frm|FMi|FS1|FSe|FSm|BB)$/;

/** Writes down which places lead to which. */
export class RoadBook {
  /** The file ids of all layouts that were put together. */
  readonly layouts = new Set<string>();
  private readonly swaps = new Swaps();
  private readonly fresh = new Set<string>();
  private readonly roads = new Map<string, Road>();
  private before = new Set<string>();
  private from: string[] = [];

  constructor() {
    const { layouts, fresh } = this;
    const { refreshNode } = GmPcy.prototype;
    this.swaps.set(GmPcy.prototype, {
      refreshNode(this: GmPcy, node: Node) {
        if (node.prefabInfo) {
          layouts.add(node.prefabInfo.fileId);
          fresh.add(pathOfAsset(node.prefabInfo.fileId));
        }
        refreshNode.call(this, node);
      },
    });
    const { of } = ActKinds.prototype;
    this.swaps.set(ActKinds.prototype, {
      of(this: ActKinds, actId: number, kind: number): ActKind {
        const { open, page, init, ...hooks } = of.call(this, actId, kind);
        const told = <Values extends unknown[]>(work?: (...values: Values) => void) => {
          return (...values: Values) => {
            fresh.add(nameOfActivity(actId));
            work?.(...values);
          };
        };
        return { ...hooks, ...(open && { open: told(open) }), ...(page && { page, init: told(init) }) };
      },
    });
    const { To } = Link.prototype;
    this.swaps.set(Link.prototype, {
      To(this: Link, id: number, ...params: unknown[]) {
        const isOpened = To.call(this, id, ...params);
        if (isOpened) fresh.add(`link ${id}`);
        return isOpened;
      },
    });
  }

  get all(): Road[] {
    return [...this.roads.values()];
  }

  close(): void {
    this.swaps.restore();
  }

  /** A tap on the button follows. One on a popup also needs whatever led to the popup. */
  leave(button: Node, views: Node[], isPopup: boolean): void {
    this.start(views, [...placesAround(button), ...(isPopup ? this.from : [])]);
  }

  start(views: Node[], from: string[]): void {
    this.from = [...new Set(from)];
    this.before = new Set([...layoutsIn(views), ...currentMap()]);
    this.fresh.clear();
  }

  arrive(views: Node[]): void {
    const seen = [...layoutsIn(views), ...currentMap()].filter((place) => !this.before.has(place));
    this.add({ from: this.from, to: [...this.fresh, ...seen] });
  }

  /** What belongs to the screen of this map. The game begins in the open field. */
  stand(views: Node[]): void {
    const isField = (MapCfg.I.currentMap?.InstanceType ?? MapType.Default) === MapType.Default;
    const entrances = entrancesIn(views);
    this.add({ from: isField ? [] : currentMap(), to: [...layoutsIn(views), ...entrances.map(nameOfActivity)] });
    // The entrances of a group are alike, and so are the tabs of a window: no tap is needed for each.
    for (const group of entrances) {
      this.add({ from: [nameOfActivity(group)], to: ActM.I().getChildActivitys(group).map(nameOfActivity) });
    }
  }

  /** What stands in a window at its opening comes with the window; on a frame, with its page. A jump brings it all. */
  open(views: Node[]): void {
    const jumps = [...this.fresh].filter((place) => /^(link|activity) /.test(place));
    const places = [...layoutsIn(views), ...currentMap()].filter((place) => !this.before.has(place));
    for (const jump of jumps) this.add({ from: [jump], to: places });
    for (const top of views.flatMap(topsOf)) this.add({ from: layoutOf(top), to: layoutsIn([top]) });
  }

  private add({ from, to }: Road): void {
    const places = to.filter((place) => !from.includes(place));
    if (places.length === 0) return;
    const key = [...from].sort().join();
    this.roads.set(key, { from, to: [...new Set([...(this.roads.get(key)?.to ?? []), ...places])] });
  }
}

function layoutsIn(views: Node[]): string[] {
  return views.flatMap(shown).flatMap(layoutOf);
}

function entrancesIn(views: Node[]): number[] {
  const entrances = views.flatMap(shown).map((node) => Views.ActBtn.of(node) ?? Views.ActCbB.of(node));
  return entrances.flatMap((entrance) => entrance?.data.ActId ?? []);
}

function nameOfActivity(actId: number): string {
  return `activity ${actId}`;
}

function currentMap(): string[] {
  const map = MapCfg.I.currentMap;
  return map ? [`map ${map.MapId}`] : [];
}

/** The view's own layout, or those of the pages in its frame. */
function topsOf(view: Node): Node[] {
  const [path] = layoutOf(view);
  return path && !FRAMES.test(path) ? [view] : view.children.filter(({ active }) => active).flatMap(topsOf);
}

function layoutOf({ prefabInfo }: Node): string[] {
  const path = prefabInfo && pathOfAsset(prefabInfo.fileId);
  return path && path !== ROOT ? [path] : [];
}

/** The layouts that a node lies in. What lies on a frame belongs to the frame's pages. */
function placesAround(node: Node): string[] {
  const places: string[] = [];
  let view = node;
  for (let holder: Node | null = node; holder; holder = holder.parent) {
    const [path] = layoutOf(holder);
    if (!path) continue;
    view = holder;
    places.push(path);
  }
  return places.every((path) => FRAMES.test(path)) ? [...places, ...topsOf(view).flatMap(layoutOf)] : places;
}
