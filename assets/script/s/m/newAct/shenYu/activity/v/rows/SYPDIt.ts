import type { Label, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import type { EssenceItem } from '../../../ShenYM';

/** One source of relic essence, with what it yields each minute. */
export class SYPDIt extends CmpBse {
  icon!: Sprite;
  iconName!: Label;
  desc!: Label;
  output!: Label;

  setDt({ Icon, iconName, desc, Info }: EssenceItem): void {
    setSprite(this.icon, Icon);
    this.iconName.string = iconName;
    this.desc.string = desc;
    this.output.string = `${ConvertNum(Info)}/分钟`;
  }
}
