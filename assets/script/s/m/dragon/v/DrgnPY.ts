import type { Label, Node } from '#engine';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Config, rowsOf } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { numbersOf, String2Item, String2Items } from '#m/uts/itemTexts';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import type { BgItem } from '#s/com/item/BgItem';
import { BuyPrp } from '#s/com/item/BuyPrp';
import { BarText } from '#s/com/PrgBase';
import type { PrgPro } from '#s/com/PrgPro';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import type { ExpStrip } from '#s/com/v/ExpStrip';
import { FSkItm } from '#s/m/fairy/v/tips/FSkItm';
import { FuncType } from '#s/m/grade/FuncType';
import { gSSkillDrgn, skinList } from '#s/m/grade/gradeSkins';
import { showPartnerSkinWin } from '#s/m/grade/partnerSkinWindow';
import { RoleN } from '#s/m/role/RoleN';
import { SkillM } from '#s/m/skill/SkillM';
import { ProtoId } from '#types/proto';
import { DragonM } from '../DragonM';
import { DragonN } from '../DragonN';
import { FeedMode } from '../ids';
import { readPreview } from '../preview';
import { barOf, type GradeRow } from '../rules';

const REBIRTH_FUNCTION = 11061;
const REBIRTH_TAB = 1;
const SKILL_QUALITY = 5;

function conditionOf({ Reborn }: GradeRow): string {
  const [rebirth = 0, breaks = 0] = numbersOf(Reborn);
  return `进阶需角色达到${rebirth}转${breaks}重`;
}

const lastOwnedSkin = () => skinList(FuncType.DrgTrain).findLast(({ act }) => act);

/** The cultivation page: feeding, advancing, the dragon's skills and skin, and the preview fight. */
export class DrgnPY extends CmpBse {
  skillContent!: Node;
  attrTitle!: Label;
  skillAttrs!: AttrBlock;
  progress!: Node;
  level!: Label;
  upBar!: PrgPro;
  upText!: Label;
  upNeed!: ExpStrip;
  noFull!: Node;
  noFull2!: Node;
  full!: Node;
  upDesc!: Label;
  labelGo!: Node;
  NodeProp!: BgItem;
  cost!: CostRow;
  btnUseOneKey!: Node;
  btnUpGrade!: Node;
  btnHuanHua!: Node;
  btnCancel!: Node;

  override start(): void {
    const { On_SLStarUp, On_Avatar_Update, On_S2CWearSkin, On_Skin_SkinUnlock, On_Skin_SkinUp } = EId;
    this.addEach([On_SLStarUp, On_Avatar_Update, On_S2CWearSkin, On_Skin_SkinUnlock, On_Skin_SkinUp], this.draw);
    this.addEach([EId.On_Bag_Item_Change, EId.On_RoleAttr_Change], this.drawNeeds);
    E.I.hear(ProtoId.S2CSLFightReport_ID, ({ Value }) => Value && this.play(Value), this);
    this.upNeed.show(rowsOf(Config.I.Cfg_SL_LevItem_Data));
    this.draw();
    DragonN.I.c_C2SSLGetData();
  }

  onUse(): void {
    this.feed(FeedMode.single);
  }

  onOneKey(): void {
    this.feed(FeedMode.oneKey);
  }

  onAdvance(): void {
    const next = DragonM.I.getNextTableData()?.dat;
    if (!next) MsgToast.Show('进阶已满');
    else if (!DragonM.I.meetsRebirth(next)) MsgToast.Show(conditionOf(next));
    else if (this.cost.ensure(1)) DragonN.I.dragSJ();
  }

  onGo(): void {
    Link.I.To(REBIRTH_FUNCTION, REBIRTH_TAB);
  }

  onSkins(): void {
    showPartnerSkinWin(FuncType.DrgTrain);
  }

  onWear(): void {
    const skin = lastOwnedSkin();
    if (skin) RoleN.I.Send_WearSkin(skin.id);
  }

  onTakeOff(): void {
    RoleN.I.C2SDropSkin(RoleM.I.d.Show_SL_Skin);
  }

  onPreview(): void {
    E.I.onE(EId.On_SYMap_HideOper);
    if (BtlCfg.I.isFight && BtlCfg.I.fightType === BATTLE_TYPE.SL_FIGHT_PREVIEW) MsgToast.Show('正在预览战斗中');
    else if (!isKeptByFight('战斗中，请稍后')) DragonN.I.askForPreview();
  }

  private play(text: string): void {
    const report = readPreview(text);
    if (report) E.I.onE(EId.On_FIGHT_RECEIVE_PROTO, report);
  }

  private feed(mode: FeedMode): void {
    if (this.upNeed.ensure((id) => BuyPrp.I.buyPrp(id))) DragonN.I.dragLU(this.upNeed.chosenId, mode);
  }

  private draw(): void {
    const model = DragonM.I;
    const { record } = model;
    const now = model.getCurrTableData();
    const next = model.getNextTableData();
    if (!record || !now) return;
    const advances = !!next && model.isGradeFull;
    this.noFull.active = !!next && !advances;
    this.noFull2.active = advances;
    this.full.active = !next;
    this.progress.active = !!next;
    this.attrTitle.string = !next ? '当前属性' : advances && record.Lev > 79 ? '升阶属性' : '升级属性';
    this.skillAttrs.show(now.attrs, next?.attrs);
    const exp = barOf(now, record);
    this.level.string = `${record.Lev}级`;
    this.upBar.setNewData(exp, now.exp, BarText.None);
    this.upText.string = `${exp}/${now.exp}`;
    if (advances) {
      const { id, num } = String2Item(next.dat.RankCostItem);
      this.NodeProp.fill({ IId: id }, { needName: false });
      this.cost.setData(id, num);
    }
    this.drawSkills(now.dat);
    this.drawNeeds();
  }

  private drawNeeds(): void {
    const model = DragonM.I;
    const isWorn = RoleM.I.d.Show_SL_Skin > 0;
    this.btnCancel.active = isWorn;
    this.btnHuanHua.active = !isWorn && !!lastOwnedSkin();
    this.btnUseOneKey.need('img_hongdian').active = model.isCanOneKeyByPy();
    this.btnUpGrade.need('img_hongdian').active = model.canAdvance();
    const next = this.noFull2.active && model.getNextTableData()?.dat;
    if (!next) return;
    this.labelGo.active = !model.meetsRebirth(next);
    this.upDesc.string = conditionOf(next);
    this.upDesc.node.color = this.labelGo.active ? this.color_r : this.color_g;
  }

  private drawSkills({ Skills }: GradeRow): void {
    const ids = [...String2Items(Skills), ...gSSkillDrgn(RoleM.I.d.Show_SL_Skin)].map(({ id }) => id);
    const skills = ids.flatMap((id) => Config.I.Cfg_Skill_Data[id] ?? []);
    showEach(
      this.skillContent,
      skills,
      (cell, { SkillId: id, SkillName: name, SkillIconID: iconId, SkillType: type }) => {
        const info = { id, name, iconId, type, level: 0, Desc: SkillM.I.gDesc(id, 1), NDesc: '', NLev: 0 };
        cell.need('', FSkItm).upUi(info, true, true, SKILL_QUALITY);
      },
    );
  }
}
