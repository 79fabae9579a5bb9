/*
 * Wraps the shared skin page and gives its `SknExtUp` to `SkinExtWin` as `page`.
 */
import { place, use, view } from '#kit';
import Page from '#prefab/com/skin/SknExtUp';
import { SknExtUp } from '#s/com/v/SknExtUp';
import { SkinExtWin } from '#s/m/partnerskin/v/SkinExtWin';

export default view(SkinExtWin, (self) => (
  <node name="SkinExtWin">{place(Page, { with: [use(SknExtUp, { ref: self.page })] })}</node>
));
