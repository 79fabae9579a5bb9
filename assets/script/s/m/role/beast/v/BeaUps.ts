/*
 * Lets the player pick a beast and target star in a tree and a part in a row of toggles, then
 * merge three pieces in the triad. The choice lives in curBeast, curStar and curPart, and upRDes
 * redraws everything from them. Combining sends a request through BeastN; the On_BeastStarUp event
 * then brings the celebration and the move to the next possible star-up.
 */
import { Label, type Toggle } from '#engine';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import type { FoldTree } from '#s/com/v/FoldTree';
import type { Triad } from '#s/com/v/Triad';
import { BagM } from '#s/m/bag/BagM';
import { RedDot } from '#s/m/redDot/RedDot';
import { BeastM } from '../BeastM';
import { BeastN } from '../BeastN';
import { PIECES_PER_STAR_UP } from '../kinds';

const PER_BEAST = 100;
/**
 * Packs beast and star into one leaf id: beast 3 at star 2 is 302, split again by dividing by 100
 * (3) and taking the remainder (2). Stars must stay below 100.
 */
const leafOf = (beast: number, star: number) => beast * PER_BEAST + star;

/** Three pieces of a beast become one of the next star. */
export class BeaUps extends WinBig {
  static Show(beastId: number): void {
    UIMgr.I.showWindowFrameBig<BeaUps>({ prefabName: 'p/m/role/BeaUps' }, beastId);
  }

  tree!: FoldTree;
  triad!: Triad;
  partButtons: Toggle[] = [];

  curBeast = 1;
  curStar = 2;
  /** From 0. */
  curPart = 0;

  override init([beastId = this.curBeast]: number[]): void {
    const { tree, triad } = this;
    const model = BeastM.I;
    this.changeTab(0);
    this.curBeast = beastId;
    tree.staysOpen = true;
    tree.prefer = ([beast]) => leafOf(beast, this.curStar);
    // Another beast keeps the current part and just empties the triad. Another star of the same
    // beast goes through setNext, which may also switch the part.
    tree.onChoose = (leaf, [beast]) => {
      const isOther = beast !== this.curBeast;
      [this.curBeast, this.curStar] = [beast, leaf % PER_BEAST];
      if (isOther) this.resetChoice();
      else this.setNext(this.curStar);
    };
    tree.drawLeaf = (row, leaf) =>
      RedDot.add1(row, null, model.rStarUp2(Math.floor(leaf / PER_BEAST), leaf % PER_BEAST));
    triad.onCombine = (chosen) => this.rise(chosen);
    this.addE(EId.On_Bag_Item_Change, this.upRDes);
    this.addE(EId.On_BeastStarUp, this.onUpSuc);
    // Has to come last, since it draws the tree and the triad with the callbacks set above.
    this.setNext();
  }

  /** Goes to the next star-up that is possible, if there is one. */
  setNext(star = 0): void {
    const next = BeastM.I.gNextUpBeast(this.curBeast, star);
    if (next) [this.curBeast, this.curStar, this.curPart] = [next.b, next.s, next.p];
    this.partButtons[this.curPart].isChecked = true;
    this.tree.show(this.twigs(), leafOf(this.curBeast, this.curStar));
    this.resetChoice();
  }

  /**
   * The node's name is the part index from 0, so the toggles must be named 0, 1, 2 and so on.
   */
  onPart({ node }: Toggle): void {
    this.curPart = Number(node.name);
    this.resetChoice();
  }

  private twigs() {
    const model = BeastM.I;
    return model.gList().map((id) => ({
      id,
      text: model.gInfo(id)?.name ?? '',
      children: model.targetStars().map((star) => ({ id: leafOf(id, star), text: `${star}星` })),
    }));
  }

  private resetChoice(): void {
    this.triad.clear();
    this.upRDes();
  }

  /**
   * The model counts parts from 1, so curPart 0 is passed as 1. On a bag change this runs alone,
   * without the clear that resetChoice does first.
   */
  private upRDes(): void {
    const model = BeastM.I;
    const { curBeast: beast, curStar: star } = this;
    const { tId, nItems, nItem, nNum } = model.gUpSInf(beast, star, this.curPart + 1);
    this.tree.show(this.twigs());
    for (const id of model.gList())
      RedDot.add1(this.tree.content.getChildByName(`root${id}`), null, model.rStarUp3(id));
    const pieces = model.gEquip(beast)?.map(({ Name }) => Name) ?? [];
    for (const [at, { node }] of this.partButtons.entries()) {
      for (const face of ['on', 'off']) node.need(`${face}/Label`, Label).string = pieces[at] ?? '';
      RedDot.add1(node, null, model.rStarUp1(beast, star, at + 1));
    }
    // With three candidates or fewer there is nothing to choose between, so fills is set.
    this.triad.show({
      target: { IId: tId, N: 1, Star: star },
      name: `${star}星`,
      rule: `3件${star - 1}星装备可升星至${star}星装备`,
      candidates: nItems,
      extra: { id: nItem, num: nNum },
      fills: nItems.length <= PIECES_PER_STAR_UP,
    });
  }

  /**
   * Nothing is sent when BagM has no item for the first id. The quality in the request is that of
   * the first piece.
   */
  private rise([id1, id2, id3]: string[]): void {
    const first = BagM.I.getItemDataById(id1);
    if (first) BeastN.I.cStarUp(this.curBeast, this.curPart + 1, id1, id2, id3, this.curStar, first.cfg_Item.Quality);
  }

  /**
   * setNext clears the triad, so it is handed to celebrate as part of the callback instead of
   * being called directly.
   */
  private onUpSuc(newPiece: string): void {
    this.triad.celebrate(() => {
      Views.UpStaS.Show([newPiece]);
      this.setNext();
    });
  }
}
