import { isValid, type Node, type Sprite } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';

declare module '#engine/graphics/Sprite' {
  interface Sprite {
    /** The picture last asked for. */
    __p__?: string;
  }
}

type OnShown = ((sprite: Sprite) => void) | null;
type OnFailed = ((path: string) => void) | null;

/** For each sprite whose wanted picture is still on its way: who waits for it. */
const loading = new WeakMap<Sprite, { onDone?: OnShown; onFail?: OnFailed }[]>();

/** Shows the picture at a path. The last request wins, and asking again for the same path costs nothing. */
export function setSprite(
  sprite: Sprite | null | undefined,
  path: string,
  onDone: OnShown = null,
  extension = 'png',
  onFail: OnFailed = null,
): void {
  if (!isValid(sprite)) return;
  if (sprite.__p__ === path) {
    const running = loading.get(sprite);
    if (running) return void running.push({ onDone, onFail });
    if (sprite.spriteFrame) return void onDone?.(sprite);
  }
  const waiting = [{ onDone, onFail }];
  sprite.__p__ = path;
  loading.set(sprite, waiting);
  const stillWanted = () => sprite.isValid && loading.get(sprite) === waiting && loading.delete(sprite);
  const request = ResMgr.I.getSpriteFrame(
    path,
    (frame) => {
      if (!stillWanted()) return ResMgr.I.uses.releaseSpriteFrame(frame);
      sprite.spriteFrame = frame;
      for (const waiter of waiting) waiter.onDone?.(sprite);
    },
    undefined,
    path,
    () => {
      if (!stillWanted()) return;
      // In a reused cell the old picture would be another item's.
      sprite.spriteFrame = null;
      sprite.__p__ = undefined;
      for (const waiter of waiting) waiter.onFail?.(path);
    },
    extension,
  );
  request.takesBlank = !onFail;
}

/** Shows nothing, and calls off a picture that is still on its way. */
export function clearSprite(sprite: Sprite): void {
  loading.delete(sprite);
  sprite.__p__ = undefined;
  sprite.spriteFrame = null;
}

export function loadResSpriteFrame(path: string, sprite: Sprite | null | undefined): void {
  setSprite(sprite, path);
}

/** 0 shows the sprite in its colours, 1 grey. */
export function setState(sprite: Sprite | null | undefined, state: number | boolean): void {
  if (sprite) sprite.grey = Boolean(state);
}

/** Greys the pictures and texts of a node and of all below it, or gives them their colours back. */
export function SetGrey(node: Node | null | undefined, grey: boolean): void {
  node?.walk((each) => {
    const graphic = each.$Sprite ?? each.$Label ?? each.$RichText;
    if (graphic) graphic.grey = grey;
  });
}
