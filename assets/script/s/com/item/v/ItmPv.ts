import { type Label, Node, type ScrollView, type Sprite } from '#engine';
import type { List } from '#m/cmp/List';
import { GmMgr } from '#m/mgr/GmMgr';
import { setTap } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { gSkinR } from '#m/uts/pictures';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import type { ItemRow } from '#s/m/bag/itemKinds';
import { TitleIcon } from '#s/uts/TitleIcon';
import { BgItem } from '../BgItem';
import { BARE } from '../cellOptions';
import { ItmPvI } from './ItmPvI';
import { drawFigure, type Preview, type PreviewEntry, previewsOf } from './previews';

/** How many cells the strip shows at once. */
const IN_VIEW = 3;
/** An arrow shows once about a cell is hidden on its side. */
const ARROW_FROM = 121;
/** Of things that do not stand on the ground. */
const FLOATING_Y = 100;

/** The looks that an item can grant: a strip to choose from, and the chosen one at full size. */
export class ItmPv extends WinSm<WinFS1> {
  static Show(row: ItemRow): void {
    UIMgr.I.showWinFSmall1<ItmPv>({ prefabName: 'p/com/bag/ItmPv', uiLayer: GmMgr.I.topUI }, row);
  }

  ndLeftArrows!: Node;
  ndRightArrows!: Node;
  lsIcons!: List;
  /** Holds quality word and name. */
  caption!: Node;
  spQuality!: Sprite;
  lblName!: Label;
  ndAvatar!: Node;
  power!: ZhanLiNode;

  private arrList: PreviewEntry[] = [];
  private currIdx = -1;

  private get svIcons(): ScrollView {
    return this.lsIcons.node.$ScrollView as ScrollView;
  }

  override onShow([row]: [ItemRow]): void {
    this.lsIcons.node.on('scrolling', this.showArrows, this);
    this.init(row);
  }

  init(row: ItemRow): void {
    this.arrList = previewsOf(row);
    this.select(0);
    this.ndLeftArrows.active = false;
    this.ndRightArrows.active = this.arrList.length > IN_VIEW;
  }

  renderCell(node: Node, index: number): void {
    const { item, owned } = this.arrList[index];
    const cell = node.need('', ItmPvI);
    cell.setData(item, owned, gSkinR(item.Quality));
    if (index === this.currIdx) cell.showSelectNode();
    else cell.hideSelectNode();
    setTap(node, () => this.select(index));
  }

  scrollLeft(): void {
    this.scrollBy(-1);
  }

  scrollRight(): void {
    this.scrollBy(1);
  }

  private scrollBy(pages: number): void {
    const x = Math.abs(this.svIcons.getScrollOffset().x) + pages * this.svIcons.node.width;
    this.svIcons.scrollToOffset({ x, y: 0 }, 0.2);
  }

  private showArrows(): void {
    const passed = Math.max(0, -this.svIcons.getScrollOffset().x);
    const ahead = Math.abs(this.svIcons.getMaxScrollOffset().x) - passed;
    if (passed < 1 || passed >= ARROW_FROM || ahead < 1) this.ndLeftArrows.active = passed >= 1;
    if (ahead < 1 || ahead >= ARROW_FROM || passed < 1) this.ndRightArrows.active = ahead >= 1;
  }

  private select(index: number): void {
    if (index === this.currIdx) return;
    this.currIdx = index;
    this.lsIcons.numItems = this.arrList.length;
    const { item, preview } = this.arrList[index] ?? {};
    this.ndAvatar.clearChildren();
    this.caption.active = Boolean(preview);
    this.power.node.active = Boolean(preview?.fightValue);
    if (!preview) return;
    const quality = preview.quality || item.Quality;
    showDarkRainBow(preview.name, this.lblName, quality);
    setSprite(this.spQuality, gSkinR(quality));
    this.power.show(preview.fightValue ?? 0);
    this.draw(preview);
  }

  private draw(preview: Preview): void {
    const { titleId, itemId } = preview;
    // A holder of its own, so that what arrives late for an earlier choice has nowhere to go.
    const holder = new Node('preview');
    this.ndAvatar.addChild(holder);
    if (!drawFigure(holder, preview)) {
      holder.y = FLOATING_Y;
      if (titleId) TitleIcon.setTitle(titleId, holder, true);
      else BgItem.fillSlot(holder, { IId: itemId }, { ...BARE, needLink: false });
    }
  }
}
