/*
 * Shows one formation at a time and turns taps into requests. New data lands in `QMDJM`, whose
 * event leads through `onData` to `showZF`, and that redraws the whole page; a change in the bag
 * does the same. The choice lives in the model too, as `currZFID` and `currZFPos`, and both
 * requests and smaller windows read it there, so it has to be set before either is started. The
 * reply to an opened position is also heard directly, for its toast and effect.
 */
import type { Label, Node, RichText, TouchEvent } from '#engine';
import { Config } from '#m/cfg/Config';
import type { ScrollViewSingle } from '#m/com/ScrollViewSingle';
import { LinkParam } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId, keyed } from '#m/net/EId';
import { showEach } from '#m/ui/cells';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import { upStar } from '#m/uts/badges';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import { CostRow } from '#s/com/v/CostRow';
import { refill } from '#s/com/v/SkinStrip';
import { E_ZhanLiShowType, type ZhanLiNode } from '#s/com/ZhanLiNode';
import { ensure } from '#s/m/bag/costs';
import { PetM } from '#s/m/pet/PetM';
import { ProtoId, type S2CZhenWeiActive } from '#types/proto';
import { FORMATION_RULES, FormationState, PositionState } from '../ids';
import { PLACES } from '../places';
import { CURRENT, type FormationStep, QMDJM } from '../QMDJM';
import { QMDJN } from '../QMDJN';
import { DJZP } from './DJZP';
import { showDiagram } from './diagram';
import { QMActI } from './QMActI';
import { QMDJIt } from './QMDJIt';

const STAR_SLOTS = 10;
const CENTRE_SCALE = 1.2;

/** Straight to the feature, be its function open or not. */
function goTo(functionId: number): void {
  const link = Object.assign(new LinkParam(), { Cfg: Config.I.Cfg_Client_Func_Data[functionId] });
  E.I.onE(keyed(EId.On_LinkTo, functionId), link);
}

/** The formation window: one formation at a time, with its positions, its level and its stars. */
export class QMDJ extends WinBig {
  static Show(): void {
    UIMgr.I.showWindowFrameBig<QMDJ>({ prefabName: 'p/m/qmdj/QMDJ' });
  }

  page!: Node;
  topList!: ScrollViewSingle;
  diagram!: Node;
  /**
   * A child's place among the children is its position's number; `onPosition` and `onOpened` rely
   * on that.
   */
  positions!: Node;
  centerLeft!: Node;
  centerRight!: Node;
  fightValue!: ZhanLiNode;
  ZSName!: Label;
  ZSDesc!: RichText;
  ZSAttr!: AttrBlock;
  layoutStar!: Node;
  changeShow!: Node;
  changeShowQX!: Node;
  redPills!: Node;
  /** Each has a cost, a button with its dot, and a mark for the top. */
  activation!: Node;
  levelling!: Node;
  starring!: Node;
  btnActLabel!: Label;

  private readonly model = QMDJM.I;

  /**
   * The choice is reset first, because `onData` takes a negative index as the sign that the page
   * still has to be set up. If stored data has done that already, the fresh data only redraws.
   */
  override init(): void {
    this.model.currZFID = -1;
    this.model.currZFPos = 0;
    this.addE(EId.On_QMDJ_Data, this.onData);
    this.addE(EId.On_Bag_Item_Change, this.showZF);
    E.I.hear(ProtoId.S2CZhenWeiActive_ID, (reply) => this.onOpened(reply), this);
    // What came at login fills the page until the fresh data is in.
    this.page.active = false;
    if (this.model.qmdjData) this.onData();
    QMDJN.I.getQMDJData();
  }

  renderItem(item: Node, index: number): void {
    item.name = `item${index}`;
    item.need('', QMDJIt).setData(index);
  }

  /**
   * The cell keeps the index that `setData` gave it, so its name need not be parsed.
   */
  onItem({ currentTarget }: TouchEvent): void {
    this.choose(currentTarget.need('', QMDJIt).index);
  }

