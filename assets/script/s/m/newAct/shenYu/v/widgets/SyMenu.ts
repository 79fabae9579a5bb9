import { act, instantiate, type Node, Sprite } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import { DragonM } from '#s/m/dragon/DragonM';
import { FunOpnM } from '#s/m/funOpn/FunOpnM';
import { FunPos } from '#s/m/funOpn/FunPos';
import { FuncType } from '#s/m/grade/FuncType';
import { RDM } from '#s/m/redDot/RDM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { openBig } from '#s/uts/openBig';
import { DomainBadge } from '../../ids';
import { showSYSearch } from '../../openers';
import { ShenYM } from '../../ShenYM';
import { ShenYN } from '../../ShenYN';
import { TaskGuide } from '../../SYConfig';
import { SYStage } from '../../stages';
import { SYTaskM } from '../../syGuide/SYTaskM';

interface Entry {
  icon: string;
  guide?: TaskGuide;
  badge?: number;
  open(): void;
  /** It is missing in that stage. */
  not?: SYStage;
}

const seasonTab = () => (ShenYM.I.getSYStage() === SYStage.WY ? 0 : 1);

/** From the top. The first stays when the column is folded. */
const MENU: readonly Entry[] = [
  {
    icon: 'img_btn_saiji',
    guide: TaskGuide.SaiJi,
    badge: DomainBadge.Menu_SaiJi,
    open: () => Views.SYCptP.Show(seasonTab()),
  },
  {
    icon: 'img_btn_paihang',
    guide: TaskGuide.PaiHang,
    badge: DomainBadge.Menu_PaiHang,
    open: () => Views.SYRankP.Show(),
  },
  {
    icon: 'img_btn_shenwei',
    guide: TaskGuide.ShengWei,
    badge: DomainBadge.Menu_ShenWei,
    open: () => openBig(UI_PH.SYSW),
  },
  { icon: 'img_btn_shenlong', badge: RId.SLMain, open: () => DragonM.I.enter() },
  {
    icon: 'img_btn_shengwu',
    badge: RId.ShengW_Btn_Red,
    open: () => OpenLmtM.CalcLimit(FuncType.ShengH) && Views.ShengW.Show(),
  },
  {
    icon: 'img_btn_shangdian',
    guide: TaskGuide.Shop,
    badge: RId.ShenYu_Shop_Icon,
    not: SYStage.SY_OVER,
    open: () => Views.SyShop.Show(),
  },
  {
    icon: 'img_huodong',
    guide: TaskGuide.HuoDong,
    badge: DomainBadge.Menu_HuoDong,
    open: () => Views.SYGXZD.Show(seasonTab()),
  },
  {
    icon: 'img_btn_diantang',
    guide: TaskGuide.DianTang,
    badge: RId.ShenYDT_Btn_Red,
    open: () => Views.SYDTMain.Show(),
  },
  {
    icon: 'img_btn_shenyuzn',
    guide: TaskGuide.ZhiNan,
    badge: DomainBadge.Menu_ZhiNan,
    open: () => Views.SYGuidP.Show(),
  },
  { icon: 'img_btn_shenyuts', badge: RId.ShenYu_Menu_SYTS, open: () => showSYSearch(), not: SYStage.WY },
];
const STEP = 80;
const FIRST = -STEP;
const MOVE_SECONDS = 0.2;
const DRAGON = 'img_btn_shenlong';

/** The column of buttons beside the map, which folds into its first. */
export class SyMenu extends CmpBse {
  bg!: Node;
  content!: Node;
  template!: Node;
  jt_node!: Node;
  red!: Node;

  private is_show = true;

  override start(): void {
    this.askForRewards();
    UIMgr.I.clk(this.bg, this.on_show_or_hide, this);
    this.addE(EId.On_SYMap_ChangeSYStage, this.updateMenus);
    this.addE(EId.On_SY_CheckTaskGuide, this.onCheckTaskGuide);
    this.addE(EId.On_SYMap_Enter, () => {
      this.askForRewards();
      this.updateMenus();
    });
    this.addE(EId.On_RedDot_State_Change, this.drawRed);
    this.drawRed();
    this.updateMenus();
  }

  /** With each entry, for the season may have ended since the last. */
  private askForRewards(): void {
    const { ranks } = ShenYM.I;
    if (ShenYM.I.isEndSJ()) {
      for (let type = 1; type <= ranks.rankCount; type++) {
        ShenYN.I.c_C2JSZRanking(type, 0, ranks.newgetRankingCount(type));
      }
    }
    ShenYN.I.c_C2SShenYuHelpReward();
  }

  private getNeedShowMenus(stage: SYStage): Entry[] {
    return MENU.filter(({ not }) => not !== stage);
  }

  updateMenus(stage = ShenYM.I.getNewSyStage() as SYStage): void {
    this.content.clearChildren();
    for (const [at, entry] of this.getNeedShowMenus(stage).entries()) {
      const button = instantiate(this.template);
      button.name = entry.icon;
      setSprite(button.need('', Sprite), `i/m/newAct/shenYu/${entry.icon}`);
      button.active = this.is_show || at === 0;
      button.setPosition(0, this.is_show ? FIRST * (at + 1) : FIRST);
      this.content.addChild(button);
      UIMgr.I.clk(button, entry.open, this);
      if (entry.guide) SYTaskM.I.guideBindBtn(entry.guide, button);
      if (entry.badge) RedDot.Add(entry.badge, button, { x: 28, y: 28 });
      if (entry.icon === DRAGON) button.getOrAddComponent(FunPos).PosId = FunOpnM.SL_SY_POS;
    }
    this.bg.height = 50 + STEP * (this.is_show ? this.content.childrenCount : 1);
    this.drawFold();
  }

  private drawFold(): void {
    this.jt_node.angle = this.is_show ? 90 : -90;
    this.red.active = !this.is_show;
  }

  /** The tree can't tell: two of these badges hang under the lobby's 更多. */
  private drawRed(): void {
    RedDot.add1(
      this.red,
      null,
      MENU.some(({ badge = 0 }) => RDM.I.isRed(badge)),
    );
  }

  /** The main task may lead to a button that is folded away. */
  private onCheckTaskGuide(): void {
    const hidden = this.is_show ? [] : MENU.slice(1).flatMap(({ guide }) => guide ?? []);
    if (SYTaskM.I.checkNeedShowGuide(hidden)) this.on_show_or_hide();
  }

  /** The buttons slide out of the first one, or back into it. The column grows or shrinks as each arrives. */
  on_show_or_hide(): void {
    this.is_show = !this.is_show;
    this.drawFold();
    const buttons = this.content.children.slice(1);
    this.bg.height = 50 + STEP * (this.is_show ? 1 : buttons.length + 1);
    const delay = MOVE_SECONDS / Math.max(1, buttons.length);
    const order = this.is_show ? buttons : buttons.toReversed();
    for (const [turn, button] of order.entries()) {
      const y = this.is_show ? FIRST * (buttons.indexOf(button) + 2) : FIRST;
      button.stopAllActions();
      if (this.is_show) button.active = true;
      button.runAction(
        act.sequence(
          act.wait(delay * turn),
          act.moveTo(MOVE_SECONDS - delay * turn, 0, y, this.is_show ? 'quadOut' : 'quadIn'),
          act.call(() => {
            button.active = this.is_show;
            this.bg.height += this.is_show ? STEP : -STEP;
          }),
        ),
      );
    }
  }
}
