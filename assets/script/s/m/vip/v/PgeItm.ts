import type { RichText, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { PrivilegeType } from '../kinds';
import type { Privilege } from '../VipM';

const HIGHLIGHT = '#f16e31';
const BROWN = '#8d4a2c';

/** One privilege, marked where it is new or improved. */
export class PgeItm extends CmpBse {
  text!: RichText;
  mark!: Sprite;

  show({ desc, param, type }: Privilege): void {
    const [before, after = ''] = desc.split('{0}');
    const color = type === PrivilegeType.Highlighted ? HIGHLIGHT : BROWN;
    this.text.string = `<color=${color}>${before}</c><color=${this.color_g}>${param > -1 ? param : ''}${after}</c>`;
    this.mark.node.active = type <= PrivilegeType.Improved;
    setSprite(this.mark, type === PrivilegeType.Improved ? 'i/m/vip/img_tisheng' : 'i/m/vip/img_xinzeng');
  }
}
