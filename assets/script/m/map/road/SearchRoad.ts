import { guarded, type Vec2 } from '#engine';
import { cellsOf, isSameCell, isWithin, MapData } from '#m/map/MapData';
import { E } from '#m/net/E';
import { NetMgr } from '#m/net/NetMgr';
import { single } from '#m/uts/single';
import { Tool } from '#m/uts/Tool';
import { ProtoId, type S2CRoutePath } from '#types/proto';
import { Grid } from './Grid';

export type PathCallback<Context> = (this: Context, path: Vec2[], mapId: number) => void;

const routeKey = (from: Vec2, to: Vec2) => `${from.x}_${from.y}_${to.x}_${to.y}`;
const copyOf = (path: readonly Vec2[]) => path.map(({ x, y }) => ({ x, y }));

/** Finds ways on the current map: near ones by itself; far ones, and all on field maps, by asking the server. */
export class SearchRoad {
  static get instance(): SearchRoad {
    return single(SearchRoad);
  }

  /** The farthest target that is searched here, in cells along each axis. */
  readonly localFindSize = 30;
  readonly maxStep = 1000;
  /** The server's routes on a field map, where the same ones are walked again and again. */
  readonly pathMap = new Map<string, Vec2[]>();
  /** The result of the last `findPath`. */
  path: Vec2[] = [];

  private readonly pathCallbackMap = new Map<string, ((path: Vec2[]) => void)[]>();
  private readonly complaints = new Set<string>();

  init(): void {
    E.I.hear(ProtoId.S2CRoutePath_ID, this.findRoadNet, this);
  }

  onDrop(): void {
    this.forgetMap();
  }

  /** Routes and open requests belong to one map. Those who wait are not answered. */
  forgetMap(): void {
    this.pathCallbackMap.clear();
    this.pathMap.clear();
    this.complaints.clear();
  }

  /** The callback may run inside the call. An empty path: there is no way. */
  findMapPath<Context = undefined>(
    fromX: number,
    fromY: number,
    toX: number,
    toY: number,
    callback: PathCallback<Context>,
    context?: Context,
  ): void {
    const { currentMap, currentMapData, isFieldMap } = MapData.I;
    if (!currentMap) return;
    const from = { x: fromX, y: fromY };
    const to = { x: toX, y: toY };
    const answer = (path: Vec2[]) => callback.call(context as Context, copyOf(path), currentMap.MapId);
    const known = isSameCell(from, to) ? [from] : this.pathMap.get(routeKey(from, to));
    if (known) {
      answer(known);
    } else if (isFieldMap || !isWithin(from, to, this.localFindSize)) {
      const key = routeKey(from, to);
      this.pathCallbackMap.set(key, [...(this.pathCallbackMap.get(key) ?? []), answer]);
      this.findPathNet(fromX, fromY, toX, toY);
    } else if (currentMapData) {
      this.findPath(fromX, fromY, toX, toY, currentMapData.data);
      answer(this.path);
    }
  }

  /** Searches here and leaves the result in `path`: strictly on a field map, leniently elsewhere. */
  findPath(fromX: number, fromY: number, toX: number, toY: number, data: number[][]): true {
    const grid = Grid.initGrid(data);
    const from = { x: fromX, y: fromY };
    const to = { x: toX, y: toY };
    const strict = MapData.I.isFieldMap;
    this.path = strict ? grid.findPathA(from, to) : grid.findPathA2(from, to, this.maxStep);
    const end = this.path.at(-1);
    if (!end || !isSameCell(end, to)) Tool.I.log(strict ? '目标不可达到：' : '不可达', routeKey(from, to));
    return true;
  }

  findPathNet(FX: number, FY: number, TX: number, TY: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SRoutePath_ID, { MapId: MapData.I.currentMap?.MapId, FX, FY, TX, TY });
  }

  findRoadNet({ Points, MapId }: S2CRoutePath): void {
    const path = cellsOf(Points);
    if (path.length === 0) return;
    const key = routeKey(path[0], path[path.length - 1]);
    const { currentMap, currentMapData, isFieldMap } = MapData.I;
    if (MapId !== currentMap?.MapId) {
      this.complain(`a route of map ${MapId} is ignored: the role is not there`);
      return;
    }
    if (currentMapData && !Grid.initGrid(currentMapData.data).isWalkable(path))
      this.complain(`the route ${key} of map ${MapId} leads through a wall`);
    if (isFieldMap) this.pathMap.set(key, path);
    const callers = this.pathCallbackMap.get(key) ?? [];
    this.pathCallbackMap.delete(key);
    for (const answer of callers) guarded('route', () => answer(path));
  }

  /** Whether start and target are free cells of the grid. */
  canGo(route: readonly [fromX: number, fromY: number, toX: number, toY: number], data: number[][]): boolean {
    const [fromX, fromY, toX, toY] = route;
    const columns = data.length;
    const rows = data[0]?.length ?? 0;
    const faults = [
      route.some((value) => value < 0) && `低于范围:${route}`,
      (Math.max(fromX, toX) >= columns || Math.max(fromY, toY) >= rows) && `超出范围:${route} ${columns} ${rows}`,
      !data[fromX]?.[fromY] && `数据错误1:${route}`,
      !data[toX]?.[toY] && `数据错误2:${route}`,
    ].filter(Boolean);
    for (const fault of faults) Tool.I.log(fault);
    return faults.length === 0;
  }

  private complain(text: string): void {
    if (!this.complaints.has(text)) console.warn(text);
    this.complaints.add(text);
  }
}
