import type { Label, Node, Sprite } from '#engine';
import type { Row } from '#m/cfg/Config';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { setState } from '#m/uts/sprites';
import { FuncType } from '#s/m/grade/FuncType';
import { HeroM } from '#s/m/hero/HeroM';
import type { HeroRecord } from '#s/m/hero/rules';
import { SkinM } from '#s/m/skin/SkinM';
import { SkillIcon } from '#s/uts/SkillIcon';
import type { SkinsExtData } from '#types/proto';
import { PInfoM } from '../../PInfoM';

/** Makes the hero model answer for the viewed player. */
export const OTHER = 1;

/** A passive skill of another player's hero, or the saint weapon of his bond. */
export class PHrPSk extends CmpBse {
  face!: Node;
  iIcon!: Sprite;
  nLimit!: Node;
  tLimit!: Label;
  tLevel!: Label;
  tName!: Label;
  sknExt!: Sprite;

  skillCfg: Row<'Cfg_HeroSkill'> | undefined;
  heroData: HeroRecord | undefined;
  part = 0;
  isCanClick = false;
  shenQiState = 0;
  boundId = 0;
  sknExtD: SkinsExtData | undefined;

  setData(
    row: Row<'Cfg_HeroSkill'>,
    hero: HeroRecord | undefined,
    part: number,
    isCanClick = true,
    saint?: SkinsExtData,
  ): void {
    this.skillCfg = row;
    this.heroData = hero;
    this.part = part;
    this.isCanClick = isCanClick;
    this.shenQiState = 0;
    this.sknExtD = saint;
    const level = hero ? PInfoM.I.gPSkillLv(hero.Id, row.SkillId) : 0;
    for (const name of ['kIcon', 'lIcon']) this.face.getChildByName(name)?.destroy();
    SkillIcon.I.setSprite(row.IconID, this.iIcon);
    this.draw(
      isCanClick ? row.SkillName : '',
      level,
      (hero?.Lev ?? 0) < row.NeedHeroLevel && `${row.NeedHeroLevel}级开启`,
    );
    setState(this.iIcon, !level);
    if (this.sknExt.node.active) SkinM.I.skinExtTipsIcon(this.sknExt, FuncType.HeroSknExt);
  }

  setSknExtSkil(heroId: number): void {
    const godSkill = PInfoM.I.heroSaintData.WSGodSkillId;
    const weapon = godSkill ? undefined : HeroM.I.gHeroWeapCfg(heroId);
    const skill = Config.I.Cfg_Skill_Data[godSkill || (weapon?.SkillID ?? 0)];
    this.shenQiState = 1;
    this.boundId = weapon?.BoundId ?? 0;
    this.sknExtD = HeroM.I.gSknExtState(heroId, OTHER);
    const isLocked = !godSkill && !this.sknExtD;
    HeroM.I.sShenQiIcon(skill?.SkillIconID ?? 0, this.face, this.iIcon);
    this.draw(skill?.SkillName ?? '', 0, isLocked && '武圣激活');
    setState(this.iIcon, isLocked);
  }

  onTap(): void {
    if (this.shenQiState) Views.HSaSkl.Show(this.boundId, OTHER);
    else if (this.isCanClick && this.skillCfg) Views.CSkTp4.Show(this.skillCfg, this.heroData, this.part, this.sknExtD);
  }

  private draw(name: string, level: number, limit: string | false): void {
    this.tName.string = name;
    this.tLevel.string = level ? `Lv.${level}` : '';
    this.nLimit.active = Boolean(limit);
    this.tLimit.string = limit || '';
    this.sknExt.node.active = level > 0 && Boolean(this.sknExtD?.Status);
  }
}
