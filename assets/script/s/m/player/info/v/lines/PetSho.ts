import { type Label, type Node, Sprite } from '#engine';
import { Config, type Keyed } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { setTap } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinMi } from '#m/ui/WinMi';
import { num2Word } from '#m/uts/numbers';
import { gtSkId } from '#m/uts/pictures';
import { setSprite, setState } from '#m/uts/sprites';
import { AttrModel } from '#s/com/attr/AttrModel';
import { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { setItemIcon } from '#s/com/item/itemIcon';
import { SkItem } from '#s/com/v/SkItem';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { FuncType } from '#s/m/grade/FuncType';
import { GCfg } from '#s/m/grade/GCfg';
import { GradUI } from '#s/m/grade/GradUI';
import { standLook } from '#s/m/grade/v/get/standLook';
import type { S2COtherInfoGradeInfo, S2COwnerInfo } from '#types/proto';
import { PInfoM } from '../../PInfoM';
import { PetLas } from './PetLas';
import { PetZhL } from './PetZhL';

const { FairyClass, GodClass, WarriorPet, Warrior } = FuncType;
const CLASSES = [FairyClass, GodClass];
const WITHOUT_INFUSION = [...CLASSES, WarriorPet];
const LAST_FIGURE = 10;
const SKILL_QUALITY = 3;
const BACKDROPS: Keyed<string> = {
  [FairyClass]: 'i/m/grade/top_heaven',
  [GodClass]: 'i/m/mars/top_class',
  [WarriorPet]: 'i/m/mars/top_mount',
  [FuncType.MarsBaby]: 'i/m/grade/top_ember',
  [FuncType.ShouLing]: 'i/m/grade/top_spring',
};

/** One advancement line as another player has it. */
export class PetSho extends WinMi {
  static Show({ GradeId, CurSkinId, Grade }: S2COtherInfoGradeInfo, user: S2COwnerInfo): void {
    const title = PInfoM.I.getGradeTypeName(GradeId);
    if (Grade)
      UIMgr.I.showWindowFrameMiddle<PetSho>({ prefabName: 'p/m/player/info/PetSho', title }, GradeId, CurSkinId, user);
    else MsgToast.Show(`${title}未激活`);
  }

  backdrop!: Sprite;
  zhanNd!: ZhanLiNode;
  node_avatar!: Node;
  txt_pinjie!: Label;
  txtName!: Sprite;
  /** For a skin that has no picture of its name. */
  skinName!: Label;
  sp_title!: Sprite;
  btnLng!: Node;
  lngLab!: Label;
  danLab!: Label;
  btn_pifu!: Node;
  btn_skills: Node[] = [];
  btn_equips: Node[] = [];
  txt_skil!: Label;
  txt_eqp!: Label;

  funcType = 0;
  currSkin = 0;
  roleM!: RoleM;
  currShowLevel = 0;

  private get model() {
    return PInfoM.T(this.funcType);
  }

  override onShow([type, skinId, user]: [number, number, S2COwnerInfo]): void {
    this.funcType = type;
    this.currSkin = skinId;
    this.roleM = RoleM.I.GetUser(user);
    const { model } = this;
    setSprite(this.backdrop, BACKDROPS[type] ?? 'i/m/grade/top_moon');
    this.btnLng.active = !WITHOUT_INFUSION.includes(type);
    this.lngLab.string = `Lv.${model.gZLLv()}`;
    this.danLab.string = String(model.gLSPgs()[0]);
    this.txt_skil.string = `${model.getGradeTypeName()}技能`;
    this.txt_eqp.string = `${model.getGradeTypeName()}装备`;
    this.setFv(model.gTFV());
    this.updateAvatar();
    this.updateSkill();
    this.updateEquip();
  }

  setFv(numFP: number): void {
    const showSheet = () => Views.MrAddP.Show(this.model.gTAttr(), '为角色加成属性', this.model.FuncSkinExAttr());
    this.zhanNd.show(numFP, numFP > 0 && showSheet);
  }

  updateAvatar(): void {
    if (CLASSES.includes(this.funcType) || this.model.gSInfo(this.currSkin, true)) this.upAnim2();
    else this.upAnim1();
  }

  /** The figure of the level. */
  upAnim1(): void {
    const { model, funcType: type } = this;
    this.currShowLevel ||= Math.min(LAST_FIGURE, model.gGUpData()?.level ?? 0);
    const look = model.gAnimD()?.[this.currShowLevel - 1];
    if (!look) return;
    this.txt_pinjie.string = `${num2Word(look.level)}阶`;
    this.showName(look.namePic && `i/m/${type === WarriorPet ? 'mars' : 'grade'}/${look.namePic}`, look.name);
    standLook(this.node_avatar, type, look.animId, model.getSkinOffsetYById(look.skinId));
  }

  /** The figure of the worn skin. A class has none of its own, and shows the partner whom it raises. */
  upAnim2(): void {
    const { model, funcType: type } = this;
    const owner = type === GodClass && !this.currSkin ? PInfoM.T(Warrior) : model;
    const skin = owner.gSInfo(owner.gSkinId() || (owner.gSkinList().at(0)?.id ?? 0), true);
    const level = model.gGUpData()?.level ?? 1;
    this.txt_pinjie.string = `${num2Word(level)}阶`;
    this.btn_pifu.active = !CLASSES.includes(type);
    if (CLASSES.includes(type)) this.upTitle(level);
    else if (type !== Warrior && type !== WarriorPet) this.showName('', '');
    else this.showName(type === WarriorPet && skin?.nPic ? `i/m/mars/${skin.nPic}` : '', skin?.n ?? '');
    if (type === FairyClass) this.showAvatar();
    else if (skin) standLook(this.node_avatar, type, skin.aId, model.getSkinOffsetYById(skin.id));
    if (type === GodClass && skin?.goldCInfo?.Status)
      GradUI.setMarssoulAni(this.node_avatar.children[0], skin.goldCInfo);
  }

  upTitle(level: number): void {
    const look = this.model.gAnimD()?.findLast((each) => each.level <= level);
    this.sp_title.node.active = Boolean(look);
    if (look) setSprite(this.sp_title, `i/m/grade/${look.namePic}`);
  }

  showAvatar(): void {
    const { Show_PetAId, Show_MergePetA_Skin } = this.roleM.d;
    const form = Config.I.Cfg_PetAMerge_Data[Show_PetAId];
    const skin = form && Config.I.Cfg_Skin_Data[Show_MergePetA_Skin];
    const figure = skin ? gtSkId(skin.AnimId) : (form ?? PInfoM.I.Fair_List_Arr.at(0)?.Cfg_Item)?.AnimId;
    if (figure) standLook(this.node_avatar, FairyClass, figure);
  }

  updateSkill(): void {
    const skills = this.model.gSkilInf();
    for (const [at, button] of this.btn_skills.entries()) {
      button.active = at in skills;
      if (!button.active) continue;
      const { icon, lv } = skills[at];
      button.need('SkItem', SkItem).fill({ Icon: icon, Level: lv, Quality: SKILL_QUALITY, Active: lv > 0 });
      setTap(button, () => this.onSkill(at));
    }
  }

  updateEquip(): void {
    for (const [at, piece] of this.model.gEquipInf().entries()) {
      const button = this.btn_equips[at];
      const outline = button.need('outline', Sprite);
      BgItem.of(button.need('piece'))?.fill(piece && { IId: piece.itemData.IId }, { ...BARE, needLink: false });
      outline.node.active = !piece;
      setItemIcon(outline, GCfg.GetEqauipImgByTypePart_S(this.funcType, at + 1));
      setState(outline, true);
      setTap(button, () => this.onEquip(at));
    }
  }

  onSkill(index: number): void {
    const skill = this.model.gSkilInf()[index];
    const effect = AttrModel.GetStr(skill.attr ?? skill.nAttr, 1, '\n');
    Views.CSkTp1.Show(skill, this.txt_skil.string, skill.lv > 0, effect, `${skill.openLv}阶开启`);
  }

  onEquip(index: number): void {
    const piece = this.model.gEquipInf()[index];
    if (piece) Views.PCEqTp.Show(piece, this.funcType);
    else MsgToast.Show('该部位未穿戴装备');
  }

  showInfusion(): void {
    PetZhL.Show(this.funcType);
  }

  showPills(): void {
    PetLas.Show(this.funcType);
  }

  showSkins(): void {
    Views.PetShS.Show(this.funcType, this.currSkin);
  }

  private showName(picture: string, words: string): void {
    this.txtName.node.active = picture !== '';
    if (picture) setSprite(this.txtName, picture);
    this.skinName.node.active = !picture;
    this.skinName.string = words;
  }
}
