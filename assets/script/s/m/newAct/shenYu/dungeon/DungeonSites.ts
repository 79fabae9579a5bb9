import type { ACTION_DIRECT } from '#m/cfg/AiaCfg';
import { Config, type Row } from '#m/cfg/Config';
import { MAP_CONFIG, MapCfg } from '#m/cfg/MapCfg';
import { rowsOf } from '#m/cfg/table';
import { jsonList } from '#m/uts/records';
import { ShenYM } from '../ShenYM';
import { FBGrid, type FBGuide, type Point } from './FBGrid';
import { FBGridType } from './kinds';

type SiteRow = Row<'Cfg_GodActivity_Data'>;

const CELL = MAP_CONFIG.cellBlockX;
const randomIn = (low: number, high: number) => low + Math.floor(Math.random() * (Math.max(low, high) - low + 1));
export const cellKey = (x: number, y: number) => `${x}_${y}`;

/** The rows of the season's present stage. */
const stageRows = () => rowsOf(Config.I.Cfg_GodActivity_Data).filter(({ Belong }) => Belong === ShenYM.I.getSYStage());

/** The sites of the dungeon's map, and where on them somebody stands. */
export class DungeonSites {
  private fbgrids_by_index = new Map<number, FBGrid>();
  private readonly ids_by_index = new Map<string, number>();
  /** Rising. */
  site_ids: number[] = [];
  private _bossSite = 0;

  initFbGrid(): void {
    this.clear();
    const rows = stageRows().sort((a, b) => a.ID - b.ID);
    for (const row of rows) this.addSite(row);
    this.site_ids = rows.map(({ ID }) => ID);
    for (const { Guide, ID } of rows) {
      if (Guide) this.getFBGrid(ID)!.guideList = this.signsOf(ID, Guide);
    }
  }

  /** Where the squares of two sites overlap, the higher id holds the cell. */
  private addSite({ ID, AreaType, Fight, Radius, Coordinate, Adjoin, MaxPlayer }: SiteRow): void {
    const site = new FBGrid(ID, AreaType);
    const [[x, y]] = JSON.parse(Coordinate) as number[][];
    site.x = x;
    site.y = y;
    site.radius = Radius;
    site.canFight = Fight === 1;
    for (let column = x - Radius + 1; column <= x + Radius; column++) {
      for (let row = y - Radius + 1; row <= y + Radius; row++) this.ids_by_index.set(cellKey(column, row), ID);
    }
    for (const [neighbour, , seconds] of jsonList<number[]>(Adjoin)) {
      site.canMoveIds.push(neighbour);
      site.moveTime.push(seconds);
    }
    for (const [k, [px, py]] of jsonList<number[]>(MaxPlayer).entries()) {
      site.pos_pool[k % 2 ? 'unshift' : 'push']({ x: px, y: py });
      site.pos_key_list.push(cellKey(px, py));
    }
    this.fbgrids_by_index.set(ID, site);
  }

  private signsOf(site: number, signs: string): FBGuide[] {
    return (JSON.parse(signs) as number[][]).map(([targetId, x, y]) => ({
      targetId,
      cellpos: { x, y },
      angle: this.getCellAngle(this.gCentrePos(site), this.gCentrePos(targetId)) - 90,
    }));
  }

  clear(): void {
    for (const { node } of this.fbgrids_by_index.values()) node?.destroy();
    this.fbgrids_by_index = new Map();
    this.ids_by_index.clear();
    this.site_ids = [];
    this._bossSite = 0;
  }

  getFBGrid = (site: number): FBGrid | undefined => this.fbgrids_by_index.get(site);
  getIdByPos = (x: number, y: number): number | undefined => this.ids_by_index.get(cellKey(x, y));

  getBossSite(): number | undefined {
    this._bossSite ||= stageRows().findLast(({ AreaType }) => AreaType === FBGridType.Boss)?.ID ?? 0;
    return this._bossSite || undefined;
  }

  // Places on a site

  gCoordinateCellPos = (site: number): Point => {
    const { x = 0, y = 0 } = this.getFBGrid(site) ?? {};
    return { x, y };
  };
  /** Where a guide looks. */
  getPosBySite = this.gCoordinateCellPos;
  /** In map pixels. */
  gCentrePos = (site: number): Point => {
    const { x, y } = this.gCoordinateCellPos(site);
    return { x: x * CELL, y: y * CELL };
  };
  gCentre = (site: number): string => {
    const { x, y } = this.gCentrePos(site);
    return JSON.stringify([[x, y]]);
  };
  gMyRadius = (site: number): number => this.getFBGrid(site)?.radius ?? 0;
  /** How many can stand there. */
  gMaxPlayer = (site: number): number => this.getFBGrid(site)?.pos_key_list.length ?? 0;
  getGuidesinfo = (site: number): readonly FBGuide[] => this.getFBGrid(site)?.guideList ?? [];

  /** From one point to another, y upwards. */
  getCellAngle = (from: Point, to: Point): number => (Math.atan2(from.y - to.y, to.x - from.x) * 180) / Math.PI;

  /** Some cell of the site's round place that keeps the distance of some cells from the middle. */
  getMyRoundCellPos(site: number, ring = 1): Point {
    const distance = randomIn(CELL * ring + 8, CELL * this.gMyRadius(site));
    return cellAt(this.gCentrePos(site), randomIn(0, 360), distance);
  }

  /** Some cell below the boss or beside it, never behind. */
  getBossRoundCellPos(_site?: number, ring = 1): Point {
    const boss = this.gCentrePos(this.getBossSite() ?? 0);
    return cellAt(boss, randomIn(170, 370), randomIn(CELL * ring, CELL * (ring + 2)));
  }

  /** Where the own role goes; a spacing keeps it off the boss. */
  getMoveToCell(site: number, spacing = 0): Point {
    return spacing ? this.getBossRoundCellPos(site, spacing) : this.getMyRoundCellPos(site);
  }

  getSiteRoundCell = (site: number): Point =>
    this.getMoveToCell(site, this.getFBGrid(site)?.type === FBGridType.Boss ? 3 : 0);

  getBossCellPos = (): Point => this.gCoordinateCellPos(this.getBossSite() ?? 0);

  getBossDir({ x, y }: Point): ACTION_DIRECT {
    const boss = this.getBossCellPos();
    return MapCfg.I.useCellSerial2Direct(x, y, boss.x, boss.y);
  }
}

/** In map pixels, counter-clockwise. */
function cellAt(centre: Point, degrees: number, distance: number): Point {
  const angle = (-degrees * Math.PI) / 180;
  const [x, y] = [centre.x + distance * Math.cos(angle), centre.y + distance * Math.sin(angle)];
  return { x: Math.floor(x / CELL), y: Math.floor(y / CELL) };
}
