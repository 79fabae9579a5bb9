import { beforeAll, expect, test } from 'vitest';
import { Node, Sprite, SpriteFrame, Texture, UNSEEN } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { loadGameData } from '#tests/support/assets';
import { showRoot } from '#tests/support/screen';
import { createResItem, Priority } from './ResItem';
import { waitOf } from './waitOf';

beforeAll(loadGameData);

test('a window comes before the figures on the map, these before the ground, and what has left after all', async () => {
  await showRoot();
  const at = (layer: Node, x: number, shows: 'nothing' | 'a picture' | 'no sprite' = 'nothing') => {
    const node = new Node();
    if (shows !== 'no sprite') node.addComponent(Sprite).spriteFrame = null;
    if (shows === 'a picture') node.need('', Sprite).spriteFrame = new SpriteFrame(new Texture(10, 10));
    layer.addChild(node);
    node.x = x;
    return node;
  };
  const wait = (context: unknown, priority = Priority.img) =>
    waitOf({ ...createResItem('i/a', 'atlas'), context, priority });
  const { map, defaultUI } = GmMgr.I;
  const gone = at(map, 0);
  gone.destroy();
  const hidden = new Node();
  hidden.active = false;
  map.addChild(hidden);

  expect([wait(at(defaultUI, 300)), wait(undefined)]).toEqual([0, 0]);
  const inOrder = [
    wait(at(map, 0).need('', Sprite)),
    wait(at(map, 300)),
    wait(at(map, 0, 'a picture')),
    wait(at(map, 200), Priority.map),
    wait(at(map, 300, 'no sprite')),
    wait(undefined, Priority.effect),
    wait(gone),
  ];
  expect(inOrder).toEqual(inOrder.toSorted((a, b) => a - b));
  expect(new Set(inOrder).size).toBe(inOrder.length);
  expect(wait(at(hidden, 0))).toBe(UNSEEN);
});
