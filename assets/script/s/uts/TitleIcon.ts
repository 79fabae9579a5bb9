import { Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { setSprite } from '#m/uts/sprites';
import { TitleM } from '#s/m/role/title/TitleM';
import { emptyHolder, loopOn } from './loopingSheet';
import { showHeadFrameOf, showHeadOf } from './portraits';

const STILL = 'i/m/player/title/';
const MOVING = 'e/player/title/';
/** Above this, the last digit of an id says whether the title moves. */
const PACKED_ABOVE = 1_000_000;

/** Shows a title (称号), still or moving, and a portrait on two given sprites. */
export class TitleIcon {
  /** It moves once the role holds it at the row's level, or with `force`. */
  static setTitle(titleId: number, node: Node, force = false): void {
    const sprite = node.getOrAddComponent(Sprite);
    const row = Config.I.Cfg_SkinTitle[titleId];
    const moves = !!row?.Dynamic && (force || TitleM.I.gTTLv(titleId) >= row.Level);
    sprite.enabled = !moves;
    if (!row) return;
    if (moves) {
      loopOn(node, MOVING + row.Dynamic);
      return;
    }
    emptyHolder(node);
    setSprite(sprite, STILL + row.AnimId);
  }

  /** By the id that a player's record carries; 0 empties the node. */
  static setTitleAmin(id: number | null | undefined, node: Node): void {
    if (!id) {
      emptyHolder(node);
      return;
    }
    const packed = id > PACKED_ABOVE;
    const title = packed ? Math.floor(id / 10) : id;
    if (!packed || id % 2 === 1) {
      loopOn(node, MOVING + title);
      return;
    }
    emptyHolder(node);
    const still = new Node('SpriteNode');
    node.addChild(still);
    setSprite(still.addComponent(Sprite), STILL + title);
  }

  static setPlyHead(headId: number, head: Sprite, frameId: number, frame: Sprite | null, scale?: number): void {
    showHeadOf(head, headId);
    showHeadFrameOf(frame, frameId);
    if (scale) head.node.scale = scale;
  }
}
