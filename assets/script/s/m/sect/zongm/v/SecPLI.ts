import type { Label, Node, Sprite } from '#engine';
import type { Row } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { SectM } from '../../SectM';

/** One privilege of a family's level. */
export class SecPLI extends CmpBse {
  s_icon!: Sprite;
  l_desc!: Label;
  l_jihuo!: Label;
  n_YJH!: Node;

  setData({ Desc, FamilyLevel, Icon }: Row<'Cfg_Family_Right_Data'>): void {
    const isActive = FamilyLevel <= (SectM.I.family.getFamInfo()?.Level ?? 0);
    this.l_desc.string = Desc;
    this.l_jihuo.string = isActive ? '' : `家族${FamilyLevel}级开启`;
    this.n_YJH.active = isActive;
    setSprite(this.s_icon, `i/m/sect/jz_${Icon === 1 ? 'jyjc' : 'jqjc'}`);
  }
}
