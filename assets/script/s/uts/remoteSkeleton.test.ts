import { afterEach, expect, test, vi } from 'vitest';
import { loader, Node, type Skeleton, type SkeletonJson, stage } from '#engine';
import { GlobalConfig } from '#m/cfg/GlobalConfig';
import { ResMgr } from '#m/mgr/ResMgr';
import { loadsDone } from '#tests/support/assets';
import { ShowRemoteSpine } from './remoteSkeleton';

const FOX: SkeletonJson = {
  bones: [{ name: 'root' }],
  slots: [{ name: 'body', bone: 'root', attachment: 'body' }],
  skins: { default: { body: { body: { width: 8, height: 8 } } } },
  animations: { idle: { bones: { root: { rotate: [{ angle: 0 }, { time: 1, angle: 90 }] } } } },
};

afterEach(() => stage.clear());

test.each([
  ['fox', true],
  ['crane', false],
])('the %s plays when its three files are in, if its parent stays: %s', async (name, stays) => {
  const fetched: string[] = [];
  const answering =
    <T>(answer: T) =>
    async ({ url }: { url: string }) => {
      fetched.push(url);
      return answer;
    };
  const image = answering({ width: 8, height: 8 });
  const source = {
    json: answering(FOX),
    text: answering('body\nxy: 0, 0\nsize: 8, 8'),
    bytes: answering(new ArrayBuffer(0)),
  };
  await loader.start({ ...source, image, address: (file) => file, typeface: async () => {} }, loader.catalog);
  GlobalConfig.ResPath = 'https://host';
  const parent = new Node();
  stage.canvas.addChild(parent);
  const onReady = vi.fn((skeleton: Skeleton) => [skeleton.animation, skeleton.paint().length]);

  ShowRemoteSpine(parent, 'pets/', name, 'idle', onReady);
  ResMgr.I.loadResRun();
  if (!stays) parent.destroy();
  await loadsDone();
  expect(fetched).toEqual(
    (stays ? ['png', 'atlas', 'json'] : ['png']).map((ending) => `https://host/pets/${name}.${ending}`),
  );
  expect(onReady.mock.results.map(({ value }) => value)).toEqual(stays ? [['idle', 1]] : []);
});
