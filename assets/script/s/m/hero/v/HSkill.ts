import type { Label, Node, Sprite } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { setState } from '#m/uts/sprites';
import { FuncType } from '#s/m/grade/FuncType';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { SkinM } from '#s/m/skin/SkinM';
import { SkillIcon } from '#s/uts/SkillIcon';
import type { SkinsExtData } from '#types/proto';
import { HeroM } from '../HeroM';
import { type HeroRecord, passiveLevel } from '../rules';

/** The cell of a hero's passive skill, or of his bond's saint weapon. */
export class HSkill extends CmpBse {
  face!: Node;
  iIcon!: Sprite;
  nLimit!: Node;
  tLimit!: Label;
  tLevel!: Label;
  tName!: Label;
  sknExt!: Sprite;

  /** Nothing in the weapon's cell. */
  private slot?: Row<'Cfg_HeroSkill'>;
  private saint?: SkinsExtData;
  private heroId = 0;
  private bondId = 0;

  override onLoad(): void {
    const isWeapon = () => this.heroId && !this.slot;
    this.addE(
      EId.On_RoleAttr_Change,
      (changed) => 'Hero_WS_GodSkillId' in changed && isWeapon() && this.setSknExtSkil(this.heroId),
    );
  }

  setData(slot: Row<'Cfg_HeroSkill'>, hero: HeroRecord | undefined, saint?: SkinsExtData): void {
    this.slot = slot;
    this.saint = saint;
    const level = passiveLevel(hero, slot.SkillId);
    for (const name of ['kIcon', 'lIcon']) this.face.getChildByName(name)?.destroy();
    SkillIcon.I.setSprite(slot.IconID, this.iIcon);
    setState(this.iIcon, !level);
    this.tName.string = slot.SkillName;
    this.tLevel.string = level ? `Lv.${level}` : '';
    this.showLimit((hero?.Lev ?? 0) < slot.NeedHeroLevel && `${slot.NeedHeroLevel}级开启`);
    this.sknExt.node.active = level > 0 && Boolean(saint?.Status);
    if (this.sknExt.node.active) SkinM.I.skinExtTipsIcon(this.sknExt, FuncType.HeroSknExt);
  }

  setSknExtSkil(heroId: number): void {
    const godSkill = RoleM.I.d.Hero_WS_GodSkillId;
    const weapon = godSkill ? undefined : HeroM.I.gHeroWeapCfg(heroId);
    const isLocked = !godSkill && !HeroM.I.gSknExtState(heroId);
    const skill = Config.I.Cfg_Skill_Data[godSkill || (weapon?.SkillID ?? 0)];
    this.slot = undefined;
    this.heroId = heroId;
    if (weapon) this.bondId = weapon.BoundId;
    HeroM.I.sShenQiIcon(skill?.SkillIconID ?? 0, this.face, this.iIcon);
    setState(this.iIcon, isLocked);
    this.tName.string = skill?.SkillName ?? '';
    this.tLevel.string = '';
    this.sknExt.node.active = false;
    this.showLimit(isLocked && '武圣激活');
    RedDot.Add(RId.Hero_SaintShenQi, this.node);
  }

  onTap(): void {
    if (this.slot) Views.HroSkl.Show(this.slot.HeroId, this.slot.Part, this.saint);
    else Views.HSaSkl.Show(this.bondId);
  }

  private showLimit(text: string | false): void {
    this.nLimit.active = Boolean(text);
    this.tLimit.string = text || '';
  }
}
