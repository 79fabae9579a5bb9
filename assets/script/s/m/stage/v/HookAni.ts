import { act, Component, type Node } from '#engine';
import type { Role } from '#m/act/Role';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { ACTION_DIRECT, ACTION_TYPE } from '#m/cfg/actorKinds';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { randomNum } from '#m/uts/numbers';

enum Doing {
  nothing,
  walking,
  fighting,
}

const REACH = 100;
const HIT_SECONDS = 0.4;
const ENTRY = { x: 400, y: -40, scale: 1.2 };
const HIT_SCALE = 0.6;

/** The idle panel's little scene: the role runs over a rolling road and strikes down what it meets. */
export class HookAni extends Component {
  /** Holds the tiles of the road. */
  mapbg!: Node;
  /** Holds the role. */
  nomlNd!: Node;
  moster!: Node;
  /** Frames per step, pixels per step, and the width of a tile. */
  speed = 1;
  movex = 1;
  moveln = 580;

  private hero!: Role;
  private iState = Doing.nothing;
  private frames = 0;
  /** The distance since the last tile was moved to the end. */
  private nowln = 0;
  private isHitting = false;

  override start(): void {
    this.hero = AiaMgr.I.getMeRoleNode();
    this.hero.plates.userName = '';
    this.nomlNd.addChild(this.hero);
    this.newMonster();
    this.step();
  }

  override update(): void {
    if (++this.frames % this.speed === 0) this.step();
  }

  private step(): void {
    if (this.iState === Doing.nothing) this.pose(Doing.walking);
    if (!this.isHitting && this.nomlNd.x + REACH >= this.moster.x - this.speed) this.hit();
    const tiles = this.mapbg.children;
    if (this.nowln >= this.moveln) {
      const [first] = tiles;
      first.x += this.moveln * tiles.length;
      first.setSiblingIndex(tiles.length);
      this.nowln -= this.moveln;
    }
    for (const node of [...tiles, this.moster]) node.x -= this.movex;
    this.nowln += this.movex;
  }

  private hit(): void {
    this.isHitting = true;
    if (this.iState === Doing.walking) this.pose(Doing.fighting);
    const { x, y } = this.nomlNd;
    const fall = act.parallel(act.scaleTo(HIT_SECONDS, HIT_SCALE, 'quintIn'), act.moveTo(HIT_SECONDS, x, y, 'quintIn'));
    this.moster.runAction(
      act.sequence(
        fall,
        act.call(() => this.newMonster()),
      ),
    );
  }

  private pose(doing: Doing): void {
    this.iState = doing;
    const rest = () => {
      this.iState = Doing.nothing;
    };
    if (doing === Doing.walking) this.hero.playAction(ACTION_TYPE.RUN, ACTION_DIRECT.RIGHT_DOWN);
    else this.hero.playAction(ACTION_TYPE.ATTACK, ACTION_DIRECT.RIGHT_DOWN, 'once', rest);
  }

  private newMonster(): void {
    this.isHitting = false;
    this.moster.clearChildren();
    this.moster.setPosition(ENTRY.x, ENTRY.y);
    this.moster.scale = ENTRY.scale;
    AiaCfg.I.showEffect(`e/newStoy/${randomNum(6, 7)}`, this.moster, 'loop');
  }
}
