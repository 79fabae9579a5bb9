import { RId } from '#s/m/redDot/RId';
import { PartnerSkinBase } from './PartnerSkinBase';

/** The skins of a fairy boy or girl. */
export class FairyBoySkin extends PartnerSkinBase {
  override readonly extendMark = 'level';
  override readonly linkBadge = RId.Xt_SkinExtTab;
}
