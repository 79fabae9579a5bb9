import type { RichText, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { showServerPicture } from '#s/m/activy/serverPicture';
import { ActNtN } from '#s/m/actNte/ActNtN';
import type { S2CGetMpFocusInfo } from '#types/proto';

/** What to follow. The gift for it waits at an entrance of its own. */
export class FocusMp extends CmpBse {
  Mp!: Sprite;
  descRichTxt!: RichText;

  private info: S2CGetMpFocusInfo | null = null;

  override onLoad(): void {
    this.addE(EId.On_S2CGetMpFocusInfo, this.onInfo);
    ActNtN.I.C2SGetMpFocusInfo(Game.I.game_id, Game.I.channel_id);
  }

  updateUi(): void {
    if (!this.info) return;
    showServerPicture(this.Mp, 'i/m/newAct/zhht/', this.info.ImgName);
    this.descRichTxt.string = this.info.Desc;
  }

  private onInfo(info: S2CGetMpFocusInfo): void {
    if (info.Tag) return;
    this.info = info;
    this.updateUi();
  }
}
