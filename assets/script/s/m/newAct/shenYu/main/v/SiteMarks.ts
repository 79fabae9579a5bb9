import { instantiate, Node, Sprite } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';
import { setSprite } from '#m/uts/sprites';
import { CAMPS } from '#s/m/newAct/shenYu/ids';
import type { GridInfo } from '../../GridInfo';
import { getBuildPath, getGridTypeName, gName, isSearchBuild } from '../../gridTypes';
import { ShenYM } from '../../ShenYM';
import { SearchTaskType } from '../../SYConfig';
import { SyMapM } from '../../SyMapM';
import { SITE_OF_TASK, SYSearchM } from '../../search/SYSearchM';
import { SBuildBase } from '../../search/v/build/SBuildBase';
import { SYStage } from '../../stages';
import { DragM } from '../../vein/DragM';
import type { MapCell } from '../domainMap';
import { MapOrder } from '../mapOrders';
import { GridType } from '../mapTiles';
import type { SYMap } from './SYMap';

const VEIN = { picture: '5117', lift: 28, name: '龙脉' };
/** So many cells behind a building are covered by it. */
export const SHADOW = 4;
const FOLDER = 'p/m/newAct/shenYu/search/build/';

interface Site {
  prefab: string;
  name: string;
  /** Cells along each side. */
  side: number;
  lift: number;
}

const SITES: Partial<Record<GridType, Site>> = {
  [GridType.SearchBoss]: { prefab: 'SBuildBoss', name: 'Boss', side: 2, lift: 0 },
  [GridType.SearchCollect]: { prefab: 'SBuildCollect', name: '采集物', side: 1, lift: -11 },
  [GridType.SearchSoulWell]: { prefab: 'SBuildSoulWell', name: '灵魂井', side: 2, lift: 15 },
};

/** The sites of the exploration that have a place now. A beaten boss has none. */
export function searchSites(): { type: GridType; block: number }[] {
  return SYSearchM.I.getTypes().flatMap((task) =>
    SYSearchM.I.sitesOf(task)
      .filter(({ Block, Progress }) => Block && (task !== SearchTaskType.Boss || Progress > 0))
      .map(({ Block }) => ({ type: SITE_OF_TASK[task], block: Block })),
  );
}

/** Sites that lie over the map's cells for a time: those of the exploration, and the dragon veins of the camps. */
export class SiteMarks {
  constructor(private readonly map: SYMap) {}

  layAll(): void {
    const domain = ShenYM.I;
    if (domain.getSYStage() !== SYStage.SY_OVER) {
      for (const camp of CAMPS) {
        const block = DragM.I.getLmBloackIdByCamp(camp);
        if (block) this.addDragBuildByCamp(block, camp);
      }
    }
    if (!domain.isWYStage()) for (const { type, block } of searchSites()) this.onAddSearchBuild(type, block);
  }

  /** A site of the exploration by its kind and cell; else the vein of a camp, which may have moved. */
  onAddBuild(type: GridType | 0, place: number): void {
    if (isSearchBuild(type)) {
      this.onAddSearchBuild(type as GridType, place);
      return;
    }
    const vein = DragM.I;
    const block = vein.getLmBloackIdByCamp(place);
    if (!block) return;
    this.removeDragBuildByCamp(block, place);
    if (!ShenYM.I.isMyCamp(place) || vein.isOpen()) this.addDragBuildByCamp(block, place);
  }

  onDelBuild(type: GridType | 0, place: number): void {
    if (isSearchBuild(type)) this.onDelSearchBuild(type as GridType, place);
    else this.removeDragBuildByCamp(DragM.I.getLmBloackIdByCamp(place), place);
  }

  private square({ x, y }: MapCell, side: number): GridInfo[] {
    const cells = Array.from({ length: side * side }, (_, at) => ({
      x: x + Math.floor(at / side),
      y: y + (at % side),
    }));
    return cells.flatMap((cell) => this.map.getGridInfo(SyMapM.I.getIndexByTl(cell)) ?? []);
  }

