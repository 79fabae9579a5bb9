import { Label, type Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showCopies } from '#m/ui/cells';
import { setItemIcon } from '#s/com/item/itemIcon';
import { SmlM } from '../../SmlM';

/** What automatic melting has gained since the game started. */
export class SmtRwd extends CmpBse {
  itemMd!: Node;
  contet!: Node;
  nEmpty!: Node;

  override start(): void {
    this.addE(EId.On_AutoMeltGain, this.draw);
    this.draw();
  }

  private draw(): void {
    const gains = Object.entries(SmlM.I.gainData);
    this.nEmpty.active = gains.length === 0;
    showCopies(this.contet, this.itemMd, gains, (row, [itemId, count]) => {
      setItemIcon(row.need('iIcon', Sprite), Number(itemId), true);
      row.need('tName', Label).string = `${Config.I.GetCfgItemName(Number(itemId))}+${count}`;
    });
  }
}
