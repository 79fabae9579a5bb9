import { type Label, type Node, type ScrollView, type Sprite, Toggle } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import type { TimerHandle } from '#m/uts/TaskQueue';
import { Attribute } from '#s/com/attr/AttrModel';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { MARRY_RULES, TokenView, WedSheet } from '../../ids';
import { MarryM, type TokenEntry } from '../../MarryM';
import { MarryN } from '../../MarryN';
import { canRaiseBuff, tokenStep } from '../../steps';
import type { FeedPanel } from '../com/FeedPanel';
import { fullName, showTreasure } from '../com/helpers';
import { RAddPy } from '../com/RAddPy';
import { MTknIt } from './MTknIt';
import { MTknUp } from './MTknUp';
import { MTSkIt } from './MTSkIt';

const AUTO_PAUSE_MS = 200;
const VIEW_AFTER_AUTO_MS = 500;
const MOST_WITHOUT_SCROLLING = 4;

/** The couple's tokens, each with a level view and a grade view. */
export class MToken extends CmpBse {
  togCon!: Node;
  T_Node1!: Node;
  S_TName!: Sprite;
  T1_Ani!: Node;
  T1_Lv!: Label;
  T_Node2!: Node;
  /** The player's side, then the partner's. */
  T2_UName: Label[] = [];
  T2_Gname: Label[] = [];
  T2_Ani: Node[] = [];
  T2_Gear: Label[] = [];
  T2_Buff!: Node;
  T2_Name!: Label;
  T2_Lv!: Label;
  T2_Skill!: Node;
  n_FV!: ZhanLiNode;
  bt_ZAtrr!: Node;
  n_Atrr!: AttrBlock;
  addFv!: Node;
  Scr_Tokens!: ScrollView;
  n_Tokens!: Node;
  feed!: FeedPanel;
  n_ActorUp!: Node;
  gearCost!: CostRow;
  bt_ACorUp!: Node;
  l_Lable!: Label;
  n_noAct!: Node;
  n_YMJ!: Node;

  private node_Idx = TokenView.level;
  private token_List: TokenEntry[] = [];
  private autoUpFlag = false;
  private nextFeed: TimerHandle | null = null;

  private get entry(): TokenEntry | undefined {
    return this.token_List.find(({ Id }) => Id === MarryM.I.Token_Id);
  }

  override start(): void {
    this.feed.onUp = () => (this.autoUpFlag ? this.setAuto(false) : this.levelUp());
    this.feed.onAuto = () => this.setAuto(!this.autoUpFlag);
    this.addEach([EId.On_WeddingToken, EId.On_Bag_Item_Change], this.showList);
    this.addE(EId.On_WedTonkenClick, this.select);
    this.showList();
    if (Views.MarPan.I?.takeMoreA()) this.checkToggle(1);
  }

  override onDisable(): void {
    if (this.autoUpFlag) this.setAuto(false);
  }

  changeView({ node }: Toggle): void {
    const show = () => {
      this.node_Idx = node.name === '0' ? TokenView.level : TokenView.grade;
      this.showList();
    };
    if (this.autoUpFlag) this.after(VIEW_AFTER_AUTO_MS, show);
    else show();
    this.setAuto(false);
  }

  goActivate(): void {
    this.checkToggle(0);
  }

  help(): void {
    this.setAuto(false);
    Views.Resume.ShowId(this.node_Idx === TokenView.level ? MARRY_RULES.tokenLevel : MARRY_RULES.tokenGrade);
  }

  showTotal(): void {
    this.setAuto(false);
    const kind = this.node_Idx === TokenView.level ? WedSheet.tokenLevels : WedSheet.tokenGrades;
    RAddPy.Show(kind, [MarryM.I.getLevAttrAll(this.node_Idx)]);
  }

  showBuff(): void {
    MTknUp.Show();
  }

  gearUp(): void {
    const { entry } = this;
    if (!entry || !this.gearCost.ensure(1)) return;
    const { Name, Icon } = entry.cfg_D;
    const celebrate = () => Views.SknGet.Show((popup) => popup.setDToken({ Name, aniId: Icon }));
    MarryN.I.CSWedTGearUp(entry.Id, 0, { done: entry.sev_D?.Gear ? undefined : celebrate });
  }

  private checkToggle(index: number): void {
    this.togCon.children[index].need('', Toggle).isChecked = true;
  }

  private select(index: number): void {
    this.setAuto(false);
    MarryM.I.Token_Id = this.token_List[index].Id;
    this.showList();
  }

  private setAuto(isOn: boolean): void {
    this.autoUpFlag = isOn;
    this.cancel(this.nextFeed);
    if (this.feed.l_btAU) this.feed.l_btAU.string = isOn ? '停止' : '自动升级';
    if (isOn) this.levelUp();
  }

