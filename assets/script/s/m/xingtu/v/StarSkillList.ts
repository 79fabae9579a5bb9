import { Label, type Node, RichText, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { SetGrey } from '#m/uts/sprites';
import { SkillM } from '#s/m/skill/SkillM';
import { SkillIcon } from '#s/uts/SkillIcon';
import type { S2CStarInfoByType } from '#types/proto';
import { StarSkillType } from '../ids';
import type { StarRow } from '../rules';
import { XTM } from '../XTM';
import { XTN } from '../XTN';

export interface ListedSkill {
  skillId: number;
  posCfg: StarRow;
  level: number;
  isChosen: boolean;
}

/** Base of the popups that list the skills of all of a kind's maps, each with one button. */
export abstract class StarSkillList extends CmpBse {
  list!: List;

  protected type = 0;
  private skills: ListedSkill[] = [];

  /** The button's words, or without `canTap` those that stand in its place. */
  protected abstract offerOf(skill: ListedSkill): { words: string; canTap: boolean };
  protected abstract take(skill: ListedSkill): void;

  override onLoad(): void {
    this.addE(EId.On_S2CStarInfoByType, this.onGears);
  }

  setKind(type: number): void {
    this.type = type;
    XTN.I.gGearInfoByType(type);
  }

  renderRow(row: Node, index: number): void {
    const skill = this.skills[index];
    const { skillId, posCfg, level } = skill;
    const { words, canTap } = this.offerOf(skill);
    const button = row.need('take');
    row.name = `skill${skillId}`;
    SkillIcon.I.setSpriteBySId(skillId, row.need('icon', Sprite));
    SetGrey(row.need('icon'), level === 0);
    row.need('name', Label).string =
      `${Config.I.Cfg_Skill_Data[skillId]?.SkillName ?? ''}${level ? ` Lv.${level}` : ''}`;
    row.need('gives', RichText).string =
      XTM.I.gStarPwrAttrLab(posCfg.PowerId, level).replaceAll('\n', '  ') ||
      SkillM.I.gDesc(skillId, Math.max(level, 1));
    row.need('from', Label).string = `星位：${posCfg.Name}`;
    row.need('state', Label).string = canTap ? '' : words;
    button.active = canTap;
    button.need('Label', Label).string = words;
    setTap(button, () => this.take(skill));
  }

  private onGears({ StarMapType, Skills }: S2CStarInfoByType): void {
    if (StarMapType !== this.type) return;
    const levelAs = (type: StarSkillType, id: number) =>
      Skills.find(({ SkillType, Skill }) => SkillType === type && Skill?.I === id)?.Skill?.L ?? 0;
    this.skills = XTM.I.gearsOf(this.type)
      .flatMap(({ Id }) => XTM.I.getSkillByMapId(Id))
      .map((skill) => ({
        ...skill,
        level: levelAs(StarSkillType.learned, skill.skillId),
        isChosen: levelAs(StarSkillType.chosen, skill.skillId) > 0,
      }));
    this.list.numItems = this.skills.length;
  }
}
