import { act, type Node, type Sprite } from '#engine';
import { MapMove } from '#m/map/MapMove';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';

const USUAL_SCALE = 10;
/** In pixels of the map. */
const RING_SIDE = 1000;

/** A small picture of the map, with a dot for the own role. */
export class MiniMap extends CmpBse {
  static override readonly nodeNames = ['center'];

  mapSpr!: Sprite;
  /** Its child "c" is a ring. */
  roleDot!: Node;
  /** A picture in place of the map's own. */
  sprUrl = '';

  /** Pixels of the map to one of the picture. */
  _disScale = 1;

  override start(): void {
    this.init();
  }

  init(): void {
    const map = MapMove.I.bgNode;
    if (this.sprUrl) {
      this.mapSpr.sizeMode = 'raw';
      setSprite(this.mapSpr, this.sprUrl, () => this.fit(Math.max(1, Math.floor(map.width / this.mapSpr.node.width))));
    } else {
      this.mapSpr.sizeMode = 'custom';
      this.mapSpr.spriteFrame = map.$Sprite?.spriteFrame ?? null;
      this.mapSpr.node.setContentSize(map.width / USUAL_SCALE, map.height / USUAL_SCALE);
      this.fit(USUAL_SCALE);
    }
  }

  setRolePos(): void {
    const { meRole, bgNode: map } = MapMove.I;
    if (!meRole) return;
    const middle = { x: map.x + (0.5 - map.anchorX) * map.width, y: map.y + (0.5 - map.anchorY) * map.height };
    this.roleDot.setPosition((meRole.x - middle.x) / this._disScale, (meRole.y - middle.y) / this._disScale);
  }

  override lateUpdate(): void {
    if (MapMove.I.isMove) this.setRolePos();
  }

  showCenter(shown: boolean): void {
    blink(this.node.need('center'), shown);
  }

  showCirCle(shown: boolean): void {
    const ring = this.roleDot.need('c');
    ring.setContentSize(RING_SIDE / this._disScale, RING_SIDE / this._disScale);
    blink(ring, shown);
  }

  private fit(scale: number): void {
    this._disScale = scale;
    this.node.setContentSize(this.mapSpr.node.width, this.mapSpr.node.height);
    this.setRolePos();
  }
}

function blink(mark: Node, shown: boolean): void {
  mark.stopAllActions();
  mark.active = shown;
  mark.opacity = 255;
  if (shown) mark.runAction(act.sequence(act.blink(2, 6), act.show()));
}
