import { Views } from '#m/ui/Views';
import { SkillM } from '#s/m/skill/SkillM';
import type { SkinExtSkillInfo } from '#s/m/skin/extensions';
import type { SInfo } from '#s/m/skin/SInfo';
import { stepName } from './stepNames';

const LENT = 2;

/** The tip of a transformed skin's skill, on the shared skill tip. */
export class GhtSkilTip {
  /** Side 2 is the skill as the companion lends it to the role. `viewOnly` leaves out the way to its next level. */
  static Show(skill: SkinExtSkillInfo, skin: Pick<SInfo, 'n'>, _type: number, side = 1, viewOnly = false): void {
    const { curId, curLv, curIcon, name, state, limit, nextId, nextLv } = skill;
    const [GCGrade, GCLevel] = limit.split(':').map(Number);
    const condition = GCLevel && !viewOnly ? `${skin.n}化神达到${stepName({ GCGrade, GCLevel })}` : '';
    const ahead = nextId && condition ? `\n\n下级效果：${SkillM.I.gDesc(nextId, nextLv)}\n（${condition}）` : '';
    const shown = { icon: curIcon, name: (side === LENT ? '融灵·' : '') + name, lv: curLv, skillID: curId };
    Views.CSkTp1.Show(shown, '神通技', state > 0, SkillM.I.gDesc(curId, curLv) + ahead, condition);
  }
}
