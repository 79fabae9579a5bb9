import type { Node, Vec2 } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { ACTION_DIRECT, ACTION_TYPE } from '#m/cfg/AiaCfg';
import { CfgPse } from '#m/cfg/CfgPse';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { RoleM } from '#m/mgr/RoleM';
import type { SZShow } from '#types/proto';
import type { GridInfo } from '../../GridInfo';
import { isGrass } from '../../gridTypes';
import { ShenYM } from '../../ShenYM';
import { SyMapM } from '../../SyMapM';
import type { MapCell } from '../domainMap';
import { MapOrder } from '../mapOrders';
import { newMyRole } from './OccupyRun';
import type { SYMap } from './SYMap';

const FIGURE_SCALE = 0.7;
/** Behind a building: the player finds the own figure, and of others sees no more than that somebody is there. */
const SEE_THROUGH = { own: 150, other: 60 };
const { LEFT, LEFT_DOWN, LEFT_UP, RIGHT_DOWN, RIGHT_UP } = ACTION_DIRECT;

/** Who stands on the domain's map: each player on one cell of grass. */
export class StandRoles {
  /** Released figures, which the next arrivals take over, the oldest first. */
  private readonly role_objec_pool: AiaPly[] = [];
  private readonly dressedAs = new WeakMap<AiaPly, SZShow>();
  private standRole: AiaPly | null = null;
  /** Those who have arrived and are not drawn yet. */
  private readonly waiting = new Set<GridInfo>();

  constructor(private readonly map: SYMap) {}

  /** A whole crowd comes at once, and dressing a figure takes time. */
  arrive(grid: GridInfo): void {
    if (!grid.role) this.waiting.add(grid);
  }

  /** Call it once a frame. */
  drawNext(): void {
    const [grid] = this.waiting;
    if (!grid) return;
    this.waiting.delete(grid);
    this.newStandRoleNode(grid);
  }

  newStandRoleNode(grid: GridInfo, given?: SZShow): Node | null {
    const show = given ?? SyMapM.I.getPlayerShowByPos(grid.index);
    if (!show || grid.hasExGid) return null;
    if (grid.role) return grid.role;
    const figure = this.takeFigure(show);
    figure.plates.userName = show.Nick;
    figure.plates.realm = show.GodLevel;
    figure.plates.famName = '1';
    figure.marks.showTrack();
    figure.playAction(ACTION_TYPE.STAND, LEFT);
    figure.name = `role_${grid.tl.x}_${grid.tl.y}`;
    figure.zIndex = MapOrder.standRole + grid.tl.y;
    figure.position = this.map.gridPosToMapPos(grid.pos);
    grid.role = figure;
    this.checkRoleInAlphaRegion(figure, grid.index, SEE_THROUGH.other);
    return figure;
  }

  /** Whoever has only moved, or comes back into sight, is dressed already. */
  private takeFigure(show: SZShow): AiaPly {
    const pool = this.role_objec_pool;
    const own = pool.findIndex((figure) => this.dressedAs.get(figure) === show);
    const [pooled] = pool.splice(Math.max(0, own), 1);
    if (pooled) pooled.active = true;
    if (own >= 0) return pooled;
    const model = roleOf(show);
    const figure = pooled ?? this.createStandRole(model);
    this.dressedAs.set(figure, show);
    if (!pooled) return figure;
    figure.setRoleModel(model);
    figure.dress(CfgPse.I.getRoleSkinResID(model.d));
    return figure;
  }

  deleteStandRoleNode(grid: GridInfo): void {
    this.waiting.delete(grid);
    const figure = grid.role as AiaPly | null;
    grid.role = null;
    if (!figure?.isValid) return;
    figure.active = false;
    this.role_objec_pool.push(figure);
  }

