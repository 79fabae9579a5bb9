/*
 * Shares one panel between two lists, of which one is visible at a time. `showRank` and
 * `showBosses` store their data first and then call `showOnly`, whose count makes the list draw
 * its rows from that data.
 */
import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { CmpBse } from '#m/ui/CmpBse';
import type { SRKItemData } from '#s/m/com/sceneRanks';
import { SRKItem } from '#s/m/com/v/SRKItem';
import { type Dealer, HmRnIt } from './HmRnIt';

/** The folding panel on the left of a scene: a damage rank, or the bosses. */
export class SidePanel extends CmpBse {
  nde_leftUF!: Node;
  nde_leftF!: Node;
  lbl_UF!: Label;
  lbl_F!: Label;
  ranks!: List;
  bosses!: List;

  /**
   * Gets undefined when a free place is tapped.
   */
  onDealer = (_entry: Dealer | undefined) => {};

  private dealers: readonly Dealer[] = [];
  private monsters: readonly SRKItemData[] = [];
  private firstOwns = false;

  /**
   * `places` may exceed the entries: with 3 dealers and 5 places, rows 3 and 4 have no entry and
   * are drawn as free.
   */
  showRank(dealers: readonly Dealer[], { places = dealers.length, firstOwns = false } = {}): void {
    this.dealers = dealers;
    this.firstOwns = firstOwns;
    this.showOnly(this.ranks, '伤害排行', places);
  }

  /** A tap on one raises `On_Scene_ClickRankItem`. */
  showBosses(monsters: readonly SRKItemData[]): void {
    this.monsters = monsters;
    this.showOnly(this.bosses, '首领列表', monsters.length);
  }

  renderDealer(item: Node, index: number): void {
    const row = item.need('', HmRnIt);
    const entry = this.dealers[index];
    // Only row 0 can be the owner's.
    row.show(index, entry, this.firstOwns && !index);
    row.onTap = () => this.onDealer(entry);
  }

  renderBoss(item: Node, index: number): void {
    item.need('', SRKItem).uptDt(this.monsters[index]);
  }

  /**
   * Whatever the state before, exactly one of the two nodes is active afterwards.
   */
  flip(): void {
    this.nde_leftF.active = this.nde_leftUF.active;
    this.nde_leftUF.active = !this.nde_leftF.active;
  }

  private showOnly(shown: List, title: string, count: number): void {
    // Both labels get the title, so it stays right when the panel is flipped.
    this.lbl_UF.string = this.lbl_F.string = title;
    for (const list of [this.ranks, this.bosses]) list.node.active = list === shown;
    shown.numItems = count;
  }
}
