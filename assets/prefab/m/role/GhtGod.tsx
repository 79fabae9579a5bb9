/*
 * Wraps the shared extension page in `GhtGod`. The inner `GhtGodPage` has its own bindings, and
 * the outer class reaches it through `self.page`.
 */
import { view } from '#kit';
import { ExtensionPage } from '#prefab/com/skinPage';
import { GhtGod } from '#s/m/role/ghost/v/skins/GhtGod';
import { GhtGodPage } from '#s/m/role/ghost/v/skins/GhtGodPage';

export default view(
  GhtGod,
  (self) => (
    <node name="GhtGod">
      {view(
        GhtGodPage,
        (page) => (
          <ExtensionPage self={page} src="i/m/role/huanShen/bg_jin" />
        ),
        { ref: self.page },
      )}
    </node>
  ),
  { defultTitle: '化神' },
);
