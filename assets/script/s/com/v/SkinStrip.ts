import type { Node, Toggle } from '#engine';
import type { ScrollViewSingle } from '#m/com/ScrollViewSingle';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { type SkinFace, SknItm } from './SknItm';

export const SKIN_FIELDS = ['经典', '珍稀', '传说', '套装', '典藏'];
export const STRIP = { width: 636, cell: 118, gap: 8, padding: 7 };

/** Lists that many cells from the start. A short list is as narrow as its cells, and so stands still in the middle. */
export function refill(list: ScrollViewSingle, count: number): void {
  const needed = count * (STRIP.cell + STRIP.gap) - STRIP.gap + 2 * STRIP.padding;
  list.node.width = list.node.need('view').width = Math.min(STRIP.width, needed);
  list.elastic = needed > STRIP.width;
  list.ClearData();
  list.numItems = count;
}

/** The tabs and the sideways list of a skin page. It keeps the choice by id, and the order in which it first saw the entries. */
export class SkinStrip extends CmpBse {
  /** Tab k lists the field k + 1. Without tabs all entries share one list. */
  tabs: Toggle[] = [];
  tabNames: readonly string[] = [];
  list!: ScrollViewSingle;

  /** A tap on a cell, or on a tab; the page answers with `show`. */
  onChoose: (id: number) => void = () => {};
  /** A tab without entries can't be tapped; else it says so. */
  hasQuietTabs = false;
  /** Which entry a tab starts with. */
  firstOf: (faces: SkinFace[]) => number = ([first]) => first.id;

  private faces: SkinFace[] = [];
  private shown: SkinFace[] = [];
  private chosenId = 0;
  private field = 0;
  private readonly order = new Map<number, number>();

  /** Forgets the order: the entries come as they are shown next. */
  reset(): void {
    this.order.clear();
  }

  show(faces: readonly SkinFace[], chosenId: number): void {
    for (const { id } of faces) if (!this.order.has(id)) this.order.set(id, this.order.size);
    const place = ({ id }: SkinFace) => this.order.get(id) ?? 0;
    this.faces = faces.toSorted((a, b) => place(a) - place(b));
    const before = { shown: this.shown, chosenId: this.chosenId };
    this.chosenId = chosenId;
    this.field = faces.find(({ id }) => id === chosenId)?.field ?? 1;
    this.shown = this.tabs.length ? this.inField(this.field) : this.faces;
    this.tabs.forEach((tab, at) => {
      const listed = this.inField(at + 1);
      tab.setSilently(at + 1 === this.field);
      tab.interactable = !this.hasQuietTabs || listed.length > 0;
      tab.node.need('red').active = listed.some(({ badge }) => badge);
    });

    const isSame = String(before.shown.map(place)) === String(this.shown.map(place));
    if (isSame) for (const index of this.shown.keys()) this.list.UpdateItem(index);
    else refill(this.list, this.shown.length);
    const index = this.shown.findIndex(({ id }) => id === chosenId);
    const isOutOfView = index >= 0 && this.list.checkScrolPos(index);
    if (isOutOfView && (!isSame || before.chosenId !== chosenId)) this.list.scrollToIndex(index);
    this.list.updateRedLi(this.shown, ({ badge }) => badge);
  }

  render(item: Node, index: number): void {
    const cell = item.need('', SknItm);
    const face = this.shown[index];
    cell.onPick = (id) => this.onChoose(id);
    if (face) cell.sedata(face, face.id === this.chosenId);
  }

  onTog(tab: Toggle): void {
    const at = this.tabs.indexOf(tab);
    const faces = this.inField(at + 1);
    if (faces.length > 0) this.onChoose(this.firstOf(faces));
    else {
      this.tabs[this.field - 1]?.setSilently(true);
      MsgToast.Show(`暂无${this.tabNames[at]}皮肤`);
    }
  }

  private inField(field: number): SkinFace[] {
    return this.faces.filter((face) => face.field === field);
  }
}
