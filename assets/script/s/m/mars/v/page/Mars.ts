import { Label, type Node, RichText, type Sprite, v2 } from '#engine';
import { Config, type Keyed } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { Views } from '#m/ui/Views';
import { num2Word } from '#m/uts/numbers';
import { gtSkId } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { FairyM } from '#s/m/fairy/FairyM';
import { FuncType, GradeUpType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { GradUI } from '#s/m/grade/GradUI';
import { hasHint } from '#s/m/grade/lineState';
import type { AdvanceBlock } from '#s/m/grade/v/advance/AdvanceBlock';
import type { LevelBrowser } from '#s/m/grade/v/advance/LevelBrowser';
import type { LineSlots } from '#s/m/grade/v/advance/LineSlots';
import { standLook } from '#s/m/grade/v/get/standLook';
import { RDM } from '#s/m/redDot/RDM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { RoleN } from '#s/m/role/RoleN';
import type { SInfo } from '#s/m/skin/SInfo';
import { MarSkl } from '../com/MarSkl';

const BACKDROPS: Keyed<string> = {
  [FuncType.WarriorPet]: 'i/m/mars/top_mount',
  [FuncType.GodClass]: 'i/m/mars/top_class',
  [FuncType.FairyClass]: 'i/m/grade/top_heaven',
};
/** These have a title for each level, and no skins of their own. */
const CLASSES = [FuncType.GodClass, FuncType.FairyClass];
const SKILLS_SIDE_BY_SIDE = 2;

/** The figure of the fairy who fights, in the merged fairy's skin if she wears one; 0 for none. */
function fairyFigure(): number | string {
  const { Show_PetAId, Show_MergePetA_Skin } = RoleM.I.d;
  const skin = Config.I.Cfg_PetAMerge_Data[Show_PetAId] && Config.I.Cfg_Skin_Data[Show_MergePetA_Skin];
  return skin ? gtSkId(skin.AnimId) : (FairyM.I.getFightFairy()?.Cfg_Item.AnimId ?? 0);
}

/** The advancement page of the war god, his mount, the god class and the fairy class. */
export class Mars extends CmpBse {
  backdrop!: Sprite;
  nde_fgtV!: ZhanLiNode;
  nde_anim!: Node;
  namePlate!: Node;
  lbl_level!: Label;
  sp_name!: Sprite;
  browser!: LevelBrowser;
  btn_skin!: Node;
  btn_eq!: Node;
  btn_unEq!: Node;
  btnAwd!: Node;
  lbl_ref!: Label;
  redSkin!: Node;
  redRef!: Node;
  nde_bGS!: Node;
  nde_bGSCnt!: Node;
  nde_aMon!: LineSlots;
  advance!: AdvanceBlock;

  FuncType = 0;
  /** The worn skin, else the first of the list. */
  skinInfo: SInfo | undefined;

  /** What stands on the dais, so that it is built only when that changes. */
  private standing = '';

  get model(): GradeM {
    return GradeM.T(this.FuncType);
  }

  /** A living page may be given another line. */
  init(type: number): void {
    this.FuncType = type;
    const isClass = CLASSES.includes(type);
    setSprite(this.backdrop, BACKDROPS[type] ?? 'i/com/prev/bg_zhanshen_banner');
    this.browser.node.active = isClass;
    this.browser.lastByItself = Infinity;
    this.namePlate.active = this.btn_skin.active = !isClass;
    this.nde_bGS.active = type === FuncType.Warrior;
    this.nde_aMon.node.active = !this.nde_bGS.active;
    if (isClass) this.browser.show(this.model.gAnimD() ?? [], this.model.getUserGrade()?.L ?? 1, true);
    this.nde_aMon.stData(type);
    this.advance.buysToBreak = true;
    this.advance.stData(type);
    this.upUi();
  }

  override start(): void {
    this.browser.coolDown = 0;
    RedDot.Add(RId.G_Award, this.btnAwd, v2(30, 30), 1, true);
    this.addEach(
      [
        EId.On_UserGrade,
        EId.On_RoleAttr_Change,
        EId.On_Task_Change,
        EId.On_Bag_Item_Change,
        EId.On_OneWearEquip,
        EId.On_Skin_SkinUnlock,
        EId.On_Skin_SkinUp,
        EId.On_WarriorGoldChangeInfo,
      ],
      this.upUi,
    );
    this.addE(EId.On_UserGradeUp, this.onUpgrade);
  }

  upUi(): void {
    if (!this.FuncType) return;
    const { model, FuncType: type } = this;
    const worn = model.gSkinId();
    const skin = worn ? model.gSInfo(worn, true) : model.gSkinList(0, true, false).at(0);
    const level = model.getUserGrade()?.L ?? 1;
    this.skinInfo = skin;
    this.showAvatar();
    if (CLASSES.includes(type)) this.browser.show(model.gAnimD() ?? [], level);
    this.lbl_level.string = `${num2Word(level)}阶`;
    this.sp_name.node.active = Boolean(skin?.nPic);
    if (skin?.nPic && this.namePlate.active) setSprite(this.sp_name, `i/m/mars/${skin.nPic}`);
    const isOwned = this.btn_skin.active && Boolean(skin?.act);
    this.btn_eq.active = isOwned && !worn;
    this.btn_unEq.active = isOwned && worn > 0;
    if (type === FuncType.Warrior) this.upBGS();
    this.nde_fgtV.show(model.gTFV(), () => Views.MrAddP.ShowLine(type));
    this.upRedDot();
  }

  showSkins(): void {
    this.model.showPartnerSkinWin(this.FuncType);
  }

  showPills(): void {
    Views.DeLiaS.Show(this.FuncType);
  }

  showAwards(): void {
    Views.GradeAward.Show(this.FuncType);
  }

  wear(): void {
    if (this.skinInfo) RoleN.I.Send_WearSkin(this.skinInfo.id);
  }

  takeOff(): void {
    if (this.skinInfo) RoleN.I.C2SDropSkin(this.skinInfo.id);
  }

  /** The line that is shown announces its own break-through, and so does the war treasure's panel. */
  private onUpgrade({ T, F }: { T: number; F: GradeUpType }): void {
    if (F === GradeUpType.Break && T !== this.FuncType && T !== FuncType.MarsBaby) Views.DeSGet.Show(T);
  }

  private showAvatar(): void {
    const isFairy = this.FuncType === FuncType.FairyClass;
    const skin = isFairy ? undefined : this.skinInfo;
    const figure = isFairy ? fairyFigure() : skin?.aId;
    const line = skin?.goldCInfo?.Status ? skin.goldCInfo : undefined;
    const look = String([this.FuncType, figure, line?.Grade, line?.Level]);
    if (look === this.standing) return;
    this.standing = look;
    this.nde_anim.clearChildren();
    if (!figure) return;
    standLook(this.nde_anim, this.FuncType, figure, this.model.getSkinOffsetYById(skin?.id ?? 0));
    GradUI.setMarssoulAni(this.nde_anim.children[0], line);
  }

  private upBGS(): void {
    const { id = 0, cGoldUp, goldCInfo } = this.skinInfo ?? {};
    const skills = this.model.gSSkillMars(id, cGoldUp, goldCInfo);
    this.nde_bGSCnt.scale = Math.min(1, SKILLS_SIDE_BY_SIDE / skills.length);
    showEach(this.nde_bGSCnt, skills, (slot, skill, at) => {
      slot.name = `skill${at}`;
      slot.need('MarSkl', MarSkl).upUi(skill, true, goldCInfo);
      slot.need('skillName', Label).string = skill.name;
      slot.need('desc', RichText).string = skill.desc;
    });
  }

  private upRedDot(): void {
    this.lbl_ref.string = String(this.model.gLSPgs()[0]);
    this.redSkin.active = hasHint(this.FuncType, 'skins');
    this.redRef.active = hasHint(this.FuncType, 'pills');
    // All lines share this badge, so it speaks for the one that is shown.
    RDM.I.ChgSta(RId.G_Award, hasHint(this.FuncType, 'award'));
  }
}
