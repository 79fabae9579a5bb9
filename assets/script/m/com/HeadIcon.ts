import type { Sprite, SpriteFrame } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';

/** The head that each sprite asked for last: a reused row must not get the face of its former owner. */
const wanted = new WeakMap<Sprite, string | number>();

/** Loads the pictures of roles' heads. */
export class HeadIcon {
  static setSprite(headId: string | number, sprite: Sprite): void {
    wanted.set(sprite, headId);
    HeadIcon.getSprite(headId, (frame) => {
      if (sprite.isValid && wanted.get(sprite) === headId) sprite.spriteFrame = frame;
      else ResMgr.I.uses.releaseSpriteFrame(frame);
    });
  }

  static getSprite(headId: string | number, callback: (frame: SpriteFrame) => void): void {
    ResMgr.I.getSpriteFrame(`i/m/roleHead/${headId}`, callback);
  }
}
