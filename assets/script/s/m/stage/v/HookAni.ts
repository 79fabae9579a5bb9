import { act, Component, type Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { randomNum } from '#m/uts/numbers';
import { loopOn } from '#s/uts/loopingSheet';

enum Doing {
  nothing,
  walking,
  fighting,
}

const REACH = 100;
const HIT_SECONDS = 0.4;
const ENTRY = { x: 400, y: -40, scale: 1.2 };
const HIT_SCALE = 0.6;

/** The idle panel's little scene: a hero runs over a rolling road and strikes down what he meets. */
export class HookAni extends Component {
  /** Holds the tiles of the road. */
  mapbg!: Node;
  /** Hold the hero, running and striking. */
  nomlNd!: Node;
  fighNd!: Node;
  moster!: Node;
  /** Frames per step, pixels per step, and the width of a tile. */
  speed = 1;
  movex = 1;
  moveln = 580;

  private iState = Doing.nothing;
  private frames = 0;
  /** The distance since the last tile was moved to the end. */
  private nowln = 0;
  private isHitting = false;

  override start(): void {
    this.newMonster();
    this.step();
  }

  override update(): void {
    if (++this.frames % this.speed === 0) this.step();
  }

  private step(): void {
    if (this.iState === Doing.nothing) this.walk();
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
    if (this.iState === Doing.walking) this.fight();
    const { x, y } = this.nomlNd;
    const fall = act.parallel(act.scaleTo(HIT_SECONDS, HIT_SCALE, 'quintIn'), act.moveTo(HIT_SECONDS, x, y, 'quintIn'));
    this.moster.runAction(
      act.sequence(
        fall,
        act.call(() => this.newMonster()),
      ),
    );
  }

  private walk(): void {
    this.iState = Doing.walking;
    this.nomlNd.active = true;
    loopOn(this.nomlNd, 'e/com/ui_8100');
  }

  private fight(): void {
    this.iState = Doing.fighting;
    const rest = () => {
      this.iState = Doing.nothing;
    };
    // Both sheets are complete figures.
    const replace = () => {
      this.nomlNd.active = false;
    };
    AiaCfg.I.showEffect('e/guanKa/ui_8101', this.fighNd, 'once', replace, rest);
  }

  private newMonster(): void {
    this.isHitting = false;
    this.moster.clearChildren();
    this.moster.setPosition(ENTRY.x, ENTRY.y);
    this.moster.scale = ENTRY.scale;
    AiaCfg.I.showEffect(`e/newStoy/${randomNum(6, 7)}`, this.moster, 'loop');
  }
}
