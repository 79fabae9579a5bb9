import { act, instantiate, type Label, type Node, type ScrollView, type Sprite, type Toggle } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import type { ACTION_DIRECT } from '#m/cfg/actorKinds';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { ConvertNum } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import type { TimerHandle } from '#m/uts/TaskQueue';
import { BgItem } from '#s/com/item/BgItem';
import { BuyPrp } from '#s/com/item/BuyPrp';
import { setItemIcon } from '#s/com/item/itemIcon';
import { BoardWalker } from '#s/com/v/BoardWalker';
import { flyCopy } from '#s/com/v/flyCopy';
import { Resume } from '#s/com/v/Resume';
import { SkipDraws } from '#s/com/v/SkipDraws';
import { WheelClicks } from '#s/com/v/WheelClicks';
import { BagM } from '#s/m/bag/BagM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import type { S2CSeekingDragonRoll, SeekDragonCell, SeekDragonEvent } from '#types/proto';
import { BOARD_RULES, SeekDraType } from '../ids';
import { XldxM } from '../XldxM';
import { XldxN } from '../XldxN';
import { showEventModel } from './eventModel';
import type { XldxBtnAct } from './XldxBtnAct';
import { XlEvt } from './XlEvt';
import { XlFix } from './XlFix';

const NEXT_ROLL_MS = 1000;
const TURNING = 0.9;
const DEGREES = 60;
const FLIGHT = { skipped: 0.4, shown: 0.6 };
const BADGE_AT = { x: 24, y: 31 };
const IN_FRONT = 100;
const FOLDER = 'i/m/daily/xldx/';

/** The dragon board: the compass is turned, and the role walks over the cells of a floor and on to the next. */
export class XldxUi extends CmpBse {
  declare static readonly I: XldxUi | null;

  board!: Node;
  tile!: Node;
  figures!: Node;
  scView!: ScrollView;
  luoPan!: Node;
  ZhiZhen!: Node;
  /** Where a roll begins to glow, over the board and then beside the compass. */
  boardFx!: Node;
  autoFx!: Node;
  autoRoleNode!: Toggle;
  skip!: SkipDraws;
  BagA!: Node;
  PriceA!: Node;
  BtnFjdx!: Node;
  /** Stands where `EventShow` does, while no event is under way. */
  hint!: Node;
  EventShow!: XldxBtnAct;
  topUi!: Node;
  curLev!: Label;
  leftTi!: Label;
  leftIt!: Label;
  rollIcon!: Sprite;

  /** From the request of a roll until its last step, also over the end of a floor. */
  isPlaying = false;

  private mapDataList: SeekDragonCell[] = [];
  /** The cell on which the role is shown. */
  private position = 1;
  private rollPoint = 0;
  /** The event that the roll has opened, until the role is there. */
  private event: SeekDragonEvent | null = null;
  private walker!: BoardWalker;
  /** The next automatic roll. */
  private nextRoll: TimerHandle | null = null;

  override onLoad(): void {
    this.walker = new BoardWalker(this.figures);
    this.skip.isBusy = () => this.isPlaying;
    this.addE(EId.On_S2CSeekingRoll, this.onRoll);
    this.addE(EId.On_SeekingDragonData, () => this.isPlaying || this.initFun());
    this.addEach([EId.On_RoleAttr_Change, EId.On_Bag_Item_Change], this.showCounts);
    this.addE(EId.On_S2CSeekingDragonGetAllTimeEvent, this.showEvents);
    RedDot.Add(RId.Xldx_Btn2, this.PriceA, BADGE_AT);
    RedDot.Add(RId.Xldx_Btn3, this.BagA, BADGE_AT);
    RedDot.Add(RId.Xldx_fjdx, this.BtnFjdx, BADGE_AT);
    RedDot.Add(RId.Xldx_xshjp, this.EventShow.node, { x: -28, y: 24 });
  }

  override start(): void {
    this.initFun();
    // The window has its length with the next frame.
    this.after(0, this.follow);
  }

  /** A window shows its tab. */
  upUi(): void {
    XldxN.I.C2SSeekingDragonGetAllTimeEvent();
    this.showCounts();
  }

  // The buttons

  roll(): void {
    if (this.isPlaying) MsgToast.Show('游戏正在进行...');
    else if (this.canRoll()) this.isPlaying = XldxN.I.C2SSeekingDragonRoll(() => this.stop());
  }