  /** The own figure, at a place on the map. Not while it runs to a cell. */
  showStandRole(at: Vec2 = { x: 0, y: 0 }): void {
    const map = SyMapM.I;
    if (map.isCaptureMoveing()) return;
    const isNew = !this.standRole;
    this.standRole ??= this.createOwnRole();
    const figure = this.standRole;
    figure.active = true;
    const [from, to] = [map.getLastMyBlock(), map.getMyBlock()].map((block) => map.getTlByIndex(block));
    const dir = isNew && ShenYM.I.isNeedGuide ? RIGHT_UP : this.getStandRoleDir(from, to);
    figure.playAction(ACTION_TYPE.STAND, dir);
    figure.position = at;
    figure.zIndex = MapOrder.standRole + to.y;
    this.checkRoleInAlphaRegion(figure, map.getMyBlock(), SEE_THROUGH.own);
  }

  hideStandRole(): void {
    if (this.standRole) this.standRole.active = false;
  }

  updateStandRole(): void {
    const map = SyMapM.I;
    const grid = this.map.getGridInfo(map.getMyBlock());
    if (!grid) return;
    const at = this.map.gridPosToMapPos(grid.pos);
    const figure = this.standRole;
    if (figure?.active && figure.x !== at.x && figure.y !== at.y) this.hideStandRole();
    if (!map.isOurSide(grid.index)) return;
    if (isGrass(grid.gid) && !grid.hasExGid) this.showStandRole(at);
    else this.hideStandRole();
  }

  /** Columns run down to the right, rows down to the left. */
  getStandRoleDir(from: MapCell, to: MapCell): ACTION_DIRECT {
    if (from.y === to.y) return to.x < from.x ? LEFT_UP : RIGHT_DOWN;
    if (from.x === to.x) return to.y < from.y ? RIGHT_UP : LEFT_DOWN;
    if (to.x > from.x) return to.y > from.y ? RIGHT_DOWN : RIGHT_UP;
    return to.y > from.y ? LEFT_DOWN : LEFT_UP;
  }

  private createOwnRole(): AiaPly {
    const figure = newMyRole();
    figure.playAction(ACTION_TYPE.STAND, LEFT);
    figure.name = 'standRole';
    this.addFigure(figure);
    return figure;
  }

  private createStandRole(model: RoleM): AiaPly {
    const figure = AiaMgr.I.getRoleNodeByRoleModel(model, false);
    figure.scale = FIGURE_SCALE;
    figure.plates.showHealthBar(false);
    this.addFigure(figure);
    return figure;
  }

  /** A tap is meant for the cell. So it need not look for a listener among the parts of a whole crowd. */
  private addFigure(figure: AiaPly): void {
    figure.ignoresTouches = true;
    this.map.addUserNode(figure, MapOrder.standRole);
  }

  /** Whoever stands on these cells may be covered now, or no longer. */
  checkCovered(cells: readonly GridInfo[]): void {
    const own = SyMapM.I.getMyBlock();
    for (const { index, role } of cells) {
      if (role) this.checkRoleInAlphaRegion(role as AiaPly, index, SEE_THROUGH.other);
      if (index === own && this.standRole) this.checkRoleInAlphaRegion(this.standRole, index, SEE_THROUGH.own);
    }
  }

  private checkRoleInAlphaRegion(figure: AiaPly, block: number, seeThrough: number): void {
    figure.opacity = this.map.isBehindBuilding(block) ? seeThrough : 255;
  }
}

export function roleOf(show: SZShow): RoleM {
  const model = RoleM.I.GetUser({ UserId: show.UserId, A: show.A, B: show.B });
  model.d.Nick = show.Nick;
  model.d.RealmLevel = show.GodLevel;
  model.d.LoginAreaId = show.AreaId;
  model.d.WorldName = show.WorldName;
  model.d.LoginMergeAreaId = show.LoginMergeAreaId;
  model.d.MergeWorldName = show.MergeWorldName;
  model.d.RoleId = show.RoleId;
  model.d.Show_Role_Skin_Suit = show.Suit;
  model.d.Show_Role_Skin = show.Skin;
  model.d.Show_Horse_Skin = show.Horse;
  model.d.Show_Wing_Skin = show.Wing;
  model.d.Show_God_Skin = show.God;
  model.d.Show_FaZheng_Role = 0;
  model.d.SectName = show.Xianzong;
  return model;
}
