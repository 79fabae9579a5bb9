import type { Label, Node, Sprite, Toggle, Vec2 } from '#engine';
import { ACTION_DIRECT } from '#m/cfg/actorKinds';
import { Config, type Row } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { String2Items } from '#m/uts/itemTexts';
import { ConvertNum } from '#m/uts/numbers';
import { SetGrey, setSprite } from '#m/uts/sprites';
import type { TimerHandle } from '#m/uts/TaskQueue';
import { BgItem } from '#s/com/item/BgItem';
import { setItemIcon } from '#s/com/item/itemIcon';
import { BoardWalker } from '#s/com/v/BoardWalker';
import { flyCopy } from '#s/com/v/flyCopy';
import { Reward1 } from '#s/com/v/Reward1';
import { SkipDraws } from '#s/com/v/SkipDraws';
import { BagM } from '#s/m/bag/BagM';
import { ensure } from '#s/m/bag/costs';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { BatRtL } from '#s/m/result/BatRtL';
import type { S2CDoPlayDice, S2CPlayDice } from '#types/proto';
import { DIE } from '../ids';
import { SGGZM } from '../SGGZM';
import { SGGZN } from '../SGGZN';
import { DJYL } from './DJYL';
import { QMJL } from './QMJL';
import { XZSZ } from './XZSZ';

/** The figure stands so far below the middle of a cell. */
const offsetY = 36;
const TUMBLE_MS = 70;
const TUMBLES = 8;
const NEXT_THROW_MS = 600;
const SHOWN_MS = 300;
const FLY_SECONDS = 0.6;
const CLAIMS_AFTER = 3;
const { RIGHT_UP, RIGHT_DOWN, LEFT_UP, LEFT_DOWN } = ACTION_DIRECT;

/** Where a figure looks that goes from `here` to `next`, and on to `after`. */
function getRoleFX(here: Vec2, next: Vec2, after: Vec2): ACTION_DIRECT {
  if (next.x < here.x) return next.y >= here.y ? LEFT_UP : LEFT_DOWN;
  if (next.y > here.y) return RIGHT_UP;
  return next.y === here.y || after.x > next.x ? RIGHT_DOWN : LEFT_DOWN;
}

/** The dice board: the figure walks a loop of prizes, and collects the marks of a layer. */
export class CBZD extends BaseActivity {
  rwdItemBox: Node[] = [];
  /** The mark slots of the layer. */
  layerRwd: Sprite[] = [];
  layer!: Label;
  die!: Sprite;
  figureBox!: Node;
  bagNd!: Node;
  topUi!: Node;
  dieCounts: Label[] = [];
  autoTog!: Toggle;
  serverRewards!: Node;
  skip!: SkipDraws;

  /** A throw is under way, from its request until the figure has arrived. */
  playing = false;

  private board: S2CPlayDice | null = null;
  private itemCfgArr: Row<'Cfg_PlayDice_Item'>[] = [];
  private currPosIndex = -1;
  private posIndexArr: number[] = [];
  private collectAll = false;
  private walker!: BoardWalker;
  /** The next automatic throw. */
  private nextThrow: TimerHandle | null = null;

  override onLoad(): void {
    this.walker = new BoardWalker(this.figureBox);
    this.skip.isBusy = () => this.playing;
    this.addE(EId.On_PlayerDice, (board) => board.ActId === this.actId && this.setBoard(board));
    this.addE(EId.On_DoPlayDice, (thrown) => thrown.ActId === this.actId && this.play(thrown));
    this.addE(EId.On_ReceiveLayerRwd, (actId) => actId === this.actId && SGGZN.I.c_playerDice(actId));
    this.addE(EId.On_SelectDiceNum, (actId, point) => actId === this.actId && this.throw(DIE.chosen, point));
    this.addE(EId.On_Bag_Item_Change, this.uptDice);
  }

  override Show(actId: number): void {
    super.Show(actId);
    RedDot.Add(RId.ActBase + actId, this.serverRewards);
    this.uptItem();
    this.uptDice();
    if (!this.playing) SGGZN.I.c_playerDice(actId);
  }

  override onDestroy(): void {
    if (this.playing) BatRtL.I.sBattlePrice();
  }

  // The buttons

  throwPlain(): void {
    this.throw(DIE.plain, 0);
  }

  choosePoint(): void {
    if (this.playing || this.autoTog.isChecked) MsgToast.Show('游戏正在进行,请稍后...');
    else XZSZ.Show(this.actId);
  }

  flipAuto(): void {
    this.cancel(this.nextThrow);
    if (this.autoTog.isChecked && !this.playing) this.throwPlain();
  }

  openBag(): void {
    Views.Bag.Show();
  }

  previewRewards(): void {
    DJYL.Show(this.actId);
  }

  openServerRewards(): void {
    QMJL.Show(this.actId);
  }

  // A throw