  flipAuto(): void {
    this.cancel(this.nextRoll);
    if (this.autoRoleNode.isChecked && !this.isPlaying) this.roll();
  }

  getIt(): void {
    BuyPrp.I.buyPrp(XldxM.I.needItems.id);
  }

  openBag(): void {
    Views.FdTRcd.Show();
  }

  openFloorRewards(): void {
    UIMgr.I.showWindowFrameBig({ prefabName: 'p/m/newAct/fndBao/xldx/xldxPr/XldxPr' });
  }

  chooseCell(): void {
    if (this.isPlaying || this.autoRoleNode.isChecked) MsgToast.Show('本轮尚未结束，不可分金定穴！');
    else XlFix.Show((cells) => this.rollTo(cells));
  }

  showRules(): void {
    Resume.ShowId(BOARD_RULES);
  }

  openLog(): void {
    const size = { width: 650, height: 900 };
    UIMgr.I.showWinFSmall1({ prefabName: 'p/m/newAct/fndBao/xldx/XlRcd', title: '事件记录', size });
  }

  openEvents(): void {
    XldxM.I.RedBol = false;
    E.I.onE(EId.On_XldxEventClick);
    UIMgr.I.showWindowFrameBig({ prefabName: 'p/m/newAct/fndBao/xldx/XlAdve' });
  }

  // A roll

  private rollTo(cells: number): void {
    if (!this.isPlaying) this.isPlaying = XldxN.I.rollFixed(cells, () => this.stop());
  }

  private canRoll(): boolean {
    const hasItem = XldxM.I.chargeNeed();
    if (hasItem && XldxM.I.getLeftT() > 0) return true;
    this.autoRoleNode.isChecked = false;
    if (hasItem) MsgToast.Show('今日剩余次数不足');
    else this.getIt();
    return false;
  }

  private stop(): void {
    this.isPlaying = false;
    if (this.isValid) this.autoRoleNode.isChecked = false;
  }

  private onRoll({ Num, Event }: S2CSeekingDragonRoll): void {
    this.isPlaying = true;
    this.rollPoint = Num;
    this.event = Event?.EventId ? Event : null;
    if (SkipDraws.on) {
      this.walk();
      return;
    }
    const glow = (path: string, on: Node, done: () => void) =>
      AiaCfg.I.showEffect(path, on, 'once', null, () => this.isValid && done());
    glow('e/xldx/ui_8062', this.boardFx, () => glow('e/xldx/ui_8061', this.autoFx, () => this.turnTo(Num)));
  }

  private turnTo(cells: number): void {
    WheelClicks.on(this.ZhiZhen, 360 / DEGREES);
    this.ZhiZhen.angle = 0;
    const turn = act.rotateBy(TURNING, -720 - DEGREES * cells, 'cubicOut');
    this.ZhiZhen.runAction(
      act.sequence(
        turn,
        act.call(() => this.walk()),
      ),
    );
  }

  /** One cell on. The steps that a floor's end leaves over lead on from the first cell of the next floor. */
  private walk(): void {
    if (this.rollPoint <= 0) {
      this.arrive();
      return;
    }
    const next = XldxM.I.getPosById(this.position + 1);
    const cell = this.mapDataList[this.position];
    if (!next || !cell) {
      this.rollPoint = 0;
      this.arrive();
      return;
    }
    const direct = this.facing;
    this.rollPoint--;
    this.position++;
    const arrived = () => this.reach(cell);
    if (SkipDraws.on) arrived();
    else this.walker.step({ x: next.X, y: next.Y }, direct, arrived);
    this.follow();
  }

  private reach(cell: SeekDragonCell): void {
    this.collect(cell);
    if (cell.Type === SeekDraType.Type2) {
      this.position = 1;
      this.drawFloor();
      this.stand();
    }
    this.walk();
  }

  private arrive(): void {
    const { event } = this;
    // A roll that ends with its floor has led to the first cell of the next one.
    const restMs = this.position > 1 ? NEXT_ROLL_MS : 0;
    this.event = null;
    this.isPlaying = false;
    this.initFun();
    XldxN.I.CSSeekDCRed();
    if (event) this.meet(event);
    if (this.autoRoleNode.isChecked) this.nextRoll = this.after(restMs, this.flipAuto);
  }

