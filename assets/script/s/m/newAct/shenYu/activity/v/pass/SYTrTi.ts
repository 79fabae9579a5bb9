import { instantiate, type Label, Layout, type Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { SYActCfg } from '../../SYActCfg';
import { SYTrTk } from './SYTrTk';

/** The tasks of one type. */
export class SYTrTi extends CmpBse {
  caption!: Label;
  tasks!: Node;

  type = 0;

  setData(task: Node, type: number): void {
    this.type = type;
    const rows = SYActCfg.passTasks(type);
    this.caption.string = rows[0]?.TypeName ?? '';
    while (this.tasks.childrenCount < rows.length) {
      const node = instantiate(task);
      node.active = true;
      this.tasks.addChild(node);
    }
    this.refresh();
    Layout.updateTree(this.node);
  }

  refresh(): void {
    for (const [index, row] of SYActCfg.passTasks(this.type).entries()) {
      this.tasks.children[index]?.need('', SYTrTk).setData(row);
    }
  }

  getItemHeight = () => this.node.height;
}
