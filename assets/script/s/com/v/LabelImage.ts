import { type Component, type ComponentType, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';

const HOLDER = 'LabelImages';

/** Marks a label that carries pictures, and finds the node above it that holds them. */
export class LabelImage extends CmpBse {
  TargetParentNode: Node | null = null;
  Auto = false;
  /** How far the search for the holder goes. */
  AutoParentMax = 10;
  ImageNode: Node | null = null;

  Init(_data?: unknown): void {}

  /** The holder on the nearest node, from this one upwards, that has a component of the kind. It is made if need be. */
  findParent(node: Node | null, kind: ComponentType<Component>, depth = 0): Node | null {
    if (!node || depth + 1 >= this.AutoParentMax || node.name === 'root') return null;
    if (!node.getComponent(kind)) return this.findParent(node.parent, kind, depth + 1);
    if (!node.getChildByName(HOLDER)) node.addChild(new Node(HOLDER));
    return node.need(HOLDER);
  }
}