  private throw(itemId: number, point: number): void {
    if (!this.board) this.autoTog.isChecked = false;
    else if (this.playing) MsgToast.Show('游戏正在进行,请稍后...');
    else if (this.collectAll) this.showBigRwd();
    else if (!ensure({ id: itemId, num: 1 })) {
      this.autoTog.isChecked = false;
    } else {
      const refused = () => {
        this.playing = this.autoTog.isChecked = false;
      };
      this.playing = SGGZN.I.c_DoDice(this.actId, itemId, point, Number(this.autoTog.isChecked), refused);
    }
  }

  private play({ Point }: S2CDoPlayDice): void {
    const cells = this.itemCfgArr.length;
    if (!cells) return;
    this.posIndexArr = Array.from({ length: Point }, (_, at) => (this.currPosIndex + at + 1) % cells);
    this.tumble(Point, SkipDraws.on ? 0 : TUMBLES);
  }

  private tumble(point: number, left: number): void {
    setSprite(this.die, `i/m/newAct/sggz/die-${left ? 1 + Math.floor(6 * Math.random()) : point}`);
    this.die.node.angle = left ? 360 * Math.random() : 0;
    if (left) this.after(TUMBLE_MS, () => this.tumble(point, left - 1));
    else this.after(SHOWN_MS, this.uptRolePos);
  }

  private uptRolePos(): void {
    const next = this.posIndexArr.shift();
    if (next === undefined) {
      this.over();
      return;
    }
    const direct = this.facing;
    this.currPosIndex = next;
    const arrived = () => {
      this.flyToBag(next);
      this.uptRolePos();
    };
    if (SkipDraws.on) arrived();
    else this.walker.step(this.placeOf(next), direct, arrived);
  }

  private over(): void {
    this.playing = false;
    this.walker.stand(this.placeOf(this.currPosIndex), this.facing);
    this.uptMark();
    if (this.autoTog.isChecked) this.nextThrow = this.after(NEXT_THROW_MS, this.flipAuto);
  }

  private flyToBag(index: number): void {
    if (this.itemCfgArr[index].IsImprint) return;
    BatRtL.I.sBattlePrice();
    if (!SkipDraws.on) flyCopy(this.cellAt(index).need('prize'), this.topUi, this.bagNd, FLY_SECONDS);
  }

  // The board

  private setBoard(board: S2CPlayDice): void {
    this.board = board;
    this.layer.string = `第${board.Layer}层`;
    if (this.playing) return;
    this.currPosIndex = board.Pos;
    this.walker.stand(this.placeOf(board.Pos), this.facing);
    this.uptMark();
  }

  private uptItem(): void {
    this.itemCfgArr = SGGZM.I.getItems(this.actId);
    for (const [at, { ItemId, ItemNum }] of this.itemCfgArr.entries()) {
      const cell = this.rwdItemBox[at];
      if (!cell) console.error('找不到rwdItemBox字节点', at);
      else BgItem.fillSlot(cell.need('prize'), { IId: ItemId, N: ItemNum }, { needName: false, needNum: false });
    }
  }

  private uptMark(): void {
    const marks = SGGZM.I.getMarks(this.actId);
    const isGot = ({ ItemId }: { ItemId: number }) => Boolean(this.board?.Marks.includes(ItemId));
    for (const [at, slot] of this.layerRwd.entries()) {
      slot.node.active = at < marks.length;
      if (!marks[at]) continue;
      setItemIcon(slot, marks[at].ItemId);
      SetGrey(slot.node, !isGot(marks[at]));
    }
    this.collectAll = marks.length > 0 && marks.every(isGot);
    if (this.collectAll) this.showBigRwd();
  }

  private uptDice(): void {
    for (const [at, id] of [DIE.plain, DIE.chosen].entries()) {
      this.dieCounts[at].string = ConvertNum(BagM.I.getNumByIId(id));
    }
  }

  /** The layer's prize is claimed when the popup closes. */
  private showBigRwd(): void {
    this.autoTog.isChecked = false;
    const { Reward } = Config.I.Cfg_PlayDice_Reward[this.actId]?.[this.board?.Layer ?? 0] ?? {};
    if (!Reward) return;
    const rewards = String2Items(Reward).map(({ id, num }) => ({ Itemid: id, Itemnum: num }));
    Reward1.Show(rewards, true, (popup) => {
      popup.countDownT = CLAIMS_AFTER;
      popup.clkCallBack = () => SGGZN.I.c_LayerRwd(this.actId);
    });
  }

  private get facing(): ACTION_DIRECT {
    const at = (ahead: number) => this.cellAt(this.currPosIndex + ahead).position;
    return getRoleFX(at(0), at(1), at(2));
  }

  private placeOf(index: number): Vec2 {
    const { x, y } = this.cellAt(index);
    return { x, y: y - offsetY };
  }

  /** A table may have more rows than the loop has cells. */
  private cellAt(index: number): Node {
    return this.rwdItemBox[index % this.rwdItemBox.length];
  }
}
