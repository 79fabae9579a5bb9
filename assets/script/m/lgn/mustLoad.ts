/*
 * Loads prefabs, sprite frames and atlases through ResMgr, handing it a callback that starts the
 * same load again. The methods differ in the ResMgr call only; insist() puts the repeats and the
 * owner check around it.
 */
import { type Component, isGone, type Node, type Prefab, type SpriteAtlas, type SpriteFrame } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';
import { retry } from '#m/uts/retry';

const FIRST_RETRY_MS = 100;

type Owner = Node | Component | undefined;

function insist(owner: Owner, load: (again: () => void) => void): void {
  // A gone owner ends the chain: load() does not run, so nothing calls again().
  retry(FIRST_RETRY_MS, (again) => isGone(owner) || load(again));
}

/** Loads without which the player cannot go on: they are tried until they succeed or their owner is gone. */
export const mustLoad = {
  prefab(path: string, owner: Owner, done: (prefab: Prefab) => void): void {
    insist(owner, (again) => ResMgr.I.getPrefab(path, done, owner, undefined, again));
  },

  sprite(path: string, owner: Owner, done: (frame: SpriteFrame) => void, extension?: 'png' | 'jpg'): void {
    insist(owner, (again) => ResMgr.I.getSpriteFrame(path, done, owner, undefined, again, extension));
  },

  atlas(path: string, owner: Owner, done: (atlas: SpriteAtlas) => void): void {
    insist(owner, (again) => ResMgr.I.getAtlasImage(path, done, owner, undefined, again));
  },
};
