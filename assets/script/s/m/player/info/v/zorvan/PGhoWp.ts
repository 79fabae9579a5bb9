import type { Label, Node, RichText, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { SkItem } from '#s/com/v/SkItem';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { ZORVAN_SKINS, ZORVAN_WEAPONS } from '#s/m/grade/lines';
import { setOfRow } from '#s/m/hero/v/sets';
import { SkillOwner } from '#s/m/role/ghost/ids';
import { weaponLevelRow, weaponRow } from '#s/m/role/ghost/rows';
import { SkinM } from '#s/m/skin/SkinM';
import { PInfoM } from '../../PInfoM';
import { showCompanion, skillsOf } from './companionSkills';
import { PCmSkl, WEAPON_SKILL } from './PCmSkl';

const SKILL_QUALITY = 5;

/** The insight weapon (灵武) of another player's chosen spirit companion. */
export class PGhoWp extends CmpBse {
  backdrop!: Sprite;
  figure!: Node;
  labNam!: Label;
  labLv!: Label;
  batNod!: ZhanLiNode;
  attrs!: AttrBlock;
  skill!: SkItem;
  skillName!: Label;
  skillDesc!: RichText;

  private type = 0;

  override onLoad(): void {
    this.addE(EId.On_Ghost_Sel, this.sel);
  }

  sel(index: number): void {
    const player = PInfoM.I;
    const { Unlock, Level } = player.currZVNData().LingWu;
    this.type = ZORVAN_WEAPONS[index];
    const skin = showCompanion(this.figure, this.type, weaponRow(index + 1)?.SkinId);
    setSprite(this.backdrop, SkinM.I.gHSSpritBg(ZORVAN_SKINS[index]));
    this.labNam.string = skin?.Name ?? '灵武';
    this.labLv.string = Unlock ? `${Level}阶` : '未激活';
    this.batNod.showSets(player.ghosts.getLWBat(), Unlock > 0, { Zorvan灵武属性: player.ghosts.wepAllAttr() });
    this.attrs.show(Unlock ? player.ghosts.wepLvAllAttr() : setOfRow(weaponLevelRow(index + 1, 1))?.mul(0));
    for (const { name, icon, lv, skillID } of skillsOf(SkillOwner.weapon)) {
      this.skill.fill({ Icon: icon, Level: lv, Quality: SKILL_QUALITY, Active: lv > 0 });
      this.skillName.string = name;
      this.skillDesc.string = player.gDescZV(skillID, lv || 1);
    }
  }

  showSkill(): void {
    PCmSkl.Show(PInfoM.I.gGUpDataZV(PInfoM.I.currZVNData()), WEAPON_SKILL);
  }

  showSkins(): void {
    Views.PetShS.Show(this.type, PInfoM.I.gSkinId(this.type));
  }
}
