import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MagicM, type RoleGodSkill } from '../../magic/MagicM';
import { MgItm } from './MgItm';

const LAST_IN_SIGHT = 5;

/** The magic page: the god skills in a list. */
export class Magic extends CmpBse {
  scroll!: List;

  cfgArr: RoleGodSkill[] = [];

  override start(): void {
    this.refUi();
    const ready = this.cfgArr.findIndex(({ CanActive }, at) => CanActive && at > LAST_IN_SIGHT);
    if (ready > 0) this.scroll.scrollTo(ready, 0);
    this.addE(EId.On_GodSkill_Change, this.refUi);
  }

  /** Divine forging, which the rows lead to, changes their texts. */
  override onEnable(): void {
    if (this.cfgArr.length) this.refUi();
  }

  refUi(): void {
    this.cfgArr = MagicM.I.cfgArr;
    this.scroll.numItems = this.cfgArr.length;
  }

  onReaderList(item: Node, index: number): void {
    item.need('', MgItm).stData(this.cfgArr[index]);
  }
}