  onAddSearchBuild(type: GridType, block = 0): void {
    const site = SITES[type];
    const grid = this.map.getGridInfo(block);
    if (!site || !grid) return;
    const name = `${site.prefab}${grid.tl.x}_${grid.tl.y}`;
    const place = this.map.gridPosToMapPos(grid.pos);
    place.y += site.lift;
    const put = (node: Node) => {
      node.position = place;
      node.getComponent(SBuildBase)?.setData(block);
    };
    const cells = this.square(grid.tl, site.side);
    const tls = cells.map(({ tl }) => tl);
    for (const cell of cells) {
      cell.main_index = block;
      cell.exgid = type;
      cell.name = site.name;
      cell.tls = tls;
      this.map.roles.deleteStandRoleNode(cell);
    }
    const known = this.map.userNode.getChildByName(name);
    if (known) put(known);
    else {
      ResMgr.I.getPrefab(
        FOLDER + site.prefab,
        (prefab) => {
          // The site may have gone meanwhile.
          if (grid.exgid !== type || this.map.userNode.getChildByName(name)) return;
          const node = instantiate(prefab);
          this.map.addUserNode(node, MapOrder.SSearchBuild + grid.tl.y);
          node.name = name;
          put(node);
        },
        this.map,
      );
    }
    this.uncover(type, grid);
  }

  /** Who stands behind a boss or a soul well is seen through it, until it goes. */
  private uncover(type: GridType, { tl }: GridInfo): void {
    const side = SITES[type]?.side ?? 0;
    if (side > 1) this.map.roles.checkCovered(this.square({ x: tl.x - SHADOW, y: tl.y - SHADOW }, side + SHADOW));
  }

  onUpdateSearchBuild(type: GridType | 0, place: number): void {
    const grid = this.map.getGridInfo(place);
    const site = SITES[type as GridType];
    if (type !== GridType.SearchSoulWell || !grid || !site) return;
    const node = this.map.userNode.getChildByName(`${site.prefab}${grid.tl.x}_${grid.tl.y}`);
    node?.getComponent(SBuildBase)?.redraw();
  }

  private onDelSearchBuild(type: GridType, block: number): void {
    const site = SITES[type];
    const grid = this.map.getGridInfo(block);
    if (!site || !grid) return;
    this.drop(`${site.prefab}${grid.tl.x}_${grid.tl.y}`);
    for (const cell of this.square(grid.tl, site.side)) {
      cell.main_index = 0;
      cell.exgid = 0;
      cell.name = getGridTypeName(cell.gid);
      cell.tls = [];
    }
    this.uncover(type, grid);
  }

  /** So that a new one of that name can come before the old one is gone. */
  private drop(name: string): void {
    const node = this.map.userNode.getChildByName(name);
    if (!node) return;
    node.name += '_destroy';
    node.destroy();
  }

  /** Some cell around holds a boss or a soul well. */
  isInBossSoulWellRegion(block: number): boolean {
    const { x, y } = SyMapM.I.getTlByIndex(block);
    const wanted: readonly number[] = [GridType.SearchBoss, GridType.SearchSoulWell];
    return this.square({ x: x - 1, y: y - 1 }, 3).some(
      ({ gid, exgid }) => wanted.includes(gid) || wanted.includes(exgid),
    );
  }

  addDragBuildByCamp(block: number, camp: number): void {
    const centre = this.map.getGridInfo(block);
    const { x, y } = SyMapM.I.getTlByIndex(block);
    const corner = this.map.getGridInfo(SyMapM.I.getIndexByTl({ x: x - 1, y: y - 1 }));
    const name = `Drag_${camp}`;
    if (!centre || !corner || this.map.userNode.getChildByName(name)) return;
    const node = new Node(name);
    const place = this.map.gridPosToMapPos(corner.pos);
    node.setPosition(place.x, place.y + VEIN.lift);
    setSprite(node.addComponent(Sprite), getBuildPath() + VEIN.picture);
    const cells = this.square(corner.tl, 3);
    const main = cells[cells.length - 1];
    const tls = cells.map(({ tl }) => tl);
    for (const cell of cells) {
      cell.gid = GridType.Dragon;
      cell.main_index = main.index;
      cell.name = VEIN.name;
      cell.tls = tls;
    }
    if (cells.some(({ index }) => index === SyMapM.I.getMyBlock())) SyMapM.I.resetFindMyBlock();
    this.map.addUserNode(node, centre.tl.y);
    this.map.addSiteMarker(ShenYM.I.isMyCamp(camp) ? main : centre);
  }

  removeDragBuildByCamp(block: number, camp = ShenYM.I.getCampId()): void {
    this.drop(`Drag_${camp}`);
    if (!this.map.getGridInfo(block)) return;
    const { x, y } = SyMapM.I.getTlByIndex(block);
    const cells = this.square({ x: x - 1, y: y - 1 }, 3);
    for (const cell of cells) {
      this.map.deleteSBuildNode(cell);
      cell.gid = GridType.Grass1;
      cell.main_index = 0;
      cell.tls = [];
      cell.name = gName(GridType.Grass1);
      if (cell.index === this.map.cur_show_oper_index) this.map.hideOper();
    }
  }
}
