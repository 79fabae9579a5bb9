import type { Label, Node, Sprite, Toggle } from '#engine';
import { EId } from '#m/net/EId';
import { showCopies } from '#m/ui/cells';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { String2Item } from '#m/uts/itemTexts';
import { ConvertNum } from '#m/uts/numbers';
import type { TimerHandle } from '#m/uts/TaskQueue';
import { ActComM } from '#s/com/actCom/ActComM';
import { BgItem } from '#s/com/item/BgItem';
import { setItemIcon } from '#s/com/item/itemIcon';
import { flyCopy } from '#s/com/v/flyCopy';
import { ActM } from '#s/m/activy/ActM';
import { openActivity } from '#s/m/activy/EntranceByType';
import { BagM } from '#s/m/bag/BagM';
import { canPay, ensureOne } from '#s/m/bag/costs';
import { TempBagN } from '#s/m/bag/TempBagN';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { OddsKind } from '#s/m/newAct/com/kinds';
import { RedDot } from '#s/m/redDot/RedDot';
import type { S2CWareHouseGetInfo } from '#types/proto';
import { BHTmM } from '../BHTmM';
import { BHTmN } from '../BHTmN';
import { GRAND_PRIZE, GridState, RUINS_RULES, RUINS_STORE } from '../ids';
import { BHGet } from './BHGet';
import { BHTMIt } from './BHTMIt';
import { FnlRwd } from './FnlRwd';
import { FnRPrv } from './FnRPrv';

const AUTO_START_MS = 300;
const NEXT_FLOOR_MS = 55;
const FLIGHT = 0.2;
/** A cell has turned over, and its reward has reached the warehouse. */
const OPENING_MS = 400;
const FREED_MS = 300;

/** The ruins: choose a grand prize, then open the cells until it is found. */
export class BHTM extends BaseActivity {
  declare static readonly I: BHTM | null;

  l_Stage!: Label;
  n_Prop!: Node;
  btn_Add!: Node;
  btn_Change!: Node;
  item_Icon!: Sprite;
  item_Num!: Label;
  scr_Cont!: Node;
  cell!: Node;
  topUi!: Node;
  btn_Bag!: Node;
  auto_Choose!: Toggle;
  linktoBtn!: Node;
  linkName!: Label;

  private linktoId = 0;
  /** The player has asked for the warehouse. */
  private isOpen = false;
  /** The floor whose grand prize has been announced. */
  private announced = 0;
  /** Makes way for the next opening. */
  private next: TimerHandle | null = null;

  override onLoad(): void {
    this.addE(EId.On_BHTM_RuinsPData, this.onFloor);
    this.addE(EId.On_BHTM_SelOneGrid, this.onOpened);
    this.addE(EId.On_BHTM_LeftGrid, this.setData);
    this.addE(EId.On_BHTM_SelReEnd, this.setRewardData);
    this.addE(EId.On_Bag_Item_Change, this.onBag);
    this.addE(EId.On_BHTM_GetAllGrid, () => this.after(NEXT_FLOOR_MS, this.nextFloor));
    this.addE(EId.On_TempBag_Data, this.showStore);
    RedDot.Add(BHTmM.I.gTempBagRedId(), this.btn_Bag, { x: 30, y: 30 });
  }

  override Show(actId: number): void {
    if (this.head) this.head.onRules = () => this.showRules();
    super.Show(actId);
    this.announced = 0;
    this.linktoId = Number(ActComM.I.gActTabPageCfg(actId)?.Desc1) || 0;
    this.linkName.string = ActM.I().getAcvitityData(this.linktoId).Name || '前往';
    this.linktoBtn.active = this.linktoId > 0;
    BHTmN.I.CSRuinsPData(actId);
  }

  override onDisable(): void {
    this.itemNo();
  }

  override onDestroy(): void {
    if (!BHTM.I) BHTmM.I.reset();
  }

  // The buttons

  showRules(): void {
    this.itemNo();
    Views.Resume.ShowId(RUINS_RULES);
  }

  choose(): void {
    this.itemNo();
    FnlRwd.Show();
  }

  chooseAgain(): void {
    this.itemNo();
    MsgBox.Ask('重新选择大奖会重置翻牌，是否重新选择?', () => FnlRwd.Show(), { cross: true });
  }

  preview(): void {
    this.itemNo();
    FnRPrv.Show(this.actId);
  }

  openStore(): void {
    this.itemNo();
    this.isOpen = true;
    TempBagN.I.cTmpBagInfo(RUINS_STORE);
  }

  showOdds(): void {
    Views.PrbPev.Show(this.actId, OddsKind.ruins);
  }

  goToLinked(): void {
    if (ActM.I().getAcvitityData(this.linktoId).ActId) openActivity(this.linktoId);
    else MsgToast.Show('活动暂未开启');
  }

