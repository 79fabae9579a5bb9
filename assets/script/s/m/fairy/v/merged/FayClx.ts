import type { Label, Node, RichText } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { showDarkRainBow } from '#m/uts/rainbow';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { RoleN } from '#s/m/role/RoleN';
import { SKILLTYPE } from '#s/m/skill/kinds';
import { flash } from '#s/uts/flash';
import { FairyM } from '../../FairyM';
import { FairyN } from '../../FairyN';
import { FairySkillType, POSITIONS } from '../../ids';
import { formSkills, skillInfo } from '../../skills';
import { FSkItm } from '../tips/FSkItm';
import { FSkTip } from '../tips/FSkTip';
import { showStars } from '../tips/stars';
import { skillCells } from '../window/skillCells';
import { FayFSl } from './FayFSl';
import { formRows, wornSkin } from './MergedLook';
import { awakeColour, isLocked, type MergeSeat } from './MergeSeat';

const FAIRY_KIND = 1;
const SHEET_TITLES = ['天仙激活属性', '天仙升级属性', '天仙觉醒属性', '天仙皮肤属性'];

/** The merged fairy's own page: her six positions, her activation, skills and skin. */
export class FayClx extends CmpBse {
  seats: MergeSeat[] = [];
  power!: ZhanLiNode;
  nodeStar!: Node;
  effect!: Node;
  btnActive!: Node;
  /** Says why she is not there. */
  nodeActiveMark!: Node;
  markText!: Label;
  bBat!: Node;
  batText!: Label;
  bSkin!: Node;
  bUndress!: Node;
  nodeSkillList!: Node;
  nSkinSkill!: Node;
  /** Hidden beside a skin's passive skills. */
  words!: Node;
  tSkillName!: Label;
  rSkillDesc!: RichText;
  private isActivating = false;

  override start(): void {
    const changes = [EId.On_Fairy_List, EId.On_Fairy_Merge, EId.On_RoleAttr_Change, EId.On_SkinExtChange];
    this.addEach(changes, this.draw);
    this.addE(EId.On_Fairy_Merge, this.celebrate);
    const ofSkins = [EId.On_Skin_SkinUnlock, EId.On_Skin_SkinUp, EId.On_S2CWearSkin, EId.On_S2CDropSkin];
    this.addEach([...ofSkins, EId.On_SkinExtChange], () => FairyN.I.sendMergeFv());
    for (const position of POSITIONS) UIMgr.I.clk(this.seats[position - 1].node, () => this.choose(position), this);
    RedDot.Add(RId.G_Fairy_HT_Skin, this.bSkin);
    AiaCfg.I.showEffect('e/com/ui_8073', this.btnActive, 'loop');
    this.draw();
    FairyN.I.sendAll();
  }

  activate(): void {
    this.isActivating = true;
    FairyN.I.activateMerge();
  }

  toPositions(): void {
    const { PetAMergeId } = FairyM.I.merge;
    if (PetAMergeId < 1) MsgToast.Show('合体天仙已失效');
    else Views.PetBSt.Show(FAIRY_KIND, PetAMergeId);
  }

  toSkins(): void {
    GradeM.I.showPartnerSkinWin(FuncType.FairyCx);
  }

  undress(): void {
    const skin = wornSkin();
    if (skin) RoleN.I.C2SDropSkin(skin.id);
  }

  private celebrate(): void {
    if (!this.isActivating || !FairyM.I.merge.PetAMergeActive) return;
    this.isActivating = false;
    flash(this.effect, 'e/fairy/ui_8152');
  }

  private choose(position: number): void {
    if (isLocked(position)) MsgToast.Show(`合体天仙达到${awakeColour()}品质解锁`);
    else FayFSl.Show(position);
  }

  private draw(): void {
    const model = FairyM.I;
    const { PetAMergeActive, PetAMergeId } = model.merge;
    for (const position of POSITIONS) this.seats[position - 1].show(position);
    this.btnActive.active = model.canActivateMerge();
    this.nodeActiveMark.active = PetAMergeId < 1 && !this.btnActive.active;
    this.markText.string = PetAMergeActive ? '合体天仙已失效' : '放入四位天仙即可激活';
    this.batText.string = model.HTFormList?.B ? '已出战' : '出战';
    this.bUndress.active = !!model.HTFormList && !!wornSkin();
    showStars(this.nodeStar, model.HTFormList?.S ?? 0, model.HTFormList ? model.getStarMaxHTTX().length : 0);
    this.drawPower();
    this.drawSkills();
    this.drawAwakening();
  }

  private drawPower(): void {
    const model = FairyM.I;
    const own = model.getMergePetFv(model.merge.PetAMergeId);
    const skins = GradeM.I.skinAttr(FuncType.FairyCx);
    const sets = Object.values(model.getRoleAttrHTTX(model.getMergedFairy(), model.getAwakeRow()?.AwakeAttrId));
    this.power.show(
      own ? own + skins.fightValue : AttrModel.GetAttribute(formRows().at(0)?.Attr ?? 0).fightValue,
      own && (() => Views.AttrDetail.Show([...sets, skins], '为角色加成属性', SHEET_TITLES)),
    );
  }

  /** Each names the quality that unlocks it. */
  private drawSkills(): void {
    const model = FairyM.I;
    const forms = formRows();
    const skills = formSkills(model.HTFormList);
    const unlocked = model.getMergedFairy()?.Cfg_Item.SkillCount ?? 0;
    for (const [at, cell] of skillCells(this.nodeSkillList, skills.length).entries()) {
      cell.needActiveLevel = (forms.find(({ SkillCount }) => SkillCount === at + 1) ?? forms.at(-1))?.Quality ?? 0;
      cell.upSkinExtData(model.HTFormList && wornSkin()?.goldCInfo);
      cell.upUi(model.setSkillInfoTXHT(skills[at]), at < unlocked);
    }
  }

  /** A worn skin's skills take the place of her own awakening skill. */
  private drawAwakening(): void {
    const { HTFormList, merge } = FairyM.I;
    const isAwake = merge.AwakeQuality > 0;
    const step = merge.AwakeQuality || 1;
    const rows = Config.I.Cfg_PetAMergeAwake_Data;
    const skin = HTFormList ? wornSkin() : undefined;
    const ofSkin = skin ? [...GradeM.I.gSActSkill(skin.id, step), ...GradeM.I.gSPasSkill(skin.id, step)] : [];
    const skills = ofSkin.length > 0 ? ofSkin : [{ id: rows[step - 1]?.AwakeSkillId ?? 0, level: step }];
    const infos = skills.map(({ id, level = step }) => ({
      ...skillInfo({ skillId: id, type: FairySkillType.awakening, level }, rows.length),
      skinExtInfo: skin?.goldCInfo,
    }));
    showEach(this.nSkinSkill, infos, (row, info) => {
      const cell = row.need('', FSkItm);
      cell.onTap = () =>
        FSkTip.Show((tip) => tip.upUi(info, info.id, step, { type: SKILLTYPE.SK_JX, isActive: isAwake }));
      cell.upSkinExtData(info.skinExtInfo);
      cell.upUi(info, isAwake, true, step);
    });
    showDarkRainBow(`觉醒技·${infos[0].name}`, this.tSkillName, step);
    this.rSkillDesc.string = infos[0].Desc;
    this.words.active = infos.length === 1;
  }
}
