import { type Label, type Node, type RichText, ScrollView, type Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { dateFormat } from '#m/uts/calendar';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { ActComM } from '#s/com/actCom/ActComM';
import { ShowItems } from '#s/com/item/itemLists';
import type { TimeDw } from '#s/com/TimeDw';
import { PassPage } from '#s/com/v/PassPage';
import { Resume } from '#s/com/v/Resume';
import { WinBB } from '#s/com/v/WinBB';
import { ActM } from '#s/m/activy/ActM';
import { BagAni } from '#s/m/bag/BagAni';
import { ActTmTip } from '#s/m/newCht/v/ActTmTip';
import { RedDot } from '#s/m/redDot/RedDot';
import { UIACTTYPE } from '../kinds';
import { editionOf } from './editions';
import { FSAct } from './FSAct';
import { FSActv } from './FSActv';
import { FSLvUp } from './FSLvUp';
import { FSPsAl } from './FSPsAl';
import { FsPassM, type PassLevelState } from './FsPassM';
import { FsPassN } from './FsPassN';
import { FsPsll } from './FsPsll';
import { PSBuyL } from './PSBuyL';
import { PSPRwd } from './PSPRwd';

/** The activity with the tasks, where the window has no tab for them. */
const TASKS_ELSEWHERE = 1102;
const UNKNOWN = -1;
const PITCH = 117;
const STEP = 5;
const FIRST_TURN = 150;
const TURN = 600;
const IN_VIEW = 446;
const LAST_EDGE = 73.5;
const SETTLE_MS = 500;
const SCROLL_SECONDS = 0.5;
const BADGE_AT = { x: 40, y: 40 };

/** The milestone whose prizes are shown when the list stands at `x`, which falls as the list is scrolled on. */
export function milestoneAt(x: number, loopLevel: number): number {
  if (Math.abs(x) + IN_VIEW >= PITCH * loopLevel - LAST_EDGE) return loopLevel;
  return STEP * (Math.max(0, Math.ceil((x + FIRST_TURN) / -TURN)) + 1);
}

/** The page of the pass, in both editions. */
export class FSPass extends PassPage {
  scenery!: Sprite;
  emblem!: Sprite;
  freePlate!: Sprite;
  paidPlate!: Sprite;
  bHelp!: Node;
  nAllPrize!: Node;
  tSeason!: Label;
  tTime!: Label;
  countdown!: TimeDw;
  nAward!: Node;
  tStageLv!: Label;
  nStage1!: Node;
  nStage2!: Node;
  nLock!: Node;
  nGold!: Node;
  tAllBuy!: RichText;
  bBuyLv!: Node;
  bActive!: Node;
  activeText!: Label;
  bGet!: Node;

  actId = 0;
  actType = 0;
  /** Another edition is open, so that this page closes its window at once. */
  isTurnedAway = false;

  private host!: WinBB;
  private lvList: PassLevelState[] = [];
  private loopLv = 0;
  /** As of the last refresh. */
  private lastLevel = 0;
  private lastUnlockState = UNKNOWN;
  private lastShowStage = 0;
  private shownPrize = 0;
  private inited = false;

  /** Runs before the page enters the scene. */
  init(actId: number, host: WinBB): void {
    this.actId = actId;
    this.host = host;
    this.actType = ActM.I().gActTypeById(actId);
    this.isTurnedAway = !FsPassM.I.open(this.host);
  }

  override start(): void {
    if (this.isTurnedAway) {
      this.host.closeSelf();
      return;
    }
    this.dress();
    this.bHelp.active = ActM.I().getHelpIdByActId(this.actId) > 0;
    this.updateUI();
    this.addE(EId.On_FsPassData, this.updateUI);
    this.addE(EId.On_Task_Change, this.redAllPrize);
  }

  override onDestroy(): void {
    FsPassM.I.close(this.host);
  }

  renderLevel(item: Node, index: number): void {
    item.need('', FsPsll).setData(this.lvList[index], this.loopLv);
  }

  // The buttons

  showRules(): void {
    Resume.ShowId(ActM.I().getHelpIdByActId(this.actId));
  }

  showAllPrizes(): void {
    FSPsAl.Show();
  }

  preview(): void {
    PSPRwd.Show(this.actId);
  }

  goToTasks(): void {
    WinBB.ShowAct(FsPassM.I.TaskActId || TASKS_ELSEWHERE);
  }

  buyLevels(): void {
    PSBuyL.Show(this.actId);
  }

  activate(): void {
    FSActv.Show(this.actId);
  }

  claimAll(): void {
    FsPassN.I.cGetPrize(this.actId);
  }

  /** What an edition has of its own. */
  private dress(): void {
    const look = editionOf(this.actType);
    setSprite(this.scenery, look.scenery);
    setSprite(this.emblem, look.emblem);
    setSprite(this.freePlate, look.free);
    setSprite(this.paidPlate, look.paid);
    this.activeText.string = look.activate;
    if (this.actType === UIACTTYPE.FSL) return;
    this.tSeason.string = '荣\n耀\n宝\n藏';
    this.countdown.timeLb = this.tTime;
    this.countdown.prefix = '剩余：';
    this.countdown.timeFm = 'd天H时i分';
    ActComM.I.setEndTime(this.countdown, this.actId);
    if (this.tTime.node.parent) ActTmTip.addTips(this.tTime.node.parent, this.actId);
  }

  private updateUI(): void {
    const pass = FsPassM.I.passCheckData;
    if (!pass) return;
    const { Level, Exp, Unlock } = pass;
    const isUnlocked = Unlock === 1;
    if (isUnlocked && this.lastUnlockState === 0) FSAct.Show();
    if (this.lastLevel > 0 && Level > this.lastLevel) FSLvUp.Show();
    this.lastUnlockState = Unlock;
    this.lastLevel = Level;
    if (this.actType === UIACTTYPE.FSL) this.showSeason(pass.Session, pass.SessionStartTime);
    this.showGrandPrize();
    this.tAllBuy.string = `已累计购买<color=#02AE00>${pass.BuyCount}</c>次`;
    this.redAllPrize();

    this.showExp(Level, Exp, FsPassM.I.gLvInfo(Level + 1)?.Exp);

    this.lvList = FsPassM.I.gLvList();
    this.loopLv = FsPassM.I.getLoopLv(this.actId);
    this.levels.numItems = this.lvList.length;
    this.lastShowStage = 0;
    this.showBigPrize();

    this.nLock.active = this.bActive.active = !isUnlocked;
    this.bGet.active = isUnlocked;
    SetGrey(this.nGold, !isUnlocked);
    this.bBuyLv.active = Level < FsPassM.I.BuyMax;
    if (!this.inited) this.after(SETTLE_MS, () => this.levels.scrollTo(Math.max(0, Level - 2), SCROLL_SECONDS));
    this.inited = true;
  }

  protected override showBigPrize(): void {
    const level = milestoneAt(this.levels.node.need('', ScrollView).getScrollOffset().x, this.loopLv);
    const row = FsPassM.I.gLvInfo(level);
    if (level === this.lastShowStage || !row) return;
    this.lastShowStage = level;
    this.tStageLv.string = level < this.loopLv ? `${level}级可领` : '循环奖励';
    ShowItems(this.nStage1, row.Prize1);
    ShowItems(this.nStage2, row.Prize2);
  }

  private showSeason(session: number, start: number): void {
    this.tSeason.string = `第\n${session}\n赛\n季`;
    const day = (time: number) => dateFormat(time, 'Y.m.d');
    const end = FsPassM.I.seasonEnd;
    if (end) this.tTime.string = `${day(start)} - ${day(end)}`;
  }

  private showGrandPrize(): void {
    const item = FsPassM.I.gMaxPrize(this.actId);
    if (item === this.shownPrize) return;
    this.shownPrize = item;
    this.nAward.clearChildren();
    this.nAward.addChild(BagAni.GetSkinByIdWithCbPan(item));
  }

  private redAllPrize(): void {
    RedDot.add1(this.nAllPrize, BADGE_AT, FsPassM.I.rAllTask());
  }
}
