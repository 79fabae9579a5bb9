import { TextGraphic } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';

/** Has the engine draw the text on its node at once, instead of waiting for a shared picture. */
export class QRDFIX extends CmpBse {
  static override readonly settings: readonly string[] = ['useSysRichText', 'useSysLabel'];

  useSysRichText = true;
  useSysLabel = true;

  override onAttach(): void {
    this.getComponent(TextGraphic)?.refresh();
  }
}
