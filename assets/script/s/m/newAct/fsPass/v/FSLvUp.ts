import type { Label, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { editionOf } from './editions';
import { FsPassM } from './FsPassM';

/** The pass has risen. It stays until it is tapped, and a further rise changes the level in it. */
export class FSLvUp extends CmpBse {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/newAct/fsPass/FSLvUp', GmMgr.I.topUI);
  }

  token!: Sprite;
  caption!: Label;
  level!: Label;

  override onLoad(): void {
    const { emblem, title } = editionOf(FsPassM.I.localType);
    setSprite(this.token, emblem);
    this.caption.string = `${title}升级`;
    this.addE(EId.On_FsPassData, this.draw);
    this.draw();
  }

  private draw(): void {
    this.level.string = FsPassM.I.passCheckData?.Level ?? 0;
  }
}
