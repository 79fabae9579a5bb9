import { Label, Layout, type Node, type ProgressBar, RichText, type ScrollView, type Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config, type Row } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { showEach } from '#m/ui/cells';
import { showSources } from '#m/ui/showSources';
import { Views } from '#m/ui/Views';
import { ConvertNum } from '#m/uts/numbers';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { PartnerTab } from '#s/com/pet/v/PBstIm';
import type { ExpStrip } from '#s/com/v/ExpStrip';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { FSkItm } from '#s/m/fairy/v/tips/FSkItm';
import { FSkTip } from '#s/m/fairy/v/tips/FSkTip';
import { RedDot } from '#s/m/redDot/RedDot';
import { SKILLTYPE } from '#s/m/skill/kinds';
import { emptyHolder } from '#s/uts/loopingSheet';
import { HSM } from '../huanshou/HSM';
import { FeedType, RAHI_RULES, RahiForm, RahiTab, SKILL_ABILITIES } from '../ids';
import { RahiM } from '../RahiM';
import { RahiN } from '../RahiN';
import { RahiView } from '../RahiView';
import { RahItm } from './RahItm';
import { RahiMn } from './RahiMn';
import { RahiPage } from './RahiPage';
import { RahLit } from './RahLit';

type Alien = Row<'Cfg_Alien'>;

const FORM_LINES = ['萌宠形态时生效', '猛兽形态时生效'];

/** The page on which an alien beast is looked at, activated, fed and sent to its place in battle. */
export class Rahi extends RahiPage {
  scroll!: ScrollView;
  nRahiList!: Node;
  nZhanli!: ZhanLiNode;
  nAvatar!: Node;
  nEffect!: Node;
  tName!: Label;
  iState!: Sprite;
  iState1!: Sprite;
  iOther!: Sprite;
  nAttached!: Node;
  nFighting!: Node;
  nSkills!: Node;
  nActive!: Node;
  nNormal!: Node;
  nFull!: Node;
  nMPState!: Node;
  rPlate!: RichText;
  bActive!: Node;
  tLevel!: Label;
  pgExp!: ProgressBar;
  tExp!: Label;
  bUse!: Node;
  bOKUse!: Node;
  nExpItems!: ExpStrip;
  tTotalFV!: Label;

  curRahiId = 0;
  currState = RahiForm.cute;

  protected readonly follows = [
    EId.On_Rahi_Data,
    EId.On_Rahi_Fight,
    EId.On_HSData,
    EId.On_Bag_Item_Change,
    EId.On_RoleAttr_Change,
    EId.On_Game_ServerAge,
  ];
  /** The level last seen here, by alien beast. */
  private readonly curLevelMap = new Map<number, number>();
  private avatarKey = '';

  override start(): void {
    const list = RahiM.I.gSortList();
    const at = Math.max(
      0,
      list.findIndex(({ Id }) => Id === RahiMn.wishFor(RahiTab.beast).id),
    );
    this.curRahiId = list[at]?.Id ?? 0;
    this.nExpItems.startsAnew = true;
    this.nExpItems.show(Config.I.Cfg_AlienLevelItem);
    this.addE(EId.On_Rahi_Select, this.onChangeRahi);
    super.start();
    Layout.updateTree(this.nRahiList);
    if (at > 0) this.scroll.scrollToPercentHorizontal(at / (list.length - 1), 0.1);
  }

  override onEnable(): void {
    this.refresh();
  }

  override onDisable(): void {
    emptyHolder(this.nAvatar);
    this.avatarKey = '';
  }

  onChangeRahi(id: number): void {
    this.curRahiId = id;
    this.refresh();
  }

  onHelp(): void {
    Views.Resume.ShowId(RAHI_RULES.beast);
  }

  onSwitch(): void {
    this.currState = this.otherForm;
    this.refresh();
  }

  onFight(): void {
    Views.PetBSt.Show(PartnerTab.Alien, this.curRahiId);
  }

  onActive(): void {
    const lacking = RahiM.I.gMPItemNeed1(this.curRahiId);
    if (RahLit.tellIfClosed(Config.I.Cfg_Alien[this.curRahiId]?.MPId ?? 0)) return;
    if (lacking) showSources(lacking);
    else RahiN.I.cActive(this.curRahiId);
  }

  onUse(): void {
    this.feed(FeedType.one);
  }

  onOKUse(): void {
    this.feed(FeedType.toNextLevel);
  }

