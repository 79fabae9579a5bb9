import { type Label, Layout, type Node, RichText, type ScrollView, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import type { Keyed } from '#m/cfg/table';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { popIn } from '#m/ui/windowMotion';
import { getNamecolor, getQualityName } from '#m/uts/colors';
import { showRainBowStr } from '#m/uts/rainbow';
import { setState } from '#m/uts/sprites';
import type { SkItem } from '#s/com/v/SkItem';
import { FuncType } from '#s/m/grade/FuncType';
import { HeroM } from '#s/m/hero/HeroM';
import { PInfoM } from '#s/m/player/info/PInfoM';
import { SKILLTYPE } from '#s/m/skill/kinds';
import { SkinM } from '#s/m/skin/SkinM';
import { YanJM } from '#s/m/yanJia/YanJM';
import type { SkillInfo } from '../../records';

const FIRST_MECHA = 3;
const PLAIN_QUALITY = 3;
const MOST_LIST_HEIGHT = 330;
const LIST_TITLES: Keyed<string> = {
  [FuncType.FairyCx]: '合体升仙',
  [FuncType.YanJa]: '偃甲铸甲',
  [FuncType.HeroSknExt]: '英雄武圣',
};
/** By skill type: what activates the skill, and what its next level asks for. */
const CONDITIONS: Keyed<[string, (next: number) => string]> = {
  [SKILLTYPE.SK_JX]: ['两个觉醒位都放入天仙', (next) => `觉醒品质达到${next}阶`],
  [SKILLTYPE.SK_YS]: ['激活该异兽', (next) => `命牌全部碎片达到${next}星`],
  [SKILLTYPE.SK_SZ]: ['激活该外观', (next) => `外观达到${next}星`],
  [SKILLTYPE.SK_JZ]: ['激活该剑阵', (next) => `剑阵达到${next}级`],
};
const OF_A_FAIRY = ['激活该天仙', (next: number) => `天仙达到${next}星`] as const;

/** Their `NLev` is the star that raises the skill, not its next level. */
const BY_STARS = [SKILLTYPE.SK_SZ, SKILLTYPE.SK_YS];

const qualityText = (quality: number) => `<color=${getNamecolor(quality)}>${getQualityName(quality)}品</c>`;

/** The skill tip that fairies, mechas, skins and saint weapons share. */
export class FSkTip extends CmpBse {
  /** `fill` calls one of the four filling methods. */
  static Show(fill: (tip: FSkTip) => void): void {
    UIMgr.I.showPrefab('p/m/fairy/FSkTip', GmMgr.I.topUI, (node) => fill(node.need('', FSkTip)));
  }

  panel!: Node;
  nde_icon!: SkItem;
  lbl_sName!: Label;
  starLab!: Label;
  lbl_sLv!: Label;
  lbl_cur!: RichText;
  nde_next!: Node;
  lbl_next!: RichText;
  nde_up!: Node;
  lbl_UpTitle!: Label;
  lbl_upTip!: RichText;
  extBlock!: Node;
  extTitle!: Label;
  extScroll!: ScrollView;
  skinExtList!: Node;
  /** The merged fairy's quality that unlocks the skill; set it before `upUi`. */
  needLevel = 0;

  override onLoad(): void {
    popIn(this.panel);
  }

  upUi(info: SkillInfo, skillId = info.id, quality = PLAIN_QUALITY, { type = 0, isActive = true } = {}): void {
    const [toActivate, toRaise] = CONDITIONS[type] ?? OF_A_FAIRY;
    const unlocking = this.needLevel ? `合体天仙达到${qualityText(this.needLevel)}` : toActivate;
    const hasNext = info.NLev > (BY_STARS.includes(type) ? 0 : info.level) && info.NDesc !== '';
    this.drawSkill(info, quality, hasNext);
    if (isActive) this.drawCondition('升级条件', hasNext ? info.limitDesc || toRaise(info.NLev) : '已满级');
    else this.drawCondition('激活条件', info.limitDesc || unlocking);
    // Some skills have no levels.
    if (isActive && !info.level && !info.NLev)
      for (const node of [this.starLab.node, this.lbl_sLv.node, this.nde_up]) node.active = false;
    this.sknExtInit({ ...info, id: skillId });
  }

  upYJUi(info: SkillInfo, _quality = 0, isUpgrade = true, showUp = true): void {
    const mecha = YanJM.I.shownMecha();
    this.drawMechaSkill(info, mecha?.Quality ?? 0, isUpgrade, showUp);
  }

  /** Of the player who is being viewed. */
  upPYJUi(info: SkillInfo, _quality = 0, isUpgrade = true, showUp = true): void {
    const mecha = PInfoM.I.gYJEquip(PInfoM.I.getYJId() || FIRST_MECHA);
    this.drawMechaSkill(info, mecha?.Quality ?? 0, isUpgrade, showUp);
  }

  saintShenQiSkil(weaponId: number): void {
    const { Name: name = '', SkillID = 0 } = Config.I.Cfg_HeroWeaponList[weaponId] ?? {};
    const iconId = Config.I.Cfg_Skill_Data[SkillID]?.SkillIconID ?? 0;
    const Desc = HeroM.I.gSknExtShenqiDesc(weaponId);
    const info = { name, iconId: 0, level: 0, type: 0, Desc, NDesc: '', NLev: 0 };
    this.drawSkill(info, PLAIN_QUALITY, false);
    this.nde_icon.icon.enabled = true;
    HeroM.I.sShenQiIcon(iconId, this.nde_icon.node, this.nde_icon.icon);
    this.starLab.string = '神器技能';
    this.lbl_sLv.node.active = this.nde_up.active = false;
    this.sknExtInit(info);
  }

  sknExtInit({ id = 0, skinExtInfo: line }: SkillInfo): void {
    const key = (line?.FuncId === FuncType.FairyCx && Config.I.Cfg_FairySkinExt_zdjn[id]?.ShowSkillId) || id;
    const entries = line?.Status ? SkinM.I.gSkinExtSkill(line, key, line.FuncId) : [];
    const { FuncId = 0, Grade = 0, Level = 0 } = line ?? {};
    this.extBlock.active = entries.length > 0;
    this.extTitle.string = LIST_TITLES[FuncId] ?? '';
    showEach(this.skinExtList, entries, (row, { GCGrade, GCLevel, ShowSkilDesc }) => {
      const icon = row.need('icon', Sprite);
      const words = row.need('words', RichText);
      const isUnlocked = Grade > GCGrade || (Grade === GCGrade && Level >= GCLevel);
      const [effect, condition] = ShowSkilDesc.split('|');
      const lines = [...effect.split('，'), ...(isUnlocked || !condition ? [] : [condition])].join('\n');
      SkinM.I.skinExtIcon(icon, GCGrade, FuncId);
      setState(icon, !isUnlocked);
      words.string = isUnlocked ? lines : `<color=#a9b4b4>${lines}</c>`;
      row.height = Math.max(icon.node.height, words.node.height);
    });
    Layout.updateTree(this.skinExtList);
    const height = Math.min(this.skinExtList.height, MOST_LIST_HEIGHT);
    this.extScroll.node.height = this.extScroll.node.need('view').height = height;
    this.extScroll.scrollToTop();
    Layout.updateTree(this.panel);
  }

  private drawMechaSkill(info: SkillInfo, quality: number, isUpgrade: boolean, showUp: boolean): void {
    const isTop = info.level >= info.NLev;
    const condition = `偃甲品质达到${qualityText(quality + Number(isUpgrade))}`;
    this.drawSkill(info, PLAIN_QUALITY, showUp && isUpgrade && !isTop);
    this.drawCondition(isUpgrade ? '升级条件' : '激活条件', isTop ? '已满级' : condition);
    this.nde_up.active = showUp;
    this.sknExtInit(showUp ? info : { ...info, skinExtInfo: null });
  }

  private drawSkill({ name, iconId, level, Desc, NDesc, maxStar }: SkillInfo, Quality: number, showsNext: boolean) {
    this.nde_icon.fill({ Icon: iconId, Quality });
    showRainBowStr(name, this.lbl_sName, Quality);
    this.lbl_sLv.string = maxStar ? `${level}/${maxStar}` : String(level);
    this.lbl_cur.string = Desc;
    this.lbl_next.string = NDesc;
    this.nde_next.active = showsNext;
  }

  private drawCondition(title: string, text: string): void {
    this.nde_up.active = true;
    this.lbl_UpTitle.string = title;
    this.lbl_upTip.string = text;
  }
}
