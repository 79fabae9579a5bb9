import type { Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite, setState } from '#m/uts/sprites';
import type { MedalRecord } from '../MedalM';
import { HnTips } from './HnTips';

/** Base of the rows of the medal page: the medal, which opens its tip, and its name. */
export abstract class MedalCell<Record extends MedalRecord = MedalRecord> extends CmpBse {
  icon!: Sprite;
  namePicture!: Sprite;

  currDat!: Record;

  /** An equal record redraws nothing. */
  setDat(record: Record): void {
    if (JSON.stringify(record) === JSON.stringify(this.currDat)) return;
    this.currDat = record;
    this.node.name = `medal${record.Id}`;
    setSprite(this.icon, `i/m/medal/mdlIcn/${record.IconName}`);
    setSprite(this.namePicture, `i/m/medal/mdlNam/${record.FontName}`);
    this.draw(record);
  }

  showTip(): void {
    HnTips.Show(this.medalId);
  }

  protected get medalId(): number {
    return this.currDat.Id;
  }

  protected mask(isMasked: boolean): void {
    setState(this.icon, isMasked);
    this.icon.node.opacity = isMasked ? 170 : 255;
  }

  protected abstract draw(record: Record): void;
}
