import type { Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import type { RHead } from '#s/com/RHead';
import { showPlayer } from '#s/m/player/info/showPlayer';

/** The portrait of a place's holder, which opens their card; a blank one for a free place. */
export class PlaceHead extends CmpBse {
  portrait!: RHead;
  blank!: Node;
  /** Takes the tap while there is no card to open. */
  onBlank: (() => void) | null = null;

  private userId = 0;

  show({ uId = 0, head = 0, headFrame = 0 } = {}, opensCard = true, needsFrame = false): void {
    this.userId = opensCard ? uId : 0;
    this.portrait.node.active = head > 0 && (headFrame > 0 || !needsFrame);
    this.blank.active = !this.portrait.node.active;
    if (this.portrait.node.active) this.portrait.draw(head, headFrame);
  }

  openUserInfo(): void {
    if (this.userId > 0) showPlayer(this.userId);
    else this.onBlank?.();
  }
}
