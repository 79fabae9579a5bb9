import type { Node } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { SkItem } from '#s/com/v/SkItem';
import { showSYBuffs } from '../../openers';
import { ShenYM } from '../../ShenYM';

const SHOWN = 4;

/** The buffs that the player has, beside the map. A tap opens their list. */
export class SYBuff extends CmpBse {
  icons!: Node;
  isNew!: Node;

  override start(): void {
    this.addEach([EId.On_SYBuff_Change, EId.On_Clear_Buff_New], this.draw);
    this.draw();
  }

  private draw(): void {
    const { buffs } = ShenYM.I;
    const held = buffs.gtBuffInfo();
    this.node.active = held.length > 0;
    this.isNew.active = buffs.gnewBuffList().length > 0;
    for (const [at, holder] of this.icons.children.slice(0, SHOWN).entries()) {
      holder.active = at < held.length;
      if (held[at]) SkItem.Show(holder.need('cell'), held[at].showbf);
    }
  }

  override uptPerS(): void {
    ShenYM.I.buffs.gtTimeEndBuff();
  }

  open(): void {
    showSYBuffs();
  }
}
