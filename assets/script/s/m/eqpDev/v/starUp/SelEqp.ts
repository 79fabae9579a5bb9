import type { Node, RichText } from '#engine';
import type { List } from '#m/cmp/List';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { setTap } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { getDarkNamecolor, getQualityName } from '#m/uts/colors';
import { inBrown } from '#m/uts/tints';
import { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { BagM } from '#s/m/bag/BagM';
import { EqDevM } from '../../EqDevM';
import { RISEN_QUALITY } from '../../kinds';

/** Of the piece that is to be made. */
interface Rank {
  reborn: number;
  star: number;
}

/** Picks one piece as material of a star-up, and raises `On_EqpDevUpSSelect` with it. */
export class SelEqp extends WinSm<WinFS1> {
  static Show(candidates: readonly string[], rank: Rank): void {
    UIMgr.I.showWinFSmall1<SelEqp>({ prefabName: 'p/m/eqpDev/SelEqp', title: '选择装备' }, candidates, rank);
  }

  lbl_tTip!: RichText;
  lbl_nTip!: RichText;
  list!: List;

  private nItems: readonly string[] = [];

  override onShow([candidates, rank]: [readonly string[], Rank]): void {
    const fill = () => this.upUi(EqDevM.I.rise.gUpSInf(rank.reborn, rank.star).nItems, rank);
    this.addE(EId.On_Bag_Item_Change, () => this.nItems.length === 0 && fill());
    this.upUi(candidates, rank);
  }

  upUi(candidates: readonly string[], { reborn, star }: Rank): void {
    const quality = BagM.I.getItemDataById(candidates[0] ?? '')?.cfg_Item.Quality ?? RISEN_QUALITY;
    const line = (head: string, stars: number) =>
      `${inBrown(head)}<color=${getDarkNamecolor(quality)}>[${getQualityName(quality)}·${reborn}转·${stars}星]装备</c>`;
    this.lbl_tTip.string = line('升星', star);
    this.lbl_nTip.string = line('所需材料', star - 1);
    this.nItems = candidates;
    this.list.numItems = candidates.length;
  }

  renderPiece(item: Node, index: number): void {
    const id = this.nItems[index];
    const piece = BagM.I.getItemDataById(id);
    item.name = `item${piece?.cfg_Item.Id}`;
    BgItem.of(item)?.fill(piece?.itemData, { ...BARE, needLink: false });
    setTap(item, () => this.choose(id));
  }

  private choose(id: string): void {
    E.I.onE(EId.On_EqpDevUpSSelect, id);
    this.colse();
  }
}