  onLeft(): void {
    this.turnTo(this.model.currZFID - 1);
  }

  onRight(): void {
    this.turnTo(this.model.currZFID + 1);
  }

  /**
   * The index is taken before the request. The player may turn to another formation before the
   * answer comes, and the award must show the activated one.
   */
  onActivate(): void {
    const index = this.model.currZFID;
    if (this.ensure('activate')) QMDJN.I.setZFActive(() => Views.QMDJGt.Show(index));
  }

  onLevelUp(): void {
    if (this.ensure('level')) QMDJN.I.setZFUp();
  }

  onStarUp(): void {
    if (this.ensure('star')) QMDJN.I.setZFStarUp();
  }

  onUse(): void {
    QMDJN.I.setZFHH();
  }

  showTip(): void {
    Views.QmdjTp.Show();
  }

  showRules(): void {
    Views.Resume.ShowId(FORMATION_RULES);
  }

  showPills(): void {
    DJZP.Show();
  }

  showSoul(): void {
    Views.QMZH.Show();
  }

  /**
   * The position is stored before its state is read, since both the lookup and the request default
   * to `currZFPos`.
   */
  onPosition({ currentTarget }: TouchEvent): void {
    const { model } = this;
    if (!model.getQMDJDataCurr().Active) {
      MsgToast.Show(`请先激活${model.getQMDJDBCurr().Name}`);
      return;
    }
    model.currZFPos = this.positions.children.indexOf(currentTarget);
    if (model.getQMDJDataPossCurr().Active === PositionState.locked) this.showWayTo();
    else QMDJN.I.setZFPActive();
  }

  /** To the companion whom the current position lacks. */
  private showWayTo(): void {
    const { PType = 0, PId = 0, Param1 } = this.model.getQMDJDBPossCurr() ?? {};
    const { needItemID, funcID, PetId } = this.model.getHasFightPosObj(PType, PId);
    // The quality window comes first, for a pet that is owned while the position asks for a
    // quality. Otherwise the item's sources are shown. `funcID` is set only when no item obtains
    // the companion, so the last case never competes with the others.
    if (needItemID && Param1 && PetM.I.ptByid(PetId).length) Views.QMULck.Show();
    else if (needItemID) showSources(needItemID);
    else if (funcID) MsgBox.Ask('是否前往相关获取页面', () => goTo(funcID));
  }

  /**
   * False without a cost, at the top level for instance, so no request is sent then. If the items
   * fall short, their sources are shown.
   */
  private ensure(step: FormationStep): boolean {
    const cost = this.model.costOf(step);
    return cost !== undefined && ensure(cost, showSources);
  }

  private onData(): void {
    const { model } = this;
    // Once a formation is chosen, new data must not move the player away from it.
    if (model.currZFID >= 0) {
      this.showZF();
      return;
    }
    // Starts at the formation in use. If there is none, -1 is raised to 0, the first.
    const inUse = model.formations.findIndex((_, at) => model.getQMDJDataCurr(at).Active === FormationState.inUse);
    this.page.active = true;
    refill(this.topList, model.formations.length);
    this.turnTo(Math.max(0, inUse));
  }

  /**
   * An unknown Id gives index -1 and so no row. That case and a `Tag` other than 0 end here
   * without a toast.
   */
  private onOpened({ Tag, Id, Pos }: S2CZhenWeiActive): void {
    const index = this.model.getIDToPos(Id) - 1;
    const row = index >= 0 && this.model.getQMDJDBPossCurr(index, Pos);
    if (Tag || !row) return;
    MsgToast.Show(`${this.model.getHasFightPosObj(row.PType, row.PId).Name}解锁成功`);
    // The cells show the chosen formation only, so the effect is left out if the player has turned
    // away meanwhile.
    if (index === this.model.currZFID) this.positions.children[Pos]?.need('', QMActI).playOpening();
  }

