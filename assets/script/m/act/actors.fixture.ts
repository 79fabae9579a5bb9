import { afterEach, beforeAll, beforeEach, vi } from 'vitest';
import { loader, type Node, stage } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';
import { UI_PH } from '#m/ui/UICfg';
import { dropAll } from '#m/uts/single';
import { loadGameData, loadsDone } from '#tests/support/assets';

/** The real sheets, layouts and tables; every test starts with an empty scene and no sheet loaded. */
export function useActorStage(): void {
  beforeAll(async () => {
    await loadGameData();
    await loader.loadAsync('prefab', UI_PH.Player);
  });
  beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] }));
  afterEach(async () => {
    stage.clear();
    await arrive();
    dropAll();
    for (const { id, path } of [...loader.assets()]) if (path.startsWith('texture/action/')) loader.release(id);
    vi.useRealTimers();
    vi.restoreAllMocks();
  });
}

export function shown<T extends Node>(node: T): T {
  stage.canvas.addChild(node);
  return node;
}

/** One frame, and all that it has asked for. */
export async function arrive(): Promise<void> {
  stage.step();
  vi.advanceTimersByTime(100);
  await loadsDone();
}

/** Such as "role1001_dr_s#3"; empty when nothing is drawn. */
export function pictureOf(part: Node | null): string {
  const frame = part?.active && part.$Sprite?.spriteFrame;
  return frame ? `${frame.textureFilename.split('/').at(-1)}#${frame.name}` : '';
}

export const sheetOf = (part: Node | null) => pictureOf(part).split('#')[0];

/** The uses of actor sheets that are counted. */
export function sheetUses(): number {
  const counts = [...ResMgr.I.uses.resCount].filter(([key]) => key.includes('texture/action/'));
  return counts.reduce((sum, [, { use }]) => sum + use, 0);
}
