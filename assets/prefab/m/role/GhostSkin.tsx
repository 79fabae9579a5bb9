/*
 * Hosts the shared skin page for `GhostSkin`, with the first four of `SKIN_FIELDS` as tabs, so
 * their order matters here.
 */
import { view } from '#kit';
import { SkinsOf } from '#prefab/com/skinPage';
import { SKIN_FIELDS } from '#s/com/v/SkinStrip';
import { GhostSkin } from '#s/m/role/ghost/v/skins/GhostSkin';

export default view(
  GhostSkin,
  (self) => (
    <node name="GhostSkin">
      <SkinsOf ref={self.page} tabs={SKIN_FIELDS.slice(0, 4)} src="i/m/role/huanShen/bg_jin" />
    </node>
  ),
  { defultTitle: 'Zorvan皮肤' },
);