  /**
   * Scrolls to the entry before the chosen one, so that its left neighbour stays in view: index 4
   * scrolls to 3, and 0 stays at 0.
   */
  private turnTo(index: number): void {
    this.choose(index);
    this.topList.scrollToIndex(Math.max(0, index - 1), 0.2);
  }

  private choose(index: number): void {
    // An index of -1 or one past the end is no key of the array, so turning beyond either end
    // changes nothing.
    if (!(index in this.model.formations)) return;
    this.model.currZFID = index;
    this.showZF();
  }

  private showZF(): void {
    const { model } = this;
    const index = model.currZFID;
    // A change in the bag can arrive before the first data, while nothing is chosen.
    if (index < 0) return;
    const { Name, ZhenFaDsc1 } = model.getQMDJDBCurr();
    const { Active, Lev, Star } = model.getQMDJDataCurr();
    const badges = model.formations.map((_, at) => model.hasWork(at));
    // Every entry is redrawn, because a new choice or a spent item can change the marks of others
    // than the current one.
    for (const at of badges.keys()) this.topList.UpdateItem(at);
    this.topList.updateRedLi(badges, Boolean);
    this.centerLeft.active = index > 0;
    this.centerRight.active = index < badges.length - 1;
    this.changeShowQX.active = Active === FormationState.inUse;
    // The button and the in-use mark exclude each other, and before activation neither is shown.
    this.changeShow.active = Active > 0 && !this.changeShowQX.active;
    this.redPills.active = model.canEat();
    this.ZSName.string = `${Name} Lv.${Active ? Lev : 0}`;
    this.ZSDesc.string = model.replaceStar(ZhenFaDsc1);
    this.ZSAttr.show(model.getFightValueAttr());
    const showType = E_ZhanLiShowType.e_hideBtn + E_ZhanLiShowType.e_hideFpTip;
    this.fightValue.init({ numFP: model.getAllFightValue(), showType });
    upStar(this.layoutStar, Star, STAR_SLOTS);
    showDiagram(this.diagram, index);
    // The layouts repeat when there are more formations than layouts: with 8 of them, index 9
    // takes layout 1. Places without a table row are dropped and the rest counted anew, so the
    // rows have to number positions from 0 without a gap.
    this.showPositions(PLACES[index % PLACES.length].filter((_, at) => model.getQMDJDBPossCurr(CURRENT, at)));
    this.ctlBtn(Active > 0);
  }

  private showPositions(places: (typeof PLACES)[number]): void {
    showEach(this.positions, places, (cell, [x, y], at) => {
      const row = this.model.getQMDJDBPossCurr(CURRENT, at);
      cell.name = `icon${at}`;
      cell.x = x;
      cell.y = y;
      cell.need('look').scale = at === 0 ? CENTRE_SCALE : 1;
      if (row) cell.need('', QMActI).setFightPosObj(row, this.model.getQMDJDataPossCurr(CURRENT, at).Active);
    });
  }

  /**
   * Before activation only the activation block is visible, afterwards only the other two. All
   * three are filled regardless; a missing cost swaps the button for the mark of the top.
   */
  private ctlBtn(isActive: boolean): void {
    this.activation.active = !isActive;
    this.levelling.active = this.starring.active = isActive;
    this.btnActLabel.string = this.model.canPay('activate') ? '激活' : '未激活';
    const blocks: [FormationStep, Node][] = [
      ['activate', this.activation],
      ['level', this.levelling],
      ['star', this.starring],
    ];
    for (const [step, block] of blocks) {
      const cost = this.model.costOf(step);
      block.need('step').active = Boolean(cost);
      block.need('full').active = !cost;
      // The button has to stay the second child of `step`, since its dot is found by that order.
      block.need('step').children[1].need('img_hongdian').active = this.model.canPay(step);
      if (cost) block.need('step/cost', CostRow).setData(cost.id, cost.num);
    }
  }
}
