import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';

/** On a lobby button: takes the button's guide marker away once it has been tapped. */
export class TopBtn extends CmpBse {
  static override readonly settings: readonly string[] = ['typePos'];

  /** The lobby slot that the button stands for. */
  typePos = -1;

  override onLoad(): void {
    this.addE(EId.On_MainCity_BottomClick, this.onLobbyTap);
  }

  private onLobbyTap(slot: number): void {
    if (slot === this.typePos) this.node.getChildByName('initInfoViewGuide')?.destroy();
  }
}
