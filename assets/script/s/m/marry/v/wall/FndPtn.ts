import type { EditBox, Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { WeddingSeeker } from '#types/proto';
import { MarryM } from '../../MarryM';
import { isGuided, openDialog, say } from '../com/helpers';
import { FbPnIt } from './FbPnIt';
import { PubMar } from './PubMar';

/** The wall of those who seek a partner. */
export class FndPtn extends WinSm<WinFS1> {
  static Show(title = '仙缘墙'): void {
    openDialog('FndPtn', title);
  }

  search!: EditBox;
  list!: List;
  nobody!: Node;
  total!: Label;
  btnAll!: Node;
  btnVow!: Node;

  private seekers: WeddingSeeker[] = [];

  override onShow(): void {
    this.addE(EId.On_Marry_Seek, this.upUi);
    this.addE(EId.On_Marry_Porpose, () => MarryM.I.getPartner() && this.colse());
    this.list.node.on('scrolling', this.seekOn, this);
    this.showAll();
    if (isGuided()) E.I.onE(EId.On_XSYD, [{ Node: this.btnVow, tips: '发布誓言' }]);
  }

  showAll(): void {
    this.search.string = '';
    MarryM.I.seekAnew();
  }

  find(): void {
    const name = this.search.string.trim();
    if (name) MarryM.I.seekAnew(name);
    else say('请输入玩家名字');
  }

  postVow(): void {
    if (MarryM.I.getPartner()) say('您已结缘');
    else PubMar.Show();
  }

  render(item: Node, index: number): void {
    item.need('', FbPnIt).upUi(this.seekers[index]);
  }

  /** The last row has come into sight. */
  private seekOn(): void {
    if (this.list.displayData.at(-1)?.id === this.seekers.length - 1) MarryM.I.seekMore();
  }

  private upUi(): void {
    const { isSeachTie, S_WedTie_Data, M_WedTie_Data, S_Total_N, M_Total_N } = MarryM.I;
    const pages = isSeachTie ? S_WedTie_Data : M_WedTie_Data;
    this.seekers = pages.flat();
    this.nobody.active = this.seekers.length === 0;
    this.btnAll.active = isSeachTie;
    this.total.string = isSeachTie ? `找到${S_Total_N}位道友` : `共有${M_Total_N}位道友在此祈缘`;
    this.list.numItems = this.seekers.length;
    if (pages.length === 1) this.list.scrollTo(0, 0);
    this.seekOn();
  }
}
