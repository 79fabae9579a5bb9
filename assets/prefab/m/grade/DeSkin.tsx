/*
 * Wraps the shared SkinsOf page for DeSkin, which drives it through self.page.
 */
import { view } from '#kit';
import { SkinsOf } from '#prefab/com/skinPage';
import { DeSkin } from '#s/m/grade/v/skins/DeSkin';

export default view(
  DeSkin,
  (self) => (
    <node name="DeSkin">
      <SkinsOf ref={self.page} />
    </node>
  ),
  { defultTitle: '皮肤' },
);
