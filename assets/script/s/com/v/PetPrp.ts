/*
 * Shows one item with the held count, a selection mark and a line of text, which the owner sets
 * through separate calls, and plays a short effect on it.
 */
import type { Label, Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { CmpBse } from '#m/ui/CmpBse';
import { BagM } from '#s/m/bag/BagM';
import type { BgItem } from '../item/BgItem';
import { BARE } from '../item/cellOptions';

const EFFECT_FRAME_RATE = 20;

/** One experience item of a level-up page. The page binds its tap. */
export class PetPrp extends CmpBse {
  cell!: BgItem;
  seltNd!: Node;
  descLb!: Label;
  amiNd!: Node;
  numLb!: Label;

  stData(itemId: number): void {
    this.cell.fill({ IId: itemId }, { ...BARE, needLink: false });
    // The count is read only here, so a change of the bag shows after another `stData`.
    this.numLb.string = String(BagM.I.getNumByIId(itemId));
  }

  stSel(selected = false): void {
    this.seltNd.active = selected;
  }

  stDesc(text = ''): void {
    this.descLb.string = text;
  }

  playEf(): void {
    const play = (effect: Node) => {
      // Emptying the holder first lets a repeated call replace an effect that is still there, not
      // stack on it.
      this.amiNd.clearChildren();
      this.amiNd.addChild(effect);
    };
    AiaCfg.I.createAnimaForSheet('e/com/ui_6037', play, this, 'once', (effect) => effect.destroy(), EFFECT_FRAME_RATE);
  }
}
