import type { Node, RichText, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { setTap, showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import { setSprite } from '#m/uts/sprites';
import { AttrModel } from '#s/com/attr/AttrModel';
import { SkItem } from '#s/com/v/SkItem';
import type { SkinStrip } from '#s/com/v/SkinStrip';
import type { SkName } from '#s/com/v/SkName';
import { faceOf } from '#s/com/v/SknItm';
import { showSkinFigure } from '#s/com/v/skinFigure';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { Growth, LockUnit, SkillCellKind } from '#s/m/fayBoy/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { ZORVAN_SKINS, ZORVAN_WEAPONS } from '#s/m/grade/lines';
import { DSnSkI } from '#s/m/grade/v/cells/DSnSkI';
import { SKIN_FORM, SkillOwner } from '#s/m/role/ghost/ids';
import { backdropOf } from '#s/m/skin/pictures';
import type { SInfo } from '#s/m/skin/SInfo';
import { SkinM } from '#s/m/skin/SkinM';
import { PInfoM } from '../../PInfoM';
import { companionSkills, gradeEffect, onGhoSKill, showTransformSkills } from '../zorvan/companionSkills';
import { PFXATp } from './PFXATp';
import { type BoySkill, showBoySkills, showMergedSkills, showWarGodSkills } from './skillRows';

/** The skins of one of another player's lines. The skills under a skin are of the line's own sort. */
export class PetShS extends WinMi {
  static Show(type: number, skinId: number, partnerId = 0): void {
    const options = { prefabName: 'p/m/player/info/PetShS', title: '皮肤' };
    if (PInfoM.I.getUnLockSkin(type)) UIMgr.I.showWindowFrameMiddle<PetShS>(options, type, skinId, partnerId);
    else MsgToast.Show('没有激活的皮肤');
  }

  backdrop!: Sprite;
  nde_liHui!: Node;
  gradEfNd!: Node;
  nameNd!: SkName;
  nde_fgtV!: ZhanLiNode;
  notOwned!: Node;
  lblAtt!: RichText;
  m_scroll_li!: SkinStrip;
  /** Holds one row for each sort of skill. */
  skilNd!: Node;
  YJNd!: Node;
  BtnSkillLeft!: Node;
  BtnSkillRight!: Node;

  GRADE_TYPE = 0;
  curSkin = 0;
  _boySel = 0;
  curDt: SInfo | undefined;
  listD: SInfo[] = [];

  private get model() {
    return PInfoM.T(this.GRADE_TYPE);
  }

  override onShow([type, skinId, partnerId]: number[]): void {
    this.GRADE_TYPE = type;
    this.curSkin = skinId;
    this._boySel = partnerId;
    const listed = type === FuncType.FairyBoy ? this.model.getSkinList(type, partnerId) : this.model.gSkinList();
    // A line's plain look has no unlock item, and is listed only while it is worn.
    const worn = this.model.gSInfo(skinId, true);
    this.listD = worn?.act && !listed.some(({ id }) => id === skinId) ? [worn, ...listed] : listed;
    setSprite(this.backdrop, ZORVAN_SKINS.includes(type) ? SkinM.I.gHSSpritBg(type) : backdropOf(type));
    this.m_scroll_li.onChoose = (id) => this.choose(id);
    this.choose(skinId);
  }

  uptUI(): void {
    const { curDt: skin, GRADE_TYPE: type } = this;
    if (!skin) return;
    this.nameNd.init({ q: skin.q, name: skin.n, starL: skin.s });
    this.setFv(skin.fv);
    this.notOwned.active = !skin.act;
    this.lblAtt.string = AttrModel.GetColorStr(skin.a, 1, '    ', '#b87743', '#12a710', '+', 3);
    showSkinFigure(this.nde_liHui, type, skin);
    for (const row of this.skilNd.children) row.active = false;
    if (type === FuncType.FairyCx) this.upPetAMSkill(skin);
    else if (type === FuncType.FairyBoy) this.upPetBoySkl(skin);
    else if (type === FuncType.Warrior) this.upBGS(skin);
    else if (type === FuncType.YanJa) this.upYJSkl(skin);
    else if (ZORVAN_SKINS.includes(type)) this.stSkin1(skin);
    else if (ZORVAN_WEAPONS.includes(type)) this.stSkin2(skin);
    else this.stSkin(skin);
    this.skilNd.need('none').active = !this.skilNd.children.some(
      (row) => row.children.some(({ active }) => active) && row.active,
    );
  }

  setFv(fightValue: number): void {
    this.nde_fgtV.show(fightValue);
  }

  stSkin({ id }: SInfo): void {
    showEach(this.row('stars'), this.model.gSkinSkill(id), (cell, skill) => cell.need('', DSnSkI).upUi(skill));
  }

  upPetAMSkill(skin: SInfo): void {
    showMergedSkills(this.row('fairy'), skin);
  }

  upBGS(skin: SInfo): void {
    showWarGodSkills(this.row('warGod'), skin);
  }

  /** A skin with a potential shows the partner's skills, which that potential improves, in place of its further ones. */
  upPetBoySkl(skin: SInfo): void {
    const [main, ...own] = PInfoM.I.gSkillBySkin(skin.id);
    if (!main) return;
    const { cGoldUp, goldCInfo: potential } = skin;
    const further = cGoldUp
      ? [...(PInfoM.I.gPartnerSk(this._boySel, Growth.level) ?? []), PInfoM.I.gFayPassiveSkill(skin)]
      : own;
    const unit = cGoldUp ? LockUnit.level : LockUnit.star;
    showBoySkills(this.row('boy'), [
      { skill: main, kind: SkillCellKind.mainSkill, unit: LockUnit.star, potential },
      ...further.flatMap((skill): BoySkill | [] => (skill ? { skill, kind: SkillCellKind.skin, unit, potential } : [])),
    ]);
  }

  upYJSkl({ id, goldCInfo }: SInfo): void {
    const level = PInfoM.I.gMinId() || 1;
    const skill = this.model.gSPasSkill(id, level).at(0);
    if (!skill) return;
    this.YJNd.active = true;
    this.YJNd.need('skill/SkItem', SkItem).fill({
      Name: skill.name,
      Icon: skill.icon,
      Quality: PInfoM.I.gMinQuality(),
    });
    this.YJNd.need('mark').active = Boolean(goldCInfo?.Status);
    setTap(this.YJNd, () => PFXATp.Show(id, level, FuncType.YanJa));
  }

  stSkin1(skin: SInfo): void {
    this.showSkinForms(SkillOwner.companion, skin);
    showTransformSkills([this.BtnSkillLeft, this.BtnSkillRight], skin);
    gradeEffect(this.gradEfNd, skin);
  }

  stSkin2(skin: SInfo): void {
    this.showSkinForms(SkillOwner.weapon, skin);
  }

  private showSkinForms(owner: SkillOwner, skin: SInfo): void {
    const isUnlocked = PInfoM.I.currZVNData().Zorvan.Unlock > 0;
    showEach(this.row('companion'), companionSkills(owner), (slot, { row, isLearnt }, at) => {
      const form = Config.I.Cfg_Skill_Data[row.SkillId + SKIN_FORM[owner].offset];
      const look = { Id: form?.SkillId, Name: form?.SkillName, Icon: form?.SkillIconID };
      slot.need('SkItem', SkItem).fill({ ...look, Active: isLearnt && skin.act, Lock: !isUnlocked });
      setTap(slot, () => isUnlocked && onGhoSKill(owner, at));
    });
  }

  private choose(skinId: number): void {
    this.curDt = this.listD.find(({ id }) => id === skinId) ?? this.listD.at(0);
    const faces = this.listD.map((skin) => faceOf({ ...skin, isCur: skin.id === this.curSkin }, false));
    this.m_scroll_li.show(faces, this.curDt?.id ?? 0);
    this.uptUI();
  }

  private row(name: string): Node {
    return Object.assign(this.skilNd.need(name), { active: true });
  }
}
