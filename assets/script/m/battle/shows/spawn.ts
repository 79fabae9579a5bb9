import { act, instantiate, type Node } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';

/** Hands over an instance when its prefab is in, provided that `owner` is still there. */
export function spawn(path: string, owner: Node, place: (node: Node) => void): void {
  ResMgr.I.getPrefab(path, (prefab) => place(instantiate(prefab)), owner);
}

/** Destroys the node after that time. */
export function fleeting(node: Node, seconds: number): Node {
  node.runAction(act.sequence(act.wait(seconds), act.destroySelf()));
  return node;
}