  private meet(event: SeekDragonEvent): void {
    XldxN.I.C2SSeekingDragonGetAllTimeEvent();
    if (SkipDraws.on) return;
    this.autoRoleNode.isChecked = false;
    const callFunc = (word: Node) => {
      const leave = () => {
        word.destroy();
        XlEvt.Show(event);
      };
      word.scale = 0.2;
      word.runAction(act.sequence(act.scaleTo(0.3, 1, 'backOut'), act.wait(0.7), act.call(leave)));
    };
    UIMgr.I.createUi({ prefabName: 'e/prefab/qiyu/qiyu', parent: this.topUi, callFunc });
  }

  /** The cell's stone lights up, and its prize flies into the bag. */
  private collect({ Pos }: SeekDragonCell): void {
    const node = this.board.getChildByName(`cell${Pos}`);
    if (!node) return;
    const prize = node.need('item');
    if (prize.active) flyCopy(prize, this.topUi, this.BagA, SkipDraws.on ? FLIGHT.skipped : FLIGHT.shown);
    prize.active = false;
    this.light(node, this.mapDataList[Pos - 1], true);
  }

  // Drawing

  private initFun(): void {
    this.position = RoleM.I.d.SeekingDragonPos || 1;
    this.drawFloor();
    this.stand();
  }

  private stand(): void {
    const at = XldxM.I.getPosById(this.position);
    if (at) this.walker.stand({ x: at.X, y: at.Y }, this.facing);
    this.follow();
  }

  private drawFloor(): void {
    this.mapDataList = XldxM.I.getData();
    for (const cell of this.mapDataList) this.drawCell(cell);
    this.curLev.string = `第${RoleM.I.d.SeekingDragonFloor || 1}层`;
    this.showCounts();
  }

  private drawCell(cell: SeekDragonCell): void {
    const place = XldxM.I.getPosById(cell.Pos);
    if (!place) return;
    const node = this.board.getChildByName(`cell${cell.Pos}`) ?? instantiate(this.tile);
    if (!node.parent) {
      node.active = true;
      // What stands lower lies in front.
      this.board.addChild(node, IN_FRONT - cell.Pos, `cell${cell.Pos}`);
      node.setPosition(place.X, place.Y);
    }
    const isPassed = cell.Pos <= this.position;
    this.light(node, cell, isPassed);
    const item = node.need('item');
    const model = node.need('model');
    const [prize] = cell.Prize;
    item.active = !isPassed && !cell.EventId && Boolean(prize);
    if (item.active) BgItem.of(item)?.fill({ IId: prize.ItemId, N: prize.ItemNum || 1 }, { needName: false });
    showEventModel(model, cell.Pos === this.position ? 0 : cell.EventId);
  }

  private light(node: Node, { Type }: SeekDragonCell, isPassed: boolean): void {
    const look = Type === SeekDraType.Type2 ? 'tile-end' : isPassed ? 'tile-lit' : 'tile';
    setSprite(node.need('stone').$Sprite as Sprite, FOLDER + look);
  }

  private get facing(): ACTION_DIRECT {
    return (XldxM.I.getPosById(this.position)?.FX ?? 0) as ACTION_DIRECT;
  }

  /** Keeps the role in the middle of the window. */
  private follow(): void {
    const at = XldxM.I.getPosById(this.position);
    if (at) this.scView.scrollToOffset({ x: 0, y: (this.board.height - this.scView.node.height) / 2 - at.Y }, 0.4);
  }

  private showCounts(): void {
    const { needItems } = XldxM.I;
    this.leftTi.string = `今日剩余${Math.max(0, XldxM.I.getLeftT())}次`;
    if (needItems.id) setItemIcon(this.rollIcon, needItems.id, true);
    this.leftIt.string = ConvertNum(needItems.id ? BagM.I.getNumByIId(needItems.id) : 0);
  }

  /** The one that ends first; one whose reward waits only if there is no other. */
  private showEvents(events: readonly SeekDragonEvent[]): void {
    const running = events.filter(({ ReturnRec }) => !ReturnRec);
    const soonest = (a: SeekDragonEvent, b: SeekDragonEvent) => XldxM.I.getMinTime(a) - XldxM.I.getMinTime(b);
    const least = running.toSorted(soonest)[0];
    const shown = running.findLast((event) => XldxM.I.getMinTime(event) === XldxM.I.getMinTime(least)) ?? events.at(0);
    this.EventShow.node.active = Boolean(shown);
    this.hint.active = !shown;
    if (shown) this.EventShow.setData(shown);
  }
}