  private levelUp(): void {
    const { cost } = this.feed;
    const stop = () => this.isValid && this.setAuto(false);
    const done = () => {
      if (this.autoUpFlag) this.nextFeed = this.after(AUTO_PAUSE_MS, () => this.levelUp());
    };
    if (tokenStep(MarryM.I.Token_Id).cost && cost.ensure(1))
      MarryN.I.CSWedTLevelUp(MarryM.I.Token_Id, Number(cost.autoBuy), { done, refused: stop });
    else stop();
  }

  private showList(): void {
    const model = MarryM.I;
    this.token_List = model.getTokenList();
    if (!this.entry) model.Token_Id = this.token_List[0]?.Id ?? 0;
    const chosen = this.token_List.findIndex(({ Id }) => Id === model.Token_Id);
    showEach(this.n_Tokens, this.token_List, (cell, entry, at) =>
      cell.need('', MTknIt).setData(entry, at, chosen, this.node_Idx),
    );
    this.Scr_Tokens.horizontal = this.token_List.length > MOST_WITHOUT_SCROLLING;
    if (this.entry) this.showInfo(this.entry);
  }

  private showInfo(entry: TokenEntry): void {
    const { Id, cfg_D, sev_D } = entry;
    const model = MarryM.I;
    const isLevels = this.node_Idx === TokenView.level;
    const isActive = Boolean(sev_D?.Gear);
    const rows = isLevels ? model.getTokenLevelByID(Id) : model.getTokenGearByID(Id);
    const step = (isLevels ? sev_D?.Level : sev_D?.Gear) ?? 0;
    const isTop = step >= rows.length;
    const { curAttr, nexAttr } = model.getTokenAttrInfo(step, rows[Math.max(step - 1, 0)]?.AttrId, rows[step]?.AttrId);
    this.T_Node1.active = isLevels;
    this.T_Node2.active = !isLevels;
    this.feed.node.active = isLevels && isActive;
    this.n_ActorUp.active = isLevels ? !isActive : isActive && !isTop;
    this.n_noAct.active = !isLevels && !isActive;
    this.n_YMJ.active = !isLevels && isTop;
    this.addFv.active = !isActive;
    this.l_Lable.string = isActive ? '升阶' : '激活';
    this.gearCost.setData(cfg_D.UnlockItem, 1);
    this.bt_ACorUp.need('red').active = this.gearCost.isEnough;
    this.bt_ZAtrr.active = curAttr.fightValue > 0;
    this.n_Atrr.show(curAttr, Attribute.add1(curAttr, nexAttr));
    if (isLevels) this.showLevels(entry, curAttr);
    else this.showGrades(entry, curAttr);
  }

  private showLevels({ Id, cfg_D, sev_D }: TokenEntry, attrs: Attribute): void {
    setSprite(this.S_TName, `i/m/marry/${cfg_D.Icon}`);
    showTreasure(this.T1_Ani, cfg_D.Icon);
    this.T1_Lv.string = String(sev_D?.Level ?? 0);
    this.n_FV.show(attrs.fightValue);
    if (this.feed.node.active) this.feed.show(tokenStep(Id));
  }

  private showGrades({ Id, cfg_D, sev_D }: TokenEntry, attrs: Attribute): void {
    const model = MarryM.I;
    const { d } = RoleM.I;
    const { Gear = 0, BuffLevel = 0, Skills = [] } = sev_D ?? {};
    const rows = model.getTokenGearByID(Id);
    const sides = [
      [fullName(d.WorldName, d.Nick), Gear],
      [fullName(d.MarryPartnerWorldName, d.MarryPartnerName), model.getParToken(Id).n_level],
    ] as const;
    sides.forEach(([name, gear], at) => {
      this.T2_UName[at].string = name;
      this.T2_Gname[at].string = cfg_D.Name;
      this.T2_Gear[at].string = String(gear);
      showTreasure(this.T2_Ani[at], cfg_D.Icon);
    });
    this.T2_Name.string = rows[0]?.BuffName ?? '';
    this.T2_Lv.string = `Lv.${BuffLevel}`;
    this.T2_Buff.need('red').active = canRaiseBuff(Id);
    showEach(this.T2_Skill, Skills, (cell, skill) => cell.need('', MTSkIt).setData(skill, Id));
    const { Fv, SkAttr } = model.getTGearFV();
    const buffRow = rows[BuffLevel - 1];
    const buff = buffRow && { Desc: String(buffRow.BuffEffect / 100), Title: buffRow.BuffName };
    this.n_FV.show(Fv, () => RAddPy.Show(WedSheet.token, [attrs, SkAttr], buff));
    E.I.onE(EId.On_WeddingTokenBuff);
    E.I.onE(EId.On_WedTokenSkills);
  }
}
