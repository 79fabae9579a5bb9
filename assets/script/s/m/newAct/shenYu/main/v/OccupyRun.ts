import { act, Node, type Vec2 } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { setFollowers } from '#m/act/figure/followerChain';
import { ACTION_DIRECT, ACTION_TYPE, AiaCfg } from '#m/cfg/AiaCfg';
import { CfgPse } from '#m/cfg/CfgPse';
import { MapCfg } from '#m/cfg/MapCfg';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { RoleM } from '#m/mgr/RoleM';
import { NowS } from '#m/uts/serverClock';
import type { GridInfo } from '../../GridInfo';
import { SYConfig } from '../../SYConfig';
import { SyMapM } from '../../SyMapM';
import { MapOrder } from '../mapOrders';
import type { SYMap } from './SYMap';

const SPEED = 400;
const FIGURE_SCALE = 0.7;
/** The cell changes colour so long after the figure has come. */
const SETTLING_MS = 200;
const EFFECT = { sheet: 'e/newAct/shenYu/occupy', seconds: 0.6 };
const { DOWN, LEFT_DOWN, LEFT_UP, RIGHT_DOWN, RIGHT_UP, UP } = ACTION_DIRECT;

/** The own figure runs, with its followers, to a cell that its camp has taken. */
export class OccupyRun {
  private meRole: AiaPly | null = null;
  private merole_parent: Node | null = null;

  constructor(private readonly map: SYMap) {}

  get isRunning(): boolean {
    return this.merole_parent?.active ?? false;
  }

  getMeRole(): AiaPly {
    if (this.meRole && this.merole_parent) return this.meRole;
    const holder = new Node('merole_parent');
    holder.active = false;
    this.map.addUserNode(holder, MapOrder.meRole);
    const figure = newMyRole();
    holder.addChild(figure, 0, 'meRole');
    this.merole_parent = holder;
    this.meRole = figure;
    return figure;
  }

  doOccupyAction(grid: GridInfo, arrived: (at: Vec2) => void, withEffect = true): void {
    const target = this.map.gridPosToMapPos(grid.pos);
    const finish = () => (withEffect ? this.playOccupyEffect(target, arrived) : arrived(target));
    if (this.isRunning) {
      finish();
      return;
    }
    const figure = this.getMeRole();
    const holder = this.merole_parent!;
    const city = this.map.city_grid_info ?? grid;
    const { dir, start_pos } = this.getOffScreenPos(grid.pos, city.pos);
    holder.active = true;
    figure.position = start_pos;
    setFollowers(figure, CfgPse.I.getFollowerSkinResID(), RoleM.I.d);
    for (const follower of figure.followers) follower.scale = FIGURE_SCALE;
    figure.walking.initPositionFollower();
    SyMapM.I.setCaptureMovingIndex(grid.index);
    const seconds = runSeconds(start_pos, target);
    SyMapM.I.setCaptureMoveEndTime(NowS() + 1000 * seconds + SETTLING_MS);
    figure.playAction(ACTION_TYPE.RUN, dir);
    figure.runAction(
      act.sequence(
        act.moveTo(seconds / SYConfig.OCCUPY_ACTION_SPEED, target.x, target.y),
        act.call(() => {
          this.stop();
          finish();
        }),
      ),
    );
    this.updateFollowerPos(figure, target, this.getFollowerOffsetPos(dir));
  }

  /** Ends a run where it is, as when the map goes. */
  stop(): void {
    SyMapM.I.setCaptureMovingIndex(-1);
    SyMapM.I.setCaptureMoveEndTime(0);
    if (this.merole_parent) this.merole_parent.active = false;
  }

  /** From the own city, or from the edge of the screen that is nearest to it. */
  getOffScreenPos(target: Vec2, city: Vec2): { dir: ACTION_DIRECT; start_pos: Vec2 } {
    const centre = this.map.tileToOpengl(this.map.getTargetCenterTl());
    const half = this.map.getHalfWinPixPos();
    const within = (axis: 'x' | 'y') =>
      Math.max(centre[axis] - half[axis], Math.min(city[axis], centre[axis] + half[axis]));
    const start = { x: within('x'), y: within('y') };
    const isUp = city.y < target.y;
    const isRight = start.x === city.x ? city.x < target.x : city.x <= target.x;
    const dir = isUp ? (isRight ? RIGHT_UP : LEFT_UP) : isRight ? RIGHT_DOWN : LEFT_DOWN;
    return { dir, start_pos: this.map.gridPosToMapPos(start) };
  }

  /** Where the next follower ends, seen from its leader. */
  getFollowerOffsetPos(dir: ACTION_DIRECT): Vec2 {
    const { width, height } = this.map.tileSize;
    const [x, y] = [width / 2, height / 2];
    if (dir === DOWN || dir === LEFT_DOWN) return { x, y };
    if (dir === RIGHT_DOWN) return { x: -x, y };
    if (dir === LEFT_UP) return { x, y: -y };
    return dir === RIGHT_UP || dir === UP ? { x: -x, y: -y } : { x: 0, y: 0 };
  }

  updateFollowerPos(figure: AiaPly, target: Vec2, offset: Vec2): void {
    const leader = figure.followerFarther;
    let goal = target;
    if (leader && !MapCfg.I.mapFightNow) {
      figure.setPosition(leader.x + offset.x, leader.y + offset.y);
      goal = { x: target.x + offset.x, y: target.y + offset.y };
      const facing = leader.role.resourceDirect;
      figure.stopAllActions();
      figure.playAction(ACTION_TYPE.RUN, facing);
      figure.runAction(
        act.sequence(
          act.moveTo(runSeconds(figure.position, goal) / SYConfig.OCCUPY_ACTION_SPEED, goal.x, goal.y),
          act.call(() => figure.playAction(ACTION_TYPE.STAND, facing)),
        ),
      );
    }
    figure.outfit.setFPSRate(1);
    if (!figure.follower) return;
    figure.follower.active = true;
    this.updateFollowerPos(figure.follower, goal, offset);
  }

  playOccupyEffect(at: Vec2, done: (at: Vec2) => void): void {
    const node = new Node('occupy');
    node.position = at;
    this.map.addUserNode(node, MapOrder.guide);
    AiaCfg.I.showEffect(EFFECT.sheet, node, 'loop');
    node.runAction(
      act.sequence(
        act.wait(EFFECT.seconds),
        act.call(() => done(at)),
        act.destroySelf(),
      ),
    );
  }
}

function runSeconds(from: Vec2, to: Vec2): number {
  return Math.min(Math.hypot(to.x - from.x, to.y - from.y) / SPEED, SYConfig.OCCUPY_ACTION_TIME);
}

/** The player as on the ordinary map, smaller and without a health bar. */
export function newMyRole(): AiaPly {
  const figure = AiaMgr.I.getMeRoleNode(false);
  figure.scale = FIGURE_SCALE;
  figure.plates.showHealthBar(false);
  figure.marks.showTrack();
  return figure;
}
