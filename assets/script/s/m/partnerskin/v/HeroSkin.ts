/*
 * Holds back activation and star-up of a hero's skins until the player has the hero, and tells him
 * what to do first.
 */
import { Config } from '#m/cfg/Config';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { HeroM } from '#s/m/hero/HeroM';
import { RId } from '#s/m/redDot/RId';
import { isHeld } from '#s/m/skin/SInfo';
import { PartnerSkinBase } from './PartnerSkinBase';

/** The skins of one hero, which wait until he is owned. */
export class HeroSkin extends PartnerSkinBase {
  override readonly linkBadge = RId.Hero_SaintPan;

  override limitButtonUp(): boolean {
    if (HeroM.I.gHero(this.belongToId)) return false;
    const item = Config.I.Cfg_Hero[this.belongToId]?.UnLockItem ?? 0;
    // Sources help only while the unlocking item is lacking. With the item in hand, or none
    // configured, the hero himself must be activated.
    if (item && !isHeld(item)) showSources(item);
    else MsgToast.Show('请先激活对应英雄');
    return true;
  }
}
