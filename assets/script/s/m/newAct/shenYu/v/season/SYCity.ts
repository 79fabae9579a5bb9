import type { Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { getCityTotem, getCityTotemFrame, getCityTotemNamePath } from '../../gridTypes';
import { showSYSJDJ } from '../../openers';
import { ShenYM } from '../../ShenYM';

/** Presents the camp that the player belongs to. The season's first chest follows. */
export class SYCity extends CmpBse {
  SpriteIcon!: Sprite;
  SpriteBg1!: Sprite;
  SpriteName!: Sprite;

  override onLoad(): void {
    this.addE(EId.On_SYMap_Exit, () => super.colse());
    const camp = ShenYM.I.getCampId();
    setSprite(this.SpriteIcon, getCityTotem(camp));
    setSprite(this.SpriteBg1, getCityTotemFrame(camp));
    setSprite(this.SpriteName, getCityTotemNamePath(camp));
  }

  override colse(): void {
    super.colse();
    showSYSJDJ();
  }
}