  flipAuto(): void {
    BHTmM.I.AutoGrid = this.auto_Choose.isChecked;
    if (BHTmM.I.AutoGrid) this.goOnIn(AUTO_START_MS);
  }

  // Opening cells

  /** Opens a covered cell by chance. */
  autoGrid(): void {
    const { AutoGrid, GridList } = BHTmM.I;
    const covered = GridList.filter(({ state }) => state === GridState.covered);
    if (AutoGrid && covered.length) this.selectGZ(covered[Math.floor(Math.random() * covered.length)].Id);
  }

  selectGZ(cellId: number): void {
    const model = BHTmM.I;
    if (!model.PlayerData || model.isGrandFound) return;
    if (!model.PlayerData.SelectItemInfo?.ItemId) {
      MsgToast.Show('请选择心仪的终极大奖');
      this.itemNo();
    } else if (!ensureOne(this.cost)) {
      this.itemNo();
    } else {
      model.StartGrid = BHTmN.I.CSSelGrid(this.actId, model.curFloor, cellId);
    }
  }

  /** Ends automatic opening. A cell that is on its way still opens. */
  itemNo(): void {
    BHTmM.I.AutoGrid = false;
    this.auto_Choose.isChecked = false;
  }

  /** A tap during an opening is dropped, and makes way for later ones. */
  private tapCell(cellId: number): void {
    const model = BHTmM.I;
    if (model.AutoGrid) return;
    if (model.StartGrid && canPay(this.cost)) this.after(FREED_MS, () => this.free());
    else this.selectGZ(cellId);
  }

  private free(): void {
    BHTmM.I.StartGrid = false;
  }

  private get cost() {
    return String2Item(BHTmM.I.gCurStageCfgData(BHTmM.I.curFloor, this.actId)?.Item);
  }

  private onFloor(): void {
    this.setData();
    this.announce();
  }

  /** Who cannot pay for the next cell opens none. */
  private onBag(): void {
    if (!canPay(this.cost)) this.itemNo();
    this.setItemData();
  }

  private onOpened({ Effect }: { Effect: number }): void {
    this.setData();
    this.announce();
    if (Effect === GRAND_PRIZE) return;
    this.goOnIn(OPENING_MS);
  }

  private goOnIn(ms: number): void {
    this.cancel(this.next);
    this.next = this.after(ms, () => {
      this.free();
      this.autoGrid();
    });
  }

  private nextFloor(): void {
    BHTmN.I.CSRuinsPData(this.actId);
  }

  // Drawing

  private setData(): void {
    const { PlayerData, GridList, curFloor } = BHTmM.I;
    if (!PlayerData) return;
    this.l_Stage.string = `第${curFloor}层`;
    this.setItemData();
    this.setRewardData();
    showCopies(this.scr_Cont, this.cell, GridList, (node, cell, at) => {
      const item = Object.assign(node, { name: `cell${at}` }).need('', BHTMIt);
      item.onTap = (cellId) => this.tapCell(cellId);
      item.setData(cell, (turned) => this.turned(cell, turned));
    });
  }

  private setItemData(): void {
    const { id, num } = this.cost;
    if (!id) return;
    const held = BagM.I.getNumByIId(id);
    setItemIcon(this.item_Icon, id, true);
    this.item_Num.string = `${ConvertNum(held)}/${num}`;
    this.item_Num.node.color = held < num ? this.color_r : this.color_g;
  }

  private setRewardData(): void {
    const { ItemId = 0, ItemNum = 0 } = BHTmM.I.PlayerData?.SelectItemInfo ?? {};
    this.btn_Add.active = !ItemId;
    this.btn_Change.active = this.n_Prop.active = ItemId > 0;
    if (ItemId) BgItem.fillSlot(this.n_Prop, { IId: ItemId, N: ItemNum }, { needName: false });
  }

  /**
   * Tells of a floor's grand prize once. The other cells are asked for at once, so that they are there when the
   * announcement closes.
   */
  private announce(): void {
    const { isGrandFound, curFloor, PlayerData } = BHTmM.I;
    if (isGrandFound && this.announced === curFloor) return;
    this.announced = isGrandFound ? curFloor : 0;
    if (!isGrandFound) return;
    const grand = PlayerData?.SelectItemInfo;
    this.itemNo();
    BHTmN.I.CSGetLeftGrid(this.actId, this.announced);
    if (grand) BHGet.SHow(grand.ItemId, grand.ItemNum, this.actId);
  }

  private turned({ Effect }: { Effect: number }, item: Node): void {
    if (Effect === GRAND_PRIZE || BHTmM.I.isGrandFound) return;
    flyCopy(item, this.topUi, this.btn_Bag, FLIGHT);
  }

  private showStore({ WhId }: S2CWareHouseGetInfo): void {
    if (WhId !== RUINS_STORE || !this.isOpen) return;
    this.isOpen = false;
    Views.CurInc.Show(RUINS_STORE);
  }
}
