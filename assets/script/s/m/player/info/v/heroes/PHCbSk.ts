import type { Label, RichText, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { numbersOf } from '#m/uts/itemTexts';
import { stringOutput } from '#m/uts/texts';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import { HeroM } from '#s/m/hero/HeroM';
import { setOfRow } from '#s/m/hero/v/sets';
import { SkillM } from '#s/m/skill/SkillM';
import { SkillIcon } from '#s/uts/SkillIcon';
import { PInfoM } from '../../PInfoM';
import { OTHER } from './PHrPSk';

/** The group skill (组合技) of the bond of another player's chosen hero. */
export class PHCbSk extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<PHCbSk>({ prefabName: 'p/m/player/info/PHCbSk', title: '组合技' });
  }

  skillTitle!: Label;
  lv!: Label;
  skillNode!: Sprite;
  skillDesc!: RichText;
  addAtrr!: AttrBlock;

  bondId = 0;

  private get level(): number {
    return PInfoM.I.getBondInfo(this.bondId)?.GroupSkillLev ?? 0;
  }

  override start(): void {
    const { BondId = 0, Name = '' } = PInfoM.I.gBond(PInfoM.I.curHeroId) ?? {};
    this.bondId = BondId;
    const { level } = this;
    const row = Config.I.Cfg_HeroGroupSkill[`${BondId}_${level || 1}`];
    if (!row) return;
    this.lv.string = `Lv.${level || 1}`;
    this.skillTitle.string = row.SkillName;
    SkillIcon.I.setSpriteBySId(row.SkillId, this.skillNode);
    this.skillDesc.string = [
      this.paragraph(row.SkillId, row.SkillName, [Name], level > 0),
      ...this.passive(row.PassiveSkillId1, row.PS1HeroIds),
      ...this.passive(row.PassiveSkillId2, row.PS2HeroIds),
    ].join('\n');
    this.addAtrr.show(setOfRow(row)?.mul(Math.sign(level)));
  }

  onPreview(): void {
    Views.HroSklShow.Show(Config.I.Cfg_HeroGroupSkill[`${this.bondId}_1`]?.SkillId ?? 0);
  }

  private passive(skillId: number, heroIds: string): string[] {
    const heroes = numbersOf(heroIds);
    if (!skillId || heroes.length === 0) return [];
    const bonds = [...new Set(heroes.flatMap((id) => PInfoM.I.gBond(id)?.Name ?? []))];
    return [
      this.paragraph(skillId, Config.I.Cfg_Skill_Data[skillId]?.SkillName ?? '', bonds, heroes.every(PInfoM.I.gHero)),
    ];
  }

  private paragraph(skillId: number, name: string, bonds: readonly string[], isOn: boolean): string {
    const effect = SkillM.I.gDesc(skillId, this.level || 1, HeroM.I.gSaintSkAddByBond(this.bondId, skillId, OTHER));
    return `${name}：集齐[${bonds.join(']、[')}]\n    ${stringOutput(effect, isOn ? '#8D4A2C' : '#808080')}`;
  }
}