  protected draw(): void {
    const id = this.curRahiId;
    const model = RahiM.I;
    showEach(this.nRahiList, model.gSortList(), (cell, { Id }) => {
      cell.name = `alien${Id}`;
      cell.need('', RahItm).setData(Id, id);
    });
    const alien = Config.I.Cfg_Alien[id];
    if (!alien) return;
    const [激活属性, 升级属性, 幻兽属性] = model.rahiAttr(id);
    this.nZhanli.showSum({ 激活属性, 升级属性, 幻兽属性 }, Boolean(model.getData(id)?.Active));
    showRainBowStr(alien.Name, this.tName, alien.Quality);
    this.nFighting.active = id === RoleM.I.d.Show_Alien_Id;
    this.tTotalFV.string = ConvertNum(RoleM.I.d.AlienSysFV);
    this.drawAvatar();
    this.uptSkills(alien);
    this.drawState(alien);
  }

  private get otherForm(): RahiForm {
    return this.currState === RahiForm.cute ? RahiForm.fierce : RahiForm.cute;
  }

  private drawAvatar(): void {
    const id = this.curRahiId;
    const attached = RahiM.I.attachedTo(id);
    const key = [id, this.currState, attached?.Id, attached?.SELev].join();
    if (key !== this.avatarKey) RahiView.I.showAvatar(id, this.currState, this.nAvatar, attached);
    this.avatarKey = key;
    this.nAttached.active = Boolean(attached);
    setSprite(this.iOther, `i/m/rahi/images/rahi${id}_${this.otherForm}`);
    setSprite(this.iState1, `i/m/rahi/images/state_${this.otherForm}`);
    RahiView.I.showState(this.currState, this.iState);
  }

  private uptSkills({ Id, MPId, Quality, SkillAId, ShowSkillBId }: Alien): void {
    const record = RahiM.I.getData(Id);
    const attached = RahiM.I.attachedTo(Id);
    const most = RahiM.I.gMaxStar(MPId);
    const { curlev: level, nextStar: NLev } = RahiM.I.gNextStarLev(MPId, record?.Star || 1, most);
    const { HSSkillDecYH, HSSkillDecTS } = Config.I.Cfg_Config_HS;
    const isActive = record?.Active === 1;
    showEach(this.nSkills, [SkillAId, ShowSkillBId], (slot, id, at) => {
      const { SkillName: name = '', SkillIconID: iconId = 0, SkillType: type = 0 } = Config.I.Cfg_Skill_Data[id] ?? {};
      const [Desc, NDesc] = [level, level + 1].map((step) =>
        HSM.I.gYsHsSkillDesc(id, step, attached, SKILL_ABILITIES[at]),
      );
      const cell = slot.need('FSkItm', FSkItm);
      cell.onTap = (info) => FSkTip.Show((tip) => tip.upUi(info, id, Quality, { type: SKILLTYPE.SK_YS, isActive }));
      cell.upUi({ id, name, iconId, level, type, Desc, NDesc, NLev }, isActive);
      slot.name = `skill${at}`;
      slot.need('now').active = at + RahiForm.cute === this.currState;
      slot.need('name', Label).string = name;
      slot.need('line', RichText).string = (attached ? [HSSkillDecYH, HSSkillDecTS] : FORM_LINES)[at];
    });
  }

  private drawState({ Id, MPId }: Alien): void {
    const record = RahiM.I.getData(Id);
    const level = record?.Lev || 1;
    const next = Config.I.Cfg_AlienLevel[level + 1];
    this.tLevel.string = `Lv.${level}`;
    this.nActive.active = !record?.Active;
    this.nNormal.active = Boolean(record?.Active && next);
    this.nFull.active = Boolean(record?.Active && !next);
    if (!record?.Active) {
      RahLit.Show(MPId, this.nMPState);
      this.rPlate.string = RahiM.I.gSuitActInfo(MPId);
      RedDot.add1(this.bActive, null, RahiM.I.rActive(Id));
    } else if (next) {
      this.pgExp.progress = record.LevExp / next.ExpMax;
      this.tExp.string = `${record.LevExp}/${next.ExpMax}`;
      RedDot.add1(this.bUse, null, RahiM.I.rLvUp(Id, true));
      RedDot.add1(this.bOKUse, null, RahiM.I.rLvUp(Id));
      if (level > (this.curLevelMap.get(Id) ?? level)) AiaCfg.I.showEffect('e/rahi/ui_8215', this.nEffect);
      this.curLevelMap.set(Id, level);
    }
  }

  private feed(type: FeedType): void {
    if (this.nExpItems.ensure()) RahiN.I.cLv(this.curRahiId, this.nExpItems.chosenId, type);
  }
}
