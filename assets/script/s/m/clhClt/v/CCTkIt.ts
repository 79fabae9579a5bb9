import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';

/** One thing to collect: the item, where it is found, and how many are held. */
export class CCTkIt extends CmpBse {
  NodeProp!: Node;
  LabelName!: Label;
  LabelProgress!: Label;
}
