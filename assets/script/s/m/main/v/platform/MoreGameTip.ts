import type { Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { showWebPicture } from './webPicture';

/** The preview picture of another game. */
export class MoreGameTip extends CmpBse {
  static show(address: string): void {
    if (!address) return;
    UIMgr.I.showPrefab('p/m/main/MoreGameTip', GmMgr.I.topUI, (node) =>
      showWebPicture(node.need('', MoreGameTip).Sp, address),
    );
  }

  Sp!: Sprite;
}
