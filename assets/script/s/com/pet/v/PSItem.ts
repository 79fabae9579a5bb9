import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { getBorderImg } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { SkillIcon } from '#s/uts/SkillIcon';
import type { PetSkill } from '#types/proto';
import { SkillKind, SlotCode } from '../kinds';
import { PSkBsM } from '../PSkBsM';

/** A book's item quality lies this far above that of its skill. */
const FRAME_OFFSET = 2;
const BASE_FRAME = 5;
const EMPTY_WORDS: Record<number, string> = { [SlotCode.closed]: '未学习', [SlotCode.free]: '空位' };

/** The icon of a pet skill, or the placeholder of an empty slot. */
export class PSItem extends CmpBse {
  frame!: Sprite;
  icon!: Sprite;
  skillName!: Label;
  baseMark!: Node;
  plus!: Node;
  blank!: Node;
  lock!: Sprite;

  stData(code: number, kind: SkillKind, showName = true, hasRecord = false, locks = false, record?: PetSkill | null) {
    const skills = PSkBsM.I;
    const skill = code > 0 ? skills.gSkCfg(code) : undefined;
    const quality = skills.gPtSks(code)?.Quality;
    setSprite(this.frame, getBorderImg(!skill ? 0 : quality === undefined ? BASE_FRAME : quality + FRAME_OFFSET));
    this.icon.node.active = Boolean(skill);
    if (skill) SkillIcon.I.setSpriteBySId(code, this.icon);
    this.baseMark.active = Boolean(skill) && kind === SkillKind.base;
    this.plus.active = code === SlotCode.add;
    this.blank.active = code === SlotCode.closed;
    this.skillName.string = showName ? (skill?.SkillName ?? EMPTY_WORDS[code] ?? '') : '';
    this.skillName.node.color = skill ? skills.skColQ(code) : '#a87a4c';
    this.lock.node.active = locks && hasRecord && Boolean(record?.Lock);
  }
}
