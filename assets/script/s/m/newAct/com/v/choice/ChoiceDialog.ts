import { instantiate, type Node, type Toggle } from '#engine';
import { MsgToast } from '#m/ui/MsgToast';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { BgItem } from '#s/com/item/BgItem';
import { BagM } from '#s/m/bag/BagM';

export interface Candidate {
  itemId: number;
  count: number;
}

/** Base of the dialogs in which one reward of several is marked and confirmed. */
export abstract class ChoiceDialog<Choice extends Candidate = Candidate> extends WinSm<WinFS1> {
  content!: Node;
  itemPre!: Node;
  tog!: Toggle;

  private readonly entries = new Map<Choice, Node>();
  private marked: Choice | undefined;

  confirmChoice(): void {
    if (!this.marked) {
      MsgToast.Show('请选择心仪的道具');
      return;
    }
    this.take(this.marked);
    this.colse();
  }

  showTip(): void {
    if (this.marked) BgItem.showTip(this.marked.itemId);
  }

  hideOwned(): void {
    for (const [choice, entry] of this.entries) {
      const isOwned = BagM.I.getNumByIId(choice.itemId) > 0 || Boolean(BagM.I.isActiveByItem(choice.itemId));
      entry.active = !(this.tog.isChecked && isOwned);
      if (!entry.active && choice === this.marked) this.mark(undefined);
    }
  }

  protected abstract take(choice: Choice): void;

  protected offer(choices: readonly Choice[], isMarked: (choice: Choice) => boolean): void {
    for (const choice of choices) {
      const entry = instantiate(this.itemPre);
      entry.active = true;
      this.content.addChild(entry, 0, `choice${choice.itemId}`);
      BgItem.of(entry.need('prop'))?.fill({ IId: choice.itemId, N: choice.count }, { needLink: false });
      entry.on('touchend', () => this.mark(choice), this);
      this.entries.set(choice, entry);
    }
    this.mark(choices.find(isMarked));
  }

  private mark(choice: Choice | undefined): void {
    this.marked = choice;
    for (const [other, entry] of this.entries) entry.need('sel').active = other === choice;
  }
}
