import type { Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { withChildView } from '#s/com/childView';
import type { ItemData } from '#types/proto';

/** The mark of the ladder's token on a reward's cell. */
export class TTBgItem extends CmpBse {
  /** Of several cells of the token only the one with the drop's count is marked. */
  static Show(cell: Node, { IId, N }: Pick<ItemData, 'IId' | 'N'>, tokenId = 0, tokenCount = 0): void {
    const isToken = tokenCount > 0 && IId === tokenId && N === tokenCount;
    if (!isToken && !cell.getChildByName('TTBgItem')) return;
    withChildView(cell, { name: 'TTBgItem', prefab: 'p/m/newAct/crosTTi/com/TTBgItem', type: TTBgItem }, (view) => {
      view.sp_flag.active = isToken;
    });
  }

  sp_flag!: Node;
}
