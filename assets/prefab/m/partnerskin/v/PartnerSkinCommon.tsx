/*
 * Wraps the shared `SkinsOf` and binds it to `PartnerSkinCommon` as `page`.
 */
import { view } from '#kit';
import { SkinsOf } from '#prefab/com/skinPage';
import { PartnerSkinCommon } from '#s/m/partnerskin/v/PartnerSkinCommon';

export default view(PartnerSkinCommon, (self) => (
  <node name="PartnerSkinCommon">
    <SkinsOf ref={self.page} />
  </node>
));
