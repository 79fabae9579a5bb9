import { Label, type Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { SimBatM } from './SimBatM';
import { FIGHT_TOOL, SimBatN } from './SimBatN';

/** The templates of the server's fight tool, a button each. */
export class TemplateList extends CmpBse {
  list!: List;
  empty!: Node;
  onChosen: ((name: string) => void) | null = null;
  private names: string[] = [];

  override start(): void {
    this.addE(EId.On_TestBat_GMFight, (fun) => fun === FIGHT_TOOL.list && this.refresh());
    this.refresh();
    SimBatN.I.askServer(FIGHT_TOOL.list);
  }

  renderButton(button: Node, index: number): void {
    const name = this.names[index];
    button.need('Label', Label).string = name;
    setTap(button, () => this.onChosen?.(name));
  }

  private refresh(): void {
    const known = SimBatM.I.GMToolsDataList;
    this.names = Array.isArray(known) ? known.map(String) : [];
    this.list.numItems = this.names.length;
    this.empty.active = this.names.length === 0;
  }
}
