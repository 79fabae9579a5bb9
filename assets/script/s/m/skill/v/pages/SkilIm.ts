import type { Label, Node, RichText, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite, setState } from '#m/uts/sprites';
import { inGreen } from '#m/uts/tints';
import { flash } from '#s/uts/flash';
import { SkillIcon } from '#s/uts/SkillIcon';
import { SkillM, type UserSkill } from '../../SkillM';

const TRANSFORMED = '幻神·';
const ELEMENTS: Record<number, string | undefined> = { 101: 'jin', 102: 'mu', 103: 'shui', 104: 'huo', 105: 'tu' };

function nameOf(skill: UserSkill | null): string {
  if (!skill) return '<color=#808080>未开放</c>';
  if (skill.Active) return `<color=#8d5d2c>${skill.Name}</c>`;
  return `${inGreen(`${SkillM.I.gcond(skill.Id)}级`)}<color=#8d5d2c>开启</c>`;
}

/** One of the role's own skills: learnt, still to come, or an empty place. */
export class SkilIm extends CmpBse {
  iconNd!: Sprite;
  cbanSp!: Node;
  levlLb!: Label;
  selNd!: Node;
  hsSpr!: Sprite;
  markSp!: Sprite;
  nameBg!: Sprite;
  nameLb!: RichText;
  aniNd!: Node;

  private _data: UserSkill | null = null;

  getSkl(): UserSkill | null {
    return this._data;
  }

  stData(skill: UserSkill | null = null): void {
    this._data = skill;
    this.nameLb.string = nameOf(skill);
    setState(this.nameBg, !skill);
    setState(this.iconNd, skill?.Active === false);
    this.cbanSp.active = this.markSp.node.active = skill !== null;
    this.hsSpr.node.active = Boolean(skill?.Name.includes(TRANSFORMED));
    if (!skill) {
      setSprite(this.iconNd, 'i/com/b/img_suo');
      return;
    }
    SkillIcon.I.setSprite(skill.Icon, this.iconNd);
    this.levlLb.string = String(skill.Level);
    setSprite(this.markSp, `i/m/skill/skill/${skill.TargetNum === 1 ? 'fnt__dan' : 'fnt_qun'}`);
    setState(this.markSp, !skill.Active);
    if (this.hsSpr.node.active) setSprite(this.hsSpr, `i/m/role/huanShen/${ELEMENTS[skill.Id] ?? 'jin'}`);
  }

  stSel(isChosen: boolean): void {
    this.selNd.active = isChosen && this._data !== null;
  }

  pAnim(): void {
    flash(this.aniNd, 'e/com/ui_8006');
  }
}
