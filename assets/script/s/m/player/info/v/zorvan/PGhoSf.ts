import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap, showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import { SkItem } from '#s/com/v/SkItem';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { FuncType } from '#s/m/grade/FuncType';
import { ZORVAN_SKINS } from '#s/m/grade/lines';
import { SkillOwner } from '#s/m/role/ghost/ids';
import type { SInfo } from '#s/m/skin/SInfo';
import { SkinM } from '#s/m/skin/SkinM';
import type { S2COtherInfoGradeInfo, S2COwnerInfo } from '#types/proto';
import { PInfoM } from '../../PInfoM';
import { PInfoN } from '../../PInfoN';
import {
  companionSkills,
  gradeEffect,
  onGhoSKill,
  showCompanion,
  showTransformSkills,
  transformedSkin,
} from './companionSkills';
import type { PGhEqI } from './PGhEqI';

const SKILL_QUALITY = 4;

/** The chosen spirit companion of another player, among its ten pieces and over its skills. */
export class PGhoSf extends CmpBse {
  backdrop!: Sprite;
  batNod!: ZhanLiNode;
  nodeAia!: Node;
  gradEfNd!: Node;
  labNam!: Label;
  labLv!: Label;
  slots: PGhEqI[] = [];
  laySkill!: Node;
  BtnSkillLeft!: Node;
  BtnSkillRight!: Node;

  index = -1;
  funcid: number = FuncType.ZorvanSkin1;
  curDt: SInfo | undefined;
  private _user!: S2COwnerInfo;

  override onLoad(): void {
    this.addE(EId.On_Ghost_Sel, this.sel);
    this.addE(EId.On_Info_Grade, this.onGrade);
  }

  sel(index: number, user: S2COwnerInfo): void {
    const row = Config.I.Cfg_Zorvan_Data[index + 1];
    if (index === this.index || !row) return;
    this.index = index;
    this._user = user;
    this.funcid = ZORVAN_SKINS[index];
    this.curDt = transformedSkin();
    const player = PInfoM.I;
    const { ghosts } = player;
    const { Level, Unlock } = player.currZVNData().Zorvan;
    showCompanion(this.nodeAia, this.funcid, row.SkinId);
    setSprite(this.backdrop, SkinM.I.gHSSpritBg(this.funcid));
    this.labNam.string = row.Name;
    this.labLv.string = `Lv.${Level}`;
    this.batNod.showSets(player.getAllFightValue()[1], Unlock > 0, {
      Zorvan升级属性: ghosts.lvAllAttr(),
      Zorvan装备属性: ghosts.eqpAllAttr(),
      Zorvan技能属性: ghosts.skillAllAttr(),
      Zorvan皮肤属性: ghosts.skinAllAttr(),
      Zorvan灵武属性: ghosts.wepAllAttr(),
    });
    this.drawPieces();
    this.drawSkills(Unlock > 0);
    showTransformSkills([this.BtnSkillLeft, this.BtnSkillRight], this.curDt);
    gradeEffect(this.gradEfNd, this.curDt);
  }

  showSkins(): void {
    Views.PetShS.Show(this.funcid, PInfoM.I.gSkinId(this.funcid));
  }

  askPills(): void {
    if (PInfoM.I.currZVNData().Zorvan.Unlock) PInfoN.I.C2SOtherInfoGradeInfo(this._user.UserId, FuncType.Zorvan);
    else MsgToast.Show('Zorvan尚未激活');
  }

  private onGrade({ GradeId }: S2COtherInfoGradeInfo): void {
    const pill = Config.I.Cfg_Zorvan_Data[PInfoM.I.currIdx + 1]?.Devour ?? 0;
    if (GradeId === FuncType.Zorvan) Views.PetLas.Show(GradeId, Config.I.GetCfgItemName(pill));
  }

  private drawPieces(): void {
    for (const entry of PInfoM.I.currZVNData().Equips.EquipData) {
      const cell = this.slots[entry.Pos - 1];
      const piece = entry.ItemId && PInfoM.I.getItemDataById(entry.SItemId);
      cell.upUI(entry);
      setTap(cell.node, piece && (() => Views.PCEqTp.Show(piece, FuncType.Zorvan, null, this.index)));
    }
  }

  private drawSkills(isUnlocked: boolean): void {
    showEach(this.laySkill, companionSkills(SkillOwner.companion), (slot, { row, record, isLearnt }, at) => {
      const skill = Config.I.Cfg_Skill_Data[record?.ZVSkillId || row.SkillId];
      const look = { Id: skill?.SkillId, Name: skill?.SkillName, Icon: skill?.SkillIconID, Quality: SKILL_QUALITY };
      slot.name = `skill${at}`;
      slot.need('SkItem', SkItem).fill({ ...look, isShowHS: Boolean(this.curDt), Active: isLearnt, Lock: !isUnlocked });
      setTap(slot, isUnlocked && (() => onGhoSKill(SkillOwner.companion, at)));
    });
  }
}
