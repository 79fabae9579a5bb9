import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { showCopies } from '#m/ui/cells';
import { showSources } from '#m/ui/showSources';
import { Views } from '#m/ui/Views';
import { gEnoughColor } from '#m/uts/colors';
import { type ItemCount, String2Item, String2Items } from '#m/uts/itemTexts';
import type { TimerHandle } from '#m/uts/TaskQueue';
import { setItemIcon } from '#s/com/item/itemIcon';
import { ShowItems } from '#s/com/item/itemLists';
import { held } from '#s/m/bag/BagM';
import { canPay, ensure } from '#s/m/bag/costs';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { type FlopCard, ProtoId, type S2CFlopCard, type S2CGetFlopFloor } from '#types/proto';
import { FloorCard } from './FloorCard';
import { FlopN } from './FlopN';

const TURNED = 1;
/** The table has room for so many lines. More are drawn smaller. */
const LINES = 3;
const CARDS_IN_LINE = 4;
/** The last flip of a floor stays in sight this long. */
const FLOOR_CHANGE_MS = 1000;

/** Floors of face-down cards. A group that is turned up whole gives its prize. */
export class FlopFloor extends BaseActivity {
  rwdBox!: Node;
  rwdNd!: Node;
  LabLay!: Label;
  maxLayNd!: Node;
  cardBox!: Node;
  cardNd!: Node;
  labLeftTmsDesc!: Label;
  labLeftTms!: Label;
  spCost!: Sprite;
  labCostNum!: Label;

  private layerData: S2CGetFlopFloor | null = null;
  private readonly cardCptMap = new Map<number, FloorCard>();
  /** By item id. */
  private readonly HadGotMap = new Map<number, Node>();
  private taskQue: TimerHandle | null = null;

  private get floorRow() {
    return Config.I.Cfg_Flop_Floor[this.actId]?.[this.layerData?.Floor ?? 0];
  }

  /** What a flip costs whoever lacks the floor's item, some times a day. An item without a count is none. */
  private get spareCost(): ItemCount {
    const { id, num } = String2Item(Config.I.Cfg_Flop_BuyTimes[this.actId]?.CostItem);
    return { id: num && id, num };
  }

  private get cost(): ItemCount {
    const own = String2Item(this.floorRow?.CostItem);
    return canPay(own) || !this.layerData?.LeftTimes || !this.spareCost.id ? own : this.spareCost;
  }

  override start(): void {
    const ask = () => FlopN.I.reqFloorDt(this.actId);
    const { id } = this.spareCost;
    if (id) this.labLeftTmsDesc.string = `今日剩余${Config.I.GetCfgItemName(id)}探宝次数`;
    E.I.hear(ProtoId.S2CGetFlopFloor_ID, (data) => this.uptData(data), this);
    E.I.hear(ProtoId.S2CFlopCard_ID, (reply) => this.uptCard(reply), this);
    this.addE(EId.On_Bag_Item_Change, this.uptCardCost);
    this.addE(EId.On_Game_ServerAge, ask);
    ask();
  }

  uptData(data: S2CGetFlopFloor): void {
    if (data.Tag || data.ActId !== this.actId) return;
    this.cancel(this.taskQue);
    if (!this.layerData || this.layerData.Floor === data.Floor) this.showFloor(data);
    else this.taskQue = this.after(FLOOR_CHANGE_MS, () => this.showFloor(data));
  }

  uptCard({ Tag, ActId, LeftTimes, CardId, State }: S2CFlopCard): void {
    if (Tag || ActId !== this.actId || !this.layerData) return;
    this.layerData.LeftTimes = LeftTimes;
    this.uptCardCost();
    const card = this.layerData.FlopCards.find((one) => one.CardId === CardId);
    if (!card) return;
    card.State = State;
    if (State === TURNED) this.cardCptMap.get(CardId)?.uptSta(State, false);
    this.uptCardMk();
    const { ItemId, ItemNum = 0 } = card.Reward ?? {};
    if (ItemId && this.match(card)) Views.Reward1.Show([{ Itemid: ItemId, Itemnum: ItemNum }], true);
  }

  setRwd(rewards: string): void {
    this.HadGotMap.clear();
    showCopies(this.rwdBox, this.rwdNd, String2Items(rewards), (node, { id, num }) => {
      this.HadGotMap.set(id, node.need('HadGot'));
      node.need('HadGot').active = false;
      ShowItems(node.need('Item'), `${id}:${num}`);
    });
  }

  private showFloor(data: S2CGetFlopFloor): void {
    const floors = rowsOf(Config.I.Cfg_Flop_Floor[this.actId]).map(({ Floor }) => Floor);
    this.taskQue = null;
    this.layerData = data;
    this.maxLayNd.active = data.Floor === Math.max(...floors);
    if (!this.floorRow) return;
    this.setRwd(this.floorRow.Rewards);
    this.LabLay.string = String(data.Floor);
    this.cardCptMap.clear();
    showCopies(this.cardBox, this.cardNd, data.FlopCards, (node, card) => {
      const widget = node.need('', FloorCard);
      widget.setData(card, () => this.flip(card));
      this.cardCptMap.set(card.CardId, widget);
    });
    this.cardBox.scale = Math.min(1, LINES / Math.ceil(data.FlopCards.length / CARDS_IN_LINE));
    this.uptCardCost();
    this.uptCardMk();
  }

  private flip({ CardId, State }: FlopCard): void {
    const { cost, layerData } = this;
    if (!layerData || this.taskQue || State === TURNED) return;
    const send = () => FlopN.I.flip(this.actId, layerData.Floor, CardId);
    const question = `是否消耗${cost.num}${Config.I.GetCfgItemName(cost.id)}探宝一次？`;
    if (!ensure(cost, showSources)) return;
    if (cost.id !== this.spareCost.id) send();
    else Views.RcdTip.Ask('flopFloor', question, send);
  }

  private groupOf({ Group }: FlopCard): FlopCard[] {
    return this.layerData?.FlopCards.filter((card) => card.Group === Group) ?? [];
  }

  private match(card: FlopCard): boolean {
    return this.groupOf(card).every(({ State }) => State === TURNED);
  }

  private uptCardMk(): void {
    for (const card of this.layerData?.FlopCards ?? []) {
      const group = this.groupOf(card);
      const widget = this.cardCptMap.get(card.CardId);
      const turned = group.filter(({ State }) => State === TURNED).length;
      if (widget) widget.mark.string = this.match(card) ? '已集齐' : `${turned}/${group.length}`;
      const got = this.HadGotMap.get(card.Reward?.ItemId ?? 0);
      if (got) got.active = this.match(card);
    }
  }

  private uptCardCost(): void {
    if (!this.layerData || !this.floorRow) return;
    const own = String2Item(this.floorRow.CostItem);
    this.labLeftTms.string = String(this.layerData.LeftTimes);
    if (own.id) setItemIcon(this.spCost, own.id, true);
    this.labCostNum.string = `${held(own.id)}/${own.num}`;
    this.labCostNum.node.color = gEnoughColor(canPay(own));
    for (const widget of this.cardCptMap.values()) widget.uptCost(this.cost);
  }
}
