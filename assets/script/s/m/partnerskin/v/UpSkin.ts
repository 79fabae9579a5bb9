import { PartnerSkinBase } from './PartnerSkinBase';

/** The skins of every type that has no page of its own: mounts, wings, weapons and the other lines. */
export class UpSkin extends PartnerSkinBase {
  override readonly BgItemShowSSR = 1;
  override readonly showsTotals = true;
}
