import { act, Node, Sprite, stage } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';

const PICTURE = 'i/com/g/bg_yun';
const SCALE = 2.5;
const HEIGHT = 50;
/** How far the first cloud already reaches past the right edge when the battle opens. */
const HEAD_START = 100;

/** Three clouds that drift from left to right behind a battle: one that is there at the start, two that take turns. */
export class BattleClouds {
  private clouds: Node[] = [];

  /** Clouds that exist only start their drift anew. */
  show(parent: Node, zIndex: number, passSeconds: number): void {
    if (this.clouds[0]?.isValid) {
      if (this.clouds[0].$Sprite?.spriteFrame) this.drift(passSeconds);
      return;
    }
    // The nodes stand before their picture is in, so that `remove` also calls a load off.
    const clouds = [0, 1, 2].map(() => makeCloud(parent, zIndex));
    this.clouds = clouds;
    ResMgr.I.getSpriteFrame(
      PICTURE,
      (frame) => {
        for (const cloud of clouds) cloud.$Sprite!.spriteFrame = frame;
        this.drift(passSeconds);
      },
      clouds[0],
    );
  }

  remove(): void {
    for (const cloud of this.clouds) cloud.destroy();
    this.clouds = [];
  }

  private drift(passSeconds: number): void {
    const [first, second, opening] = this.clouds;
    const screen = stage.size.width;
    const cloudWidth = opening.width * SCALE;
    const way = cloudWidth + screen;
    const left = -screen / 2;
    const move = (distance: number) => act.moveBy((passSeconds * distance) / way, distance, 0);
    const passes = () => act.repeatForever(act.sequence(move(way), act.moveTo(0, left, HEIGHT)));

    for (const cloud of this.clouds) {
      cloud.stopAllActions();
      cloud.x = left;
    }
    opening.x = screen / 2 + HEAD_START;
    const startPasses = act.call(() => {
      first.runAction(passes());
      second.runAction(act.sequence(act.wait((passSeconds * opening.width) / way), passes()));
    });
    const exit = screen + 2 * HEAD_START;
    opening.runAction(act.sequence(move(Math.max(0, cloudWidth - exit)), startPasses, move(exit)));
  }
}

function makeCloud(parent: Node, zIndex: number): Node {
  const cloud = new Node('cloud');
  cloud.addComponent(Sprite).sizeMode = 'raw';
  cloud.anchorX = 1;
  cloud.y = HEIGHT;
  cloud.scale = SCALE;
  parent.addChild(cloud, zIndex);
  return cloud;
}
