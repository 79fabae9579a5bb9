import type { Label, Node, RichText, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { GemM } from '../GemM';
import { showOnTop, skillIcon } from './tips';

/** Describes one of the lamp's blessings. */
export class SthTip extends CmpBse {
  static Show(wishId: number): void {
    showOnTop('p/m/gem/aladin/SthTip', SthTip, (tip) => tip.setD(wishId));
  }

  panel!: Node;
  Lb_Nm!: Label;
  Lb_LY!: Label;
  icon!: Sprite;
  Ric_ZY!: RichText;
  Ric_Des!: RichText;

  setD(wishId: number): void {
    const { Name = '', Origin = '', Effect = '', Decs = '' } = GemM.I.getWishInfo(wishId) ?? {};
    this.Lb_Nm.string = Name;
    this.Lb_LY.string = Origin;
    this.Ric_ZY.string = `<color=#feffbc>${Effect}</c>`;
    this.Ric_Des.string = `<color=#feffbc>${Decs}</c>`;
    setSprite(this.icon, skillIcon(`63200${wishId + 1}`));
  }
}
