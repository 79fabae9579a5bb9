import { Container } from 'pixi.js';
import { afterEach, expect, test, vi } from 'vitest';
import { Texture } from '../assets/Texture';
import { Picture } from './Picture';
import { destroyRetiredTextures, GpuTexture } from './textures';

// The library looks at the browser's name as it loads, and the copies at the kind of their source.
vi.hoisted(() => {
  vi.stubGlobal('navigator', { userAgent: '' });
  vi.stubGlobal('HTMLCanvasElement', class {});
});

afterEach(() => vi.restoreAllMocks());

test('on a full card, copies that nobody shows make room; those shown, or dropped just now, stay', () => {
  const clock = vi.spyOn(performance, 'now').mockReturnValue(0);
  const large = { width: 4000, height: 4000 } as HTMLImageElement;
  const textures = [Texture.from(large), Texture.from(large), Texture.from(large)];
  const [_shown, old, recent] = textures.map((texture) => GpuTexture.take(texture));
  old?.giveBack();
  clock.mockReturnValue(2000);
  recent?.giveBack();
  const held = () => textures.map(({ gpu }) => gpu !== null);

  GpuTexture.makeRoom();
  expect(held()).toEqual([true, true, true]);
  clock.mockReturnValue(4000);
  GpuTexture.makeRoom();
  expect(held()).toEqual([true, false, true]);
  destroyRetiredTextures();
  expect(old?.whole.destroyed).toBe(true);

  const again = GpuTexture.take(textures[1]);
  clock.mockReturnValue(9000);
  GpuTexture.makeRoom();
  expect([held(), again?.whole.destroyed]).toEqual([[true, true, false], false]);
});

test('no list of draws keeps a texture that its last picture has given up', () => {
  const box = { x: 0, y: 0, width: 8, height: 8 };
  const [old, next] = [0, 1].map(() => Texture.from({ width: 8, height: 8 } as HTMLImageElement));
  const scene = new Container({ isRenderGroup: true });
  const picture = new Picture('quad');
  scene.addChild(picture.display);
  const isListedAnew = (texture: Texture) => {
    scene.renderGroup.structureDidChange = false;
    picture.show({ kind: 'quad', texture, rect: box, box }, false);
    return scene.renderGroup.structureDidChange;
  };
  expect([old, old, next].map(isListedAnew)).toEqual([true, false, true]);
});
