import { instantiate, type Node, type Sprite } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';
import { setSprite, setState } from '#m/uts/sprites';

const shown = new WeakMap<Node, number>();

/** An unlocked saint weapon hovers in its light; a locked one is a grey picture. */
export function showWeapon(picture: Sprite, bondId: number, isLocked: boolean): void {
  const { node } = picture;
  const wanted = isLocked ? 0 : bondId;
  picture.enabled = isLocked;
  setSprite(picture, `i/m/hero/saint/i_${bondId}`);
  setState(picture, isLocked);
  if (shown.get(node) === wanted) return;
  shown.set(node, wanted);
  node.clearChildren();
  if (isLocked) return;
  ResMgr.I.getPrefab(
    `e/prefab/Saint/hero726${bondId}`,
    (prefab) => {
      if (shown.get(node) !== wanted) return;
      node.clearChildren();
      node.addChild(instantiate(prefab));
    },
    node,
  );
}
