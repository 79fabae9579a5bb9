import type { Node, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import type { Pet2 } from '#types/proto';
import type { PetAni } from '../com/PetAni';
import type { PetChange } from '../com/PetChange';

/** Celebrates a mutation or an evolution: the new form, and the caps that it has raised. */
export class ClnTip extends CmpBse {
  static Show(before: Pet2, after: Pet2, title = 'img_bianyichenggong'): void {
    const callFunc = (node: Node) => node.need('', ClnTip).stData(before, after, title);
    UIMgr.I.createUi({ prefabName: 'p/m/pet/ClnTip', parent: GmMgr.I.topUI, callFunc });
  }

  title!: Sprite;
  figure!: PetAni;
  change!: PetChange;

  stData(before: Pet2, after: Pet2, title: string): void {
    setSprite(this.title, `i/m/pet/${title}`);
    this.figure.stData(after);
    this.figure.post.active = false;
    this.change.show(before, after);
  }
}
