import { Label, type Node, type RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { AudEng, AudioEffectUri } from '#m/mgr/AudEng';
import { GmMgr } from '#m/mgr/GmMgr';
import { Link } from '#m/mgr/Link';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { destroyFading, popIn } from '#m/ui/windowMotion';
import { GainNews } from '#s/com/notice/GainNews';
import { ViewBlock } from '#s/uts/ViewBlock';
import type { ItemData } from '#types/proto';

export interface RewardEntry {
  Itemid: number;
  Itemnum: number;
  /** The item's id in the bag. */
  onlyId?: string;
  Item?: ItemData | null;
}

/** The cells of a line, and how many lines are seen before they scroll: the last one in part, so that it shows. */
const PER_LINE = 5;
const MOST_LINES = 2.5;
const LINE = 112;
const NAME = 29;
const EDGES = 20;

const asItem = ({ Itemid, Itemnum, onlyId, Item }: RewardEntry) => ({ ...Item, Id: onlyId, IId: Itemid, N: Itemnum });

/** The reward popup: shows items that the player has just been given. */
export class Reward1 extends CmpBse {
  static Show(rewards: readonly RewardEntry[], withNames = true, shown?: (popup: Reward1) => void): void {
    const endListing = GainNews.I.list(rewards.map(asItem));
    const fill = (node: Node) => {
      const popup = node.getOrAddComponent(Reward1);
      popup.endListing = endListing;
      popup.sData(rewards, withNames);
      shown?.(popup);
    };
    UIMgr.I.createUi({ prefabName: 'p/com/Reward1', parent: GmMgr.I.topUI, callFunc: fill });
  }

  /** The pets come first, each as the item of its species. */
  static ShowPetItems(pets: readonly { IId: number }[], items: readonly RewardEntry[]): void {
    const cells = pets.map(({ IId }) => ({ Itemid: Config.I.GetPetInfoById(IId)?.UnlockItem ?? 0, Itemnum: 1 }));
    Reward1.Show([...cells, ...items]);
  }

  panel!: Node;
  /** Around the cells. It is as high as they are, or scrolls. */
  well!: Node;
  cells!: Node;
  subtitle!: RichText;
  exchange!: Node;
  /** A second group under the rewards, hidden while it is empty. */
  finds!: Node;
  findCells!: Node;
  /** Seconds after which it closes by itself; 0 for never. */
  countDownT = 0;
  /** The confirm button. */
  bConf!: Node;
  /** Holds a draw's own buttons: see `DrawResult`. */
  nodXun!: Node;
  /** Runs when the player dismisses the popup. */
  clkCallBack: (() => void) | null = null;

  private exchangeFn = 0;
  private endListing = () => {};

  override onLoad(): void {
    popIn(this.panel);
  }

  override onDestroy(): void {
    this.endListing();
  }

  sData(rewards: readonly RewardEntry[], needName = true): void {
    const isRare = rewards.some(({ Itemid }) => Config.I.GetCfgItem(Itemid)?.BestQuality);
    AudEng.I.playEffectMusic(isRare ? AudioEffectUri.effect47 : AudioEffectUri.effect46, true);
    const lines = Math.min(Math.ceil(rewards.length / PER_LINE), MOST_LINES);
    this.well.height = EDGES + lines * (LINE + (needName ? NAME : 0));
    ViewBlock.ShowItemList(this.cells, rewards.map(asItem), { needName });
  }

  sData1(finds: readonly RewardEntry[], needName = true): void {
    this.finds.active = finds.length > 0;
    ViewBlock.ShowItemList(this.findCells, finds.map(asItem), { needName });
  }

  /** Rich text, for a dark ground. */
  setSubtitle(text: string): void {
    if (this.subtitle.node.parent) this.subtitle.node.parent.active = true;
    this.subtitle.string = text;
  }

  /** The score of a hunt, and the way to where it is spent. */
  sXBData(name: string, score: number, added: number, exchangeFn = 0): void {
    this.setSubtitle(`${name}积分：<color=#7dff8a>${score}</c>（+${added}）`);
    this.exchange.active = exchangeFn > 0;
    this.exchangeFn = exchangeFn;
  }

  goToExchange(): void {
    this.dismiss();
    Link.I.To(this.exchangeFn);
  }

  override uptPerS(): void {
    if (this.countDownT <= 0) return;
    if (--this.countDownT > 0) this.bConf.need('Label', Label).string = `确定(${this.countDownT})`;
    else this.dismiss();
  }

  dismiss(): void {
    destroyFading(this.node, this.panel);
    this.clkCallBack?.();
  }
}
