import { Component, Node, Sprite } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';

const PIECES = 3;
const PIECE_SIZE = 512 * 1.6;
const PIXELS_PER_SECOND = 60;

/** The sky that drifts by behind a map with see-through tiles: three columns of pictures in an endless band. */
export class Backdrop extends Component {
  /** The parallax: the sky passes by half this share of the camera's way. */
  mRate = 0;
  /** From the map's left edge. */
  cameraX = () => 0;
  private drift = 0;

  override onLoad(): void {
    for (let column = 0; column < PIECES; column++) {
      const strip = new Node(`${column}`);
      this.node.addChild(strip);
      for (let row = 0; row < PIECES; row++) strip.addChild(piece(column, row));
    }
    this.update(0);
  }

  override update(dt: number): void {
    const band = PIECES * PIECE_SIZE;
    this.drift = (this.drift + PIXELS_PER_SECOND * dt) % band;
    const passed = (this.drift + (this.mRate * this.cameraX()) / 2) % band;
    this.node.children.forEach((strip, column) => {
      const x = column * PIECE_SIZE - passed;
      strip.x = x <= -PIECE_SIZE ? x + band : x;
    });
  }
}

function piece(column: number, row: number): Node {
  const node = new Node(`${row}`);
  const sprite = node.addComponent(Sprite);
  sprite.sizeMode = 'custom';
  node.setAnchorPoint(0, 1);
  node.setContentSize(PIECE_SIZE, PIECE_SIZE);
  node.y = -row * PIECE_SIZE;
  ResMgr.I.getSpriteFrame(
    `i/m/fuBen/map/${column}_${row}`,
    (frame) => {
      sprite.spriteFrame = frame;
    },
    node,
  );
  return node;
}
