import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { setTap } from '#m/ui/cells';
import { Views } from '#m/ui/Views';
import { Attribute } from '#s/com/attr/AttrModel';
import { showSkinFigure } from '#s/com/v/skinFigure';
import { FairyM } from '#s/m/fairy/FairyM';
import { FairySkillType } from '#s/m/fairy/ids';
import type { FairyEntry } from '#s/m/fairy/records';
import { skillInfo } from '#s/m/fairy/skills';
import { skillCells } from '#s/m/fairy/v/window/skillCells';
import { FuncType } from '#s/m/grade/FuncType';
import { SKILLTYPE } from '#s/m/skill/kinds';
import type { SInfo } from '#s/m/skin/SInfo';
import { PInfoM } from '../../PInfoM';
import type { PetAEq } from '../fairyGear/PetAEq';
import { PFXATp } from '../skins/PFXATp';
import { showMergedSkills } from '../skins/skillRows';
import { PartnerPage } from './PartnerPage';

/** Another player's merged fairy with her equipment; without one, the fairy in battle. */
export class PFairy extends PartnerPage {
  fayEqpNod!: Node;
  pieces: PetAEq[] = [];
  Cnt!: Node;
  btn_pifu!: Node;

  private get isMerged(): boolean {
    const { HTFormList, getPetAInfo } = PInfoM.I;
    return Boolean(HTFormList) && (getPetAInfo.EquipAllData.length > 0 || !this.getFairy());
  }

  getFairy(): FairyEntry | undefined {
    return PInfoM.I.Fair_List_Arr.at(0);
  }

  override follow(): void {
    const fairy = this.isMerged ? undefined : this.getFairy();
    for (const node of [this.fayEqpNod, this.btn_pifu, this.nSkinSkill, this.singleSkill]) node.active = !fairy;
    if (fairy) this.drawFairy(fairy);
    else this.drawMerged();
  }

  override shwTip(): void {
    const { HTFormList, getPetAMInfo } = PInfoM.I;
    const fairy = this.isMerged ? undefined : this.getFairy();
    if (fairy) {
      Views.FAddPy.Show(FairyM.I.getRoleAttr(fairy));
      return;
    }
    const form = FairyM.I.getFairyCfgByIdHTTX(HTFormList?.Id ?? 0, HTFormList);
    const own = FairyM.I.getRoleAttrHTTX(
      form,
      Config.I.Cfg_PetAMergeAwake_Data[getPetAMInfo.AwakeQuality - 1]?.AwakeAttrId,
    );
    this.showSets({
      天仙激活属性: own.ActiveAttr,
      天仙升级属性: own.UpLevAttr,
      天仙觉醒属性: own.StarUpAttr,
      天仙皮肤属性: PInfoM.I.skinAttr(FuncType.FairyCx),
    });
  }

  upPetAMSkill(skin?: SInfo): void {
    showMergedSkills(this.Cnt, skin);
  }

  /** A worn skin's skill takes the place of her own. */
  upAwakeSkl(skin?: SInfo): void {
    const { AwakeQuality: quality } = PInfoM.I.getPetAMInfo;
    const level = Math.max(quality, 1);
    const rows = Config.I.Cfg_PetAMergeAwake_Data;
    const skillId = rows[level - 1]?.AwakeSkillId ?? 0;
    const own = skillInfo({ skillId, type: FairySkillType.awakening, level }, rows.length);
    const ofSkin = skin && PInfoM.I.gSActSkill(skin.id, level).at(0);
    this.awakeNam.string = '觉醒技';
    this.awakeSkl.fill({ Icon: ofSkin?.icon ?? own.iconId, Quality: quality, Lock: quality <= 0 });
    this.xianSp.active = Boolean(skin?.cGoldUp && skin.goldCInfo?.Status);
    setTap(this.nSkinSkill, () => {
      if (skin && ofSkin) PFXATp.Show(skin.id, level);
      else
        Views.FSkTip.Show((tip) => tip.upUi(own, skillId, quality, { type: SKILLTYPE.SK_JX, isActive: quality > 0 }));
    });
  }

  showClass(): void {
    this.askLine(FuncType.FairyClass);
  }

  showArtifact(): void {
    this.askLine(FuncType.FaQi);
  }

  showSkins(): void {
    Views.PetShS.Show(FuncType.FairyCx, PInfoM.I.gSkinId(FuncType.FairyCx));
  }

  private drawFairy(fairy: FairyEntry): void {
    const { Cfg_Item: row, Get_Item: record } = fairy;
    const { Skills } = PInfoM.I.getFairySkill(fairy);
    const fightValue = Attribute.Sum(Object.values(FairyM.I.getRoleAttr(fairy))).fightValue;
    showSkinFigure(this.aniNod, FuncType.FairyCx, { id: 0, aId: String(row.AnimId), goldCInfo: undefined });
    for (const [at, cell] of skillCells(this.Cnt, Skills.length).entries()) cell.upUi(Skills[at]);
    this.refInf({ level: record?.L ?? 1, fightValue, quality: row.Quality, name: row.Name, stars: record?.S });
  }

  private drawMerged(): void {
    const player = PInfoM.I;
    const { Id = 0, L: level = 1, S: stars = 0 } = player.HTFormList ?? {};
    const { AnimId = 0, Name = '', Quality: quality = 0 } = Config.I.Cfg_PetAMerge_Data[Id] ?? {};
    const skin = player.gSInfo(player.gSkinId(FuncType.FairyCx), true);
    showSkinFigure(this.aniNod, FuncType.FairyCx, skin ?? { id: 0, aId: String(AnimId), goldCInfo: undefined });
    for (const [at, piece] of this.pieces.entries()) piece.upUi(at + 1);
    const fightValue = player.getPetAInfo.Fv + player.skinAttr(FuncType.FairyCx).fightValue;
    this.refInf({ level, fightValue, quality, name: skin?.n ?? Name, stars });
    this.upPetAMSkill(skin);
    this.upAwakeSkl(skin);
    this.upSXSkl(skin, FuncType.FairyCx);
  }
}
