import type { Label, Node, RichText, Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { gSkinR } from '#m/uts/pictures';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { EquipFuncId } from '#s/com/equip/kinds';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import type { SkItem } from '#s/com/v/SkItem';
import { showSkinFigure } from '#s/com/v/skinFigure';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { RoleN } from '#s/m/role/RoleN';
import { CoreState, FIRST_MECHA } from '../ids';
import { YanJM } from '../YanJM';
import { YanJN } from '../YanJN';
import { drawSkill, showSkillTip } from './shown';
import { YJEqIt } from './YJEqIt';

/** The mecha page: its figure among the six slots, its skills and its core. */
export class YanJMn extends CmpBse {
  power!: ZhanLiNode;
  s_Quity!: Sprite;
  lab_name!: Label;
  lab_lv!: Label;
  n_Ani!: Node;
  n_Equip!: Node;
  n_FYState!: Node;
  progress!: Label;
  btn_ActYJ!: Node;
  btn_YJSkin!: Node;
  btn_SkinCle!: Node;
  Suit_icon!: SkItem;
  Suit_name!: Label;
  Suit_desc!: RichText;
  ssk_Icon!: SkItem;
  Skill_name!: Label;
  Skill_desc!: RichText;
  n_core!: Node;
  Core_icon!: BgItem;
  add_core!: Node;
  Core_name!: Label;
  Core_desc!: RichText;

  override start(): void {
    const skins = [
      EId.On_S2CDropSkin,
      EId.On_S2CWearSkin,
      EId.On_Skin_SkinUnlock,
      EId.On_Skin_SkinUp,
      EId.On_SkinExtChange,
    ];
    const form = RoleM.I.getAttrEId('Show_YanJiaId');
    this.addEach([EId.On_EquipInfo, EId.On_EquipWear, EId.On_YJCoreWear, form, ...skins], this.stData);
    this.addE(EId.On_YJAct, this.YJActA);
    RedDot.Add(RId.YJSkin_Btn, this.btn_YJSkin);
    AiaCfg.I.showEffect('e/com/ui_8073', this.btn_ActYJ.need('ani'), 'loop');
    this.stData();
  }

  stData(): void {
    const model = YanJM.I;
    const worn = model.gOnEquip();
    const { basAttr, AddLv, AddCore, FV } = model.gYJAttr();
    const skins = GradeM.I.skinAttr(FuncType.YanJa);
    const isActive = model.gYJActState();
    this.power.showSets(FV + (isActive ? skins.fightValue : 0), isActive, {
      偃甲基础属性: basAttr,
      偃甲等级属性: AddLv,
      核心加成属性: AddCore,
      偃甲皮肤属性: skins,
    });
    for (const [at, cell] of this.n_Equip.children.entries()) cell.need('', YJEqIt).setData(worn[at], at + 1);
    this.progress.string = `穿戴六件部件可激活（${worn.filter(Boolean).length}/${worn.length}）`;
    this.btn_ActYJ.need('red').active = model.canActivate();
    this.refreshA();
    this.showSuit();
    this.showCore();
  }

  onActivate(): void {
    YanJN.I.CSYJAct(EquipFuncId.YJXT, 0);
  }

  onCore(): void {
    Views.CreSel.Show();
  }

  onSuitSkill(): void {
    const { id, level } = YanJM.I.suitSkill();
    showSkillTip(id, level, '套装技', level ? '' : '激活偃甲');
  }

  onActiveSkill(): void {
    const { data, Quality } = YanJM.I.gActiveSkill(RoleM.I.d.Show_YanJiaId || FIRST_MECHA);
    Views.FSkTip.Show((tip) => tip.upYJUi(data, Quality, YanJM.I.gYJActState()));
  }

  onSkins(): void {
    GradeM.I.showPartnerSkinWin(FuncType.YanJa);
  }

  onDropSkin(): void {
    RoleN.I.C2SDropSkin(RoleM.I.d.Show_YanJia_Skin);
  }

  private YJActA(): void {
    const { AnimId = 0, Name: n = '', Quality: q = 0 } = YanJM.I.shownMecha() ?? {};
    this.stData();
    Views.DSnGet.Show(AnimId, FuncType.YanJa, 0, { n, q });
  }

  private refreshA(): void {
    const model = YanJM.I;
    const id = RoleM.I.d.Show_YanJia_Skin;
    const form = model.shownMecha();
    const { AnimId = 0, Name = '' } = Config.I.Cfg_Skin_Data[id] ?? form ?? {};
    this.n_core.active = model.gYJActState();
    this.n_FYState.active = !model.gYJActState();
    this.btn_SkinCle.active = id > 0 && id !== Number(Config.I.Cfg_Config_YanJia.DefaultSkin);
    showSkinFigure(this.n_Ani, FuncType.YanJa, { id, aId: String(AnimId), goldCInfo: model.owner.casting() });
    setSprite(this.s_Quity, gSkinR(form?.Quality ?? 0));
    showRainBowStr(Name, this.lab_name, form?.Quality);
    this.lab_lv.string = `Lv.${model.gYJActState() ? (model.owner.record()?.Lev_YanJia ?? 0) : 0}`;
  }

  private showSuit(): void {
    const { id, level } = YanJM.I.suitSkill();
    const { data } = YanJM.I.gActiveSkill(RoleM.I.d.Show_YanJiaId || FIRST_MECHA);
    drawSkill(this.Suit_icon, this.Suit_name, this.Suit_desc, id, level);
    this.ssk_Icon.fill({ Icon: data.iconId, Quality: YanJM.I.gMinQuality(), Lock: !YanJM.I.gYJActState() });
    this.Skill_name.string = `${data.name} Lv.${data.level}`;
    this.Skill_desc.string = data.Desc;
  }

  private showCore(): void {
    const core = YanJM.I.sortCoreList().find(({ state }) => state === CoreState.worn);
    this.Core_icon.fill(core && { IId: core.core_cfg.UnLockItem }, { ...BARE, needLink: false });
    this.add_core.active = !core;
    this.Core_name.string = core ? `${core.core_cfg.Name} ${core.core_sev?.Star}星` : '尚未装配核心';
    this.Core_desc.string = core
      ? YanJM.I.gYJCoreSkillInfo(core.core_cfg, core.core_sev).desc
      : '点击装配，核心技能即可生效';
    RedDot.add1(this.n_core, null, YanJM.I.gHaveCoreAct());
  }
}
