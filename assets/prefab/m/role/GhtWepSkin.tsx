/*
 * Fits GhtWepSkin with the shared skin page, whose tabs are a copy of at most the first four
 * entries of SKIN_FIELDS.
 */
import { view } from '#kit';
import { SkinsOf } from '#prefab/com/skinPage';
import { SKIN_FIELDS } from '#s/com/v/SkinStrip';
import { GhtWepSkin } from '#s/m/role/ghost/v/skins/GhtWepSkin';

export default view(
  GhtWepSkin,
  (self) => (
    <node name="GhtWepSkin">
      <SkinsOf ref={self.page} tabs={SKIN_FIELDS.slice(0, 4)} src="i/m/role/huanShen/bg_huo" />
    </node>
  ),
  { defultTitle: '灵武皮肤' },
);
