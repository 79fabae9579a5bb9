import type { Label, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { showSources } from '#m/ui/showSources';
import { gSkinR } from '#m/uts/pictures';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { ShowNeedItem2 } from '#s/com/item/itemNeeds';
import { Needed } from '#s/com/v/Needed';
import { ensure } from '#s/m/bag/costs';

/** The item that a circle's next step takes: cell, quality, name and held/needed. */
export class CircleCost extends Needed {
  NodeSkill!: BgItem;
  LabelName!: Label;
  LabelNum!: Label;
  SpriteQua!: Sprite;

  /** True when enough is held. Otherwise the player is shown where to get it. */
  ensure(): boolean {
    return ensure(this.amount, showSources);
  }

  protected drawItem(): void {
    const { Name = '', Quality = 0 } = Config.I.GetCfgItem(this.itemId) ?? {};
    this.NodeSkill.fill({ IId: this.itemId }, { ...BARE, needLink: true });
    showDarkRainBow(Name, this.LabelName, Quality);
    setSprite(this.SpriteQua, gSkinR(Quality));
  }

  protected drawCount(): void {
    ShowNeedItem2(this.LabelNum, this.itemId, this.needNum);
  }
}
