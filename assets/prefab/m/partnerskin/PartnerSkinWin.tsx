/*
 * Mounts `PartnerSkinWin` on a bare node and binds nothing.
 */
import { view } from '#kit';
import { PartnerSkinWin } from '#s/m/partnerskin/v/PartnerSkinWin';

export default view(PartnerSkinWin, () => <node name="PartnerSkinWin" />);
