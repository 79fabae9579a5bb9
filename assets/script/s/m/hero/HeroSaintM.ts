import { Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { setSprite } from '#m/uts/sprites';
import type { ExtRow } from '#s/m/skin/extensions';
import { SkillIcon } from '#s/uts/SkillIcon';
import type { S2CHeroSkillInfo, SkinsExtData } from '#types/proto';
import { type HeroOwner, ownRole, viewedOwner } from './HeroOwner';
import type { WeaponState } from './ids';
import { bondOf, type HeroRecord, membersOf } from './rules';
import * as saints from './saints';

const WEAPON_MARKS = [
  { name: 'kIcon', picture: 'i/com/g/img_skillsq', look: { scale: 1.25 } },
  { name: 'lIcon', picture: 'i/m/hero/saint/img_sqjineng', look: { x: -42, y: 35 } },
];

/** The saint side of `HeroM`. A last argument `other` of 1 asks about the player in `viewed` instead of the own role. */
export class HeroSaintM extends ModBse {
  readonly heroData = new Map<number, HeroRecord>();
  readonly own = ownRole(this.heroData);
  readonly sknExtGrade = saints.SAINT_GRADES;
  readonly sknExtLev = saints.SAINT_LEVELS;
  readonly bondSkillMap = new Map<number, S2CHeroSkillInfo>();
  /** Whoever shows another player's heroes sets it. */
  viewed: HeroOwner = viewedOwner({});

  readonly gSaintSkAdd = saints.skillAdd;

  private readonly _heroSkinMap = new Map<number, number[]>();

  ownerOf(other = 0): HeroOwner {
    return other ? this.viewed : this.own;
  }

  gSknExtState(heroId: number, other = 0, anySkin = false): SkinsExtData | undefined {
    return saints.heroSaint(heroId, this.ownerOf(other), anySkin);
  }

  gSKinActState(skinId: number, other = 0): SkinsExtData | undefined {
    return saints.skinSaint(skinId, this.ownerOf(other));
  }

  gHeroSkinCfgMap(heroId: number): number[] {
    const skins = this._heroSkinMap.get(heroId) ?? saints.skinsOf(heroId);
    this._heroSkinMap.set(heroId, skins);
    return skins;
  }

  gHeroSkinMap(heroId: number, other = 0): number[] {
    return this.gHeroSkinCfgMap(heroId).filter((id) => this.ownerOf(other).wears(id, heroId));
  }

  gHeroWeapCfg(heroId: number) {
    return Config.I.Cfg_HeroWeaponList[bondOf(Config.I, heroId)?.BondId ?? 0];
  }

  gGodSkillBaseAdd(bondId: number, other = 0): number[] {
    return saints.weaponBaseAdd(bondId, this.ownerOf(other));
  }

  gHeroSknExtParams(_skillId: number, parameter: number | string, _index = 1): number {
    return saints.saintValue(parameter);
  }

  gSaintZuHeSkAdd(heroIds: readonly number[], skillId: number, other = 0): number[] {
    return saints.sharedSkillAdd(heroIds, skillId, this.ownerOf(other));
  }

  gSaintSkAddByBond(bondId: number, skillId: number, other = 0): number[] {
    return this.gSaintZuHeSkAdd(membersOf(Config.I, bondId), skillId, other);
  }

  gHeroSaintSkill(skills: saints.SaintSkills, row: ExtRow, other = 0): string {
    return saints.saintSkillText(skills, row, this.ownerOf(other));
  }

  gSknExtShenqiState(bondId: number, other = 0): WeaponState {
    return saints.weaponState(bondId, this.ownerOf(other));
  }

  gSknExtShenqiDesc(bondId: number, other = 0): string {
    return saints.weaponText(bondId, this.ownerOf(other));
  }

  gSaiShenQAddList(bondId: number, other = 0): saints.SaintAddition[] {
    return saints.weaponAdditions(bondId, this.ownerOf(other));
  }

  /** Dresses a skill cell as that of a saint weapon. */
  sShenQiIcon(iconId: number, cell: Node, icon: Sprite): void {
    for (const { name, picture, look } of cell.getChildByName('kIcon') ? [] : WEAPON_MARKS) {
      const mark = new Node(name);
      Object.assign(mark, look);
      setSprite(mark.addComponent(Sprite), picture);
      cell.addChild(mark);
    }
    SkillIcon.I.setSprite(iconId, icon);
  }
}
