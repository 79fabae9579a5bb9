import type { Label, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { FlyUpM } from '../../FlyUpM';
import { baseAttrs } from '../../lines';
import { RisePopup } from '../RisePopup';
import { figurePath } from './texts';

/** Celebrates a step of ascension, and names the king suit that it unlocks. */
export class FlySuc extends RisePopup {
  static Show(step: number): void {
    UIMgr.I.showPrefab('p/m/xiuXan/flyUp/FlySuc', GmMgr.I.topUI, (node) => node.need('', FlySuc).showStep(step));
  }

  figure!: Sprite;
  suit!: Label;

  private showStep(step: number): void {
    const model = FlyUpM.I;
    const suit = model.suitFrom(step);
    const totals = baseAttrs(model.setOf(step));
    setSprite(this.figure, figurePath());
    this.l_JJName.string = model.stageText(step);
    this.suit.string = suit?.FeiShengId === step ? `已解锁【${suit.Name}】` : '';
    this.showAttrs(totals, baseAttrs(model.setOf(step - 1)), totals);
  }
}
