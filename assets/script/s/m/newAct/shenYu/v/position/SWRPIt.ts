import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { SYSWM } from '../../SYSWM';
import { SWLvRwd } from './SWLvRwd';

const CHEST = 'i/com/g/img_ditubaoxiang';

/** A god position of the preview. Its chest shows what it holds. */
export class SWRPIt extends CmpBse {
  godName!: Label;
  icon!: Sprite;
  box!: Sprite;
  nod_get!: Node;
  nod_noAchive!: Node;

  private position = 0;

  setSectData(index: number): void {
    const row = SYSWM.I.gSWNeedShow()[index];
    if (!row) return;
    const isReached = SYSWM.I.gShenW().ShenWei >= row.Id;
    this.position = row.Id;
    this.godName.string = row.GodName;
    setSprite(this.icon, row.Icon);
    this.nod_get.active = isReached;
    this.nod_noAchive.active = !isReached;
    setSprite(this.box, isReached ? `${CHEST}2` : CHEST);
  }

  showPrize(): void {
    SWLvRwd.Show(this.position);
  }
}
