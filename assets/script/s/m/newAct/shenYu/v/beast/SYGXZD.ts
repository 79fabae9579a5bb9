import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { showEntries } from '#s/com/item/itemLists';
import { RedDot } from '#s/m/redDot/RedDot';
import { openBig } from '#s/uts/openBig';
import { showSY, showSYAchR, showSYRkRd } from '../../openers';
import { ShenYM } from '../../ShenYM';
import { ShenYN } from '../../ShenYN';
import { GridType, SYConfig, TaskGuide, TaskId } from '../../SYConfig';
import { SYGXZDM, sayWhyShut } from '../../SYGXZDM';
import { SYRGIndex } from '../../SYRGIndex';
import { SyMapM } from '../../SyMapM';
import { SYDetailStage, SYFB_TYPE } from '../../stages';
import { SYTaskM } from '../../syGuide/SYTaskM';
import { SYSHSS } from './SYSHSS';

const BEAST = 2;
const DOMAIN = 'i/m/newAct/shenYu/';

const DUNGEONS = {
  [SYFB_TYPE.GQ]: {
    picture: 'img_wanwuguixu',
    name: '关隘之战',
    prize: SYConfig.key50,
    rules: 20145,
    at: GridType.CheckPoint,
  },
  [SYFB_TYPE.TG]: {
    picture: 'img_ydtg',
    name: '云顶天宫',
    prize: SYConfig.key51,
    rules: 20146,
    at: GridType.GentingTemple,
  },
};

/** The season's great fights: both dungeons, and the beast of the own camp. */
export class SYGXZD extends WinBig {
  declare static readonly I: SYGXZD | null;

  /** Outside the domain it leads there. */
  static Show(tab = 0): void {
    if (!ShenYM.I.isShow) showSY();
    else if (!SYGXZD.I) openBig({ prefabName: UI_PH.SYGXZD, selectedIndex: tab }, tab);
  }

  GXZD_P!: Node;
  SYSH_P!: Node;
  SpriteBg!: Sprite;
  fbName!: Label;
  words!: Label;
  LabelTime!: Label;
  LayoutR!: Node;
  BtnAchive!: Node;
  BtnRank!: Node;
  BtnGo!: Node;

  private _SYTYPE = SYFB_TYPE.GQ;
  private shownTab = 0;

  override init([tab]: [tab?: number]): void {
    const tasks = SYTaskM.I;
    tasks.guideBindBtn(TaskGuide.HuoDong_time, this.LabelTime.node);
    tasks.guideBindBtn(TaskGuide.HuoDong_cj, this.BtnAchive);
    tasks.guideBindBtn(TaskGuide.HuoDong_ph, this.BtnRank);
    tasks.guideBindBtn(TaskGuide.HuoDong_qw, this.BtnGo);
    tasks.guideBindBtn(TaskGuide.Close, this.winframe.btn_back);
    const due = [EId.On_SYHD_AchInfo, EId.On_SYHD_RankInfo, EId.On_SY_FBStageChange, EId.On_SYMap_ShenS_State];
    this.addEach(due, this.updateRed);
    this.addEach([EId.On_SYMap_Exit, EId.On_SY_LoadingBegin], this.colse);
    this.addE(EId.On_FIGHT_RECEIVE_PROTO, this.onFightStart);
    this.changeTab(tab);
    this.updateRed();
  }

  override checkBtnClick(tab: number): boolean {
    const isTooEarly = tab === BEAST && ShenYM.I.isWYStage();
    if (isTooEarly) MsgToast.ShowWithColor('第二阶段未开启');
    return !isTooEarly;
  }

  override changeTab(tab = 0): void {
    super.changeTab(tab);
    this.shownTab = tab;
    this.GXZD_P.active = tab !== BEAST;
    this.SYSH_P.active = tab === BEAST;
    if (tab !== BEAST) {
      this.SYSH_P.clearChildren();
      this.refreshUI(tab + 1);
    } else if (!this.SYSH_P.childrenCount) {
      UIMgr.I.createUi({
        prefabName: UI_PH.SYSHSS,
        parent: this.SYSH_P,
        callFunc: (node) => {
          // The tab was left and chosen again while the page was on its way.
          if (this.SYSH_P.childrenCount > 1) {
            node.destroy();
            return;
          }
          node.name = 'SYSHSS';
          node.need('', SYSHSS).init([SyMapM.I.beast.getCampBossGridInfo()]);
        },
      });
    }
  }

  private refreshUI(kind: SYFB_TYPE): void {
    this._SYTYPE = kind;
    const { times } = ShenYM.I;
    const { picture, name, prize } = DUNGEONS[kind];
    const span =
      kind === SYFB_TYPE.GQ
        ? [times.getWyFbStartTime(), times.getWyFbEndTime()]
        : [times.getNyFbStartTime(), times.getNyFbEndTime()];
    setSprite(this.SpriteBg, DOMAIN + picture);
    this.fbName.string = name;
    this.words.string = times.gSYDetialStr(kind === SYFB_TYPE.GQ ? SYDetailStage.GXZJ : SYDetailStage.YDTG);
    this.LabelTime.string = span.map((moment) => times.gTimeChangeformat(moment)).join('-');
    showEntries(this.LayoutR, SYRGIndex.I.itemsOf(Config.I.Cfg_GodAttribute_Data[prize]?.IntValue ?? 0), {});
    this.updateRed();
  }

  private updateRed(): void {
    const dungeons = SYGXZDM.I;
    const [outer, inner, beast] = this.winframe.btns;
    RedDot.add1(outer, null, dungeons.isDue(SYFB_TYPE.GQ));
    RedDot.add1(inner, null, dungeons.isDue(SYFB_TYPE.TG));
    RedDot.add1(beast, null, !ShenYM.I.isWYStage() && SyMapM.I.beast.getSSBossRedStatus());
    RedDot.add1(this.BtnAchive, null, dungeons.isCanAchReceive(this._SYTYPE));
    RedDot.add1(this.BtnRank, null, dungeons.isRankReceive(this._SYTYPE));
    RedDot.add1(this.BtnGo, null, dungeons.isShowGoBtnRed(this._SYTYPE));
    SetGrey(this.BtnGo, !dungeons.isShowGoBtn(this._SYTYPE));
  }

  showRules(): void {
    Views.Resume.ShowId(DUNGEONS[this._SYTYPE].rules);
  }

  showAchievements(): void {
    showSYAchR(this._SYTYPE);
  }

  showRanks(): void {
    showSYRkRd(this._SYTYPE);
  }

  /** To the dungeon's entrance on the map. */
  onClick4(): void {
    if (RoleM.I.isFighting) MsgToast.Show('战斗中，请稍候');
    else if (!SYGXZDM.I.isShowGoBtn(this._SYTYPE)) sayWhyShut(this._SYTYPE);
    else {
      const block = SyMapM.I.getBuildIndex(DUNGEONS[this._SYTYPE].at);
      this.colse();
      if (block !== undefined) E.I.onE(EId.On_SYMap_MoveToGridPos, block);
    }
  }

  private onFightStart(): void {
    const tab = this.shownTab;
    const again = () => SYGXZD.Show(tab);
    SyMapM.I.fightEndCallback(again, again);
    this.colse();
  }

  override onDestroy(): void {
    const tasks = SYTaskM.I;
    if (tasks.getTaskId() === TaskId.Task14) ShenYN.I.c_C2JSZOpenView(tasks.getTaskParam1());
    tasks.closeViewCheckMainTaskGuide([TaskId.Task14]);
  }
}
