import type { Label, Sprite } from '#engine';
import { Game } from '#m/sdk/Game';
import type { OtherGame } from '#m/sdk/host';
import { CmpBse } from '#m/ui/CmpBse';
// biome-ignore lint/style/noRestrictedImports: counts the device's visits.
import { storage } from '#m/uts/storage';
import { MoreGameTip } from './MoreGameTip';
import { showWebPicture } from './webPicture';

const TAPPED_KEY = '_tavrelMoreGameClick_';
const MOST_REMEMBERED = 30;

/** One of the platform's other games. */
export class MoreGameItem extends CmpBse {
  Sp!: Sprite;
  Titel!: Label;

  private itmeData: OtherGame | null = null;

  setD(game: OtherGame): void {
    this.itmeData = game;
    this.Titel.string = game.title ?? '';
    showWebPicture(this.Sp, game.icon);
  }

  open(): void {
    if (!this.itmeData) return;
    const { game_id, tunnel_id, jump_type, jump_appid, jump_path, preview_img } = this.itmeData;
    if (jump_type === 0) Game.I.jumpToOtherGame(jump_appid, jump_path);
    else MoreGameTip.show(preview_img);
    const tapped = storage.getJson<Record<number, 1>>(TAPPED_KEY) ?? {};
    Game.I.reportEvent({ type: 2, param: { game_id, tunnel_id, jump_appid, jump_path, uv: Number(!tapped[game_id]) } });
    if (Object.keys(tapped).length < MOST_REMEMBERED) storage.setJson(TAPPED_KEY, { ...tapped, [game_id]: 1 });
  }
}
