import type { Node, RichText, Sprite } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { ActM } from '#s/m/activy/ActM';
import { openActivity } from '#s/m/activy/EntranceByType';
import { ENTRANCE_KIND } from '#s/m/activy/kinds';
import { showServerPicture } from '#s/m/activy/serverPicture';
import { ActNtN } from '#s/m/actNte/ActNtN';
import type { S2CGetMpFocusInfo } from '#types/proto';

const giftId = () => ActM.I().getTypeActivitys(ENTRANCE_KIND.follow)[0] ?? 0;

/** What to follow. The gift for it waits at an entrance of its own. */
export class FocusMp extends CmpBse {
  Mp!: Sprite;
  descRichTxt!: RichText;
  gift!: Node;

  private info: S2CGetMpFocusInfo | null = null;

  override onLoad(): void {
    E.I.addE(EId.On_S2CGetMpFocusInfo, this.onInfo, this);
    ActNtN.I.C2SGetMpFocusInfo(Game.I.game_id, Game.I.channel_id);
  }

  updateUi(): void {
    this.gift.active = giftId() > 0;
    if (!this.info) return;
    showServerPicture(this.Mp, 'i/m/newAct/zhht/', this.info.ImgName);
    this.descRichTxt.string = this.info.Desc;
  }

  openGift(): void {
    openActivity(giftId());
  }

  private onInfo(info: S2CGetMpFocusInfo): void {
    if (info.Tag) return;
    this.info = info;
    this.updateUi();
  }
}
