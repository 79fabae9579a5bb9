/** The root with its layers, for tests of windows without a browser. Call `loadGameData` first. */
import { onTestFinished } from 'vitest';
import { instantiate, Label, loader, type Node, RichText, stage, touches } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { dropAll } from '#m/uts/single';
import { loadsDone } from './assets';

/** Longer than any window takes to come or go. */
const MOTION_SECONDS = 0.8;

/** Puts the root on the scene, without the login view, until the test ends. */
export async function showRoot(): Promise<GmMgr> {
  const root = instantiate(await loader.loadAsync('prefab', 'p/com/root'));
  root.need('loginUI').clearChildren();
  stage.canvas.addChild(root);
  onTestFinished(() => {
    stage.clear();
    dropAll();
  });
  return GmMgr.I;
}

/** Waits for the loads, and until windows have come or gone. */
export async function settle(seconds = MOTION_SECONDS): Promise<void> {
  await loadsDone();
  stage.advance(seconds);
}

/** The texts shown at and below a node. */
export function textsOf(node: Node): string[] {
  if (!node.active) return [];
  const own = (node.getComponent(Label) ?? node.getComponent(RichText))?.string;
  return [...(own ? [own] : []), ...node.children.flatMap(textsOf)];
}

/** Taps a corner of the screen, where only a veil can be. */
export function tapVeil(): void {
  touches.tap({ x: 4, y: 4 });
}
