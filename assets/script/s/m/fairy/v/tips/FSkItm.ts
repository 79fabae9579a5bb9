import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { getNamecolor, getQualityColorString } from '#m/uts/colors';
import type { SkItem } from '#s/com/v/SkItem';
import { SkillM } from '#s/m/skill/SkillM';
import type { SkinsExtData } from '#types/proto';
import type { SkillInfo } from '../../records';
import { FSkTip } from './FSkTip';

const PLAIN_QUALITY = 2;

/** A partner's skill in its cell. A tap opens its tip. */
export class FSkItm extends CmpBse {
  cell!: SkItem;
  SpriteBg3!: Node;
  LabelLock!: Label;
  extMark!: Node;
  /** The merged fairy's quality that unlocks the skill; 0 for none. */
  needActiveLevel = 0;
  /** In place of the plain tip. */
  onTap?: (info: SkillInfo) => void;

  private skinExtInfo: SkinsExtData | null = null;

  upUi(info: SkillInfo, isActive = true, canClick = true, quality = qualityOf(info)): void {
    const need = this.needActiveLevel;
    const Level = canClick ? info.level : 0;
    this.cell.fill({ Name: info.name, Icon: info.iconId, Level, Quality: quality, Active: isActive });
    this.SpriteBg3.active = !isActive && need > 0;
    this.LabelLock.string = `${getQualityColorString(need)}解锁`;
    this.LabelLock.node.color = getNamecolor(need);
    const showTip = (tip: FSkTip) => {
      tip.needLevel = need;
      tip.upUi({ ...info, skinExtInfo: this.skinExtInfo }, info.id, quality, { isActive });
    };
    setTap(this.node, canClick && (() => (this.onTap ? this.onTap(info) : FSkTip.Show(showTip))));
  }

  upSkinExtData(line: SkinsExtData | null = null): void {
    this.skinExtInfo = line;
    this.extMark.active = Boolean(line?.Status);
  }
}

function qualityOf({ id = 0, level }: SkillInfo): number {
  return SkillM.I.gSkDt(id, level)?.Quality || PLAIN_QUALITY;
}
