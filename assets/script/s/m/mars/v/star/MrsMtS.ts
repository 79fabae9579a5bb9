import type { Label, Node, TouchEvent } from '#engine';
import type { List } from '#m/cmp/List';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { gEnoughColor } from '#m/uts/colors';
import { Items2String } from '#m/uts/itemTexts';
import { BgItem } from '#s/com/item/BgItem';

/** One unit of a material. */
export interface Candidate {
  id: number;
  sel: boolean;
}

/** The choice of materials for a node of the star change. It ticks the caller's candidates, and counts once it is confirmed. */
export class MrsMtS extends WinSm<WinFS1> {
  static Show(need: number, candidates: Candidate[]): void {
    UIMgr.I.showWinFSmall1<MrsMtS>({ prefabName: 'p/m/mars/MrsMtS', title: '选择星变材料' }, need, candidates);
  }

  selLab!: Label;
  m_scroll!: List;
  noCon!: Node;

  private _costNum = 0;
  private _List: Candidate[] = [];
  private readonly places = new WeakMap<Node, number>();

  private get chosen(): Candidate[] {
    return this._List.filter(({ sel }) => sel);
  }

  override onShow([need, candidates]: [number, Candidate[]]): void {
    this._costNum = need;
    this._List = candidates;
    this.noCon.active = candidates.length === 0;
    this.m_scroll.numItems = candidates.length;
    this.showCount();
  }

  onRender(item: Node, index: number): void {
    const { id, sel } = this._List[index];
    this.places.set(item, index);
    item.need('NodeProp').children[0].need('', BgItem).fill({ IId: id, N: 1 }, { needName: true });
    item.need('SpriteSel').active = sel;
  }

  toggle({ currentTarget }: TouchEvent): void {
    const index = this.places.get(currentTarget.parent as Node) ?? 0;
    const candidate = this._List[index];
    if (!candidate.sel && this.chosen.length >= this._costNum) {
      MsgToast.Show('已达到选择上限');
      return;
    }
    candidate.sel = !candidate.sel;
    this.m_scroll.updateItem(index);
    this.showCount();
  }

  confirm(): void {
    const { chosen } = this;
    if (chosen.length < Math.max(1, this._costNum)) {
      MsgToast.Show('所选星变材料不足');
      return;
    }
    const items = [...new Set(chosen.map(({ id }) => id))].map((id) => ({
      id,
      num: chosen.filter((candidate) => candidate.id === id).length,
    }));
    E.I.onE(EId.On_WarriorGoldChaItemSel, {
      type: 1,
      s_selItems: Items2String(items.sort((a, b) => a.id - b.id)),
      s_selInxLi: chosen.map((candidate) => this._List.indexOf(candidate)),
    });
    this.colse();
  }

  private showCount(): void {
    this.selLab.string = `${this.chosen.length}/${this._costNum}`;
    this.selLab.node.color = gEnoughColor(this.chosen.length >= this._costNum);
  }
}
