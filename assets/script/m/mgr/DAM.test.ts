import { afterEach, beforeEach, expect, test } from 'vitest';
import { Node, Sprite, SpriteFrame, stage, Texture } from '#engine';
import { DAN } from '#m/cmp/DAN';
import { DANPRO } from '#m/cmp/DANPRO';
import { GmPcy } from '#m/pcy/GmPcy';
import { drop } from '#m/uts/single';
import { DAM } from './DAM';
import { RedMgr } from './RedMgr';

const frameOf = (width: number, height = width) => new SpriteFrame(new Texture(width, height));

function area(key: string, parent = stage.canvas): Node {
  const node = new Node();
  node.addComponent(DAN).key = key;
  parent.addChild(node);
  return node;
}

/** A sprite that has been drawn once. */
function shown(parent: Node): Sprite {
  const sprite = new Node().addComponent(Sprite);
  sprite.spriteFrame = frameOf(50);
  parent.addChild(sprite.node);
  sprite.paint();
  return sprite;
}

beforeEach(() => {
  drop(DAM);
  void GmPcy.I;
});
afterEach(() => stage.clear());

test.each([
  [250, 250, true],
  [251, 10, false],
  [8, 100, false],
])('%i x %i is packed: %s', (width, height, packed) => {
  expect(DAM.I().insert('test', frameOf(width, height)) !== null).toBe(packed);
});

test.each([
  [0, 'test~2'],
  [2, 'test'],
])('with a ring of %i, the frame after two full atlases goes to "%s" and overwrites nothing shown', (m, name) => {
  DAM.I()._DASet.test = { w: 512, h: 512, l: 0, a: 0, m };
  const copies = Array.from({ length: 9 }, () => DAM.I().insert('test', frameOf(250))!);
  expect([copies[3].DA, copies[4].DA, copies[8].DA]).toEqual(['test', 'test~1', name]);
  expect(copies[8].texture).not.toBe(copies[0].texture);
});

test('a sprite is packed by its nearest listed area and keeps its size; the atlas goes with the area', () => {
  const lobby = area('LobyUI');
  const packed = shown(area('Shop', lobby));
  const shielded = shown(area('', lobby));
  const changed = shown(lobby);
  packed.node.width = 80;
  changed.spriteFrame = frameOf(60);
  DAM.I().update();
  expect([packed, shielded, changed].map((sprite) => sprite.spriteFrame?.DA)).toEqual(['LobyUI', undefined, undefined]);
  expect(packed.node.width).toBe(80);

  stage.clear();
  DAM.I().update();
  expect([DAM.I()._DAs.size, packed.spriteFrame?.texture.isValid]).toEqual([0, false]);
});

test('drawing a sprite again is no request, but a fifth picture in quick succession bars it', () => {
  const sprite = shown(area('test'));
  for (let pictures = 2; pictures <= 5; pictures++) {
    for (let frames = 0; frames < 10; frames++) sprite.paint();
    expect(sprite.DA).toBe('test');
    sprite.spriteFrame = frameOf(50);
    sprite.paint();
  }
  expect(sprite.DA).toBe('--');
});

test('a holder keeps its atlases until its last view has left', () => {
  const { node: holder } = DANPRO.addCom(area(''), 'windowSmall');
  const views = [shown(holder), shown(holder)];
  const atlasesAfterClosing = ({ node }: Sprite) => {
    DAM.I().update();
    node.destroy();
    stage.step();
    DAM.I().update();
    return DAM.I()._DAs.size;
  };
  expect(views.map(atlasesAfterClosing)).toEqual([1, 0]);
});

test('whole textures are drawn once, and one that is too high spoils nothing for the next', () => {
  const packer = new RedMgr();
  const sheet = Object.assign(new Texture(100, 100), { id: 'sheet' });
  const part = (x: number) => new SpriteFrame(sheet, { x, y: 0, width: 10, height: 10 });
  const frames = [frameOf(600), frameOf(10, 1100), part(0), part(10), frameOf(400, 300)];
  const places = frames.map((frame) => packer.insertSpriteFrame('root', frame));
  expect(places.map((place) => place && [place.x, place.y])).toEqual([[0, 0], null, [602, 0], [612, 0], [2, 602]]);
});
