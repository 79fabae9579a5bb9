/*
 * Dresses the shared award popup for `HSDGet` and adds an icon that starts inactive until code
 * switches it on.
 */
import { view } from '#kit';
import { AwardPopup } from '#prefab/com/timedAward';
import { HSDGet } from '#s/m/rahi/huanshou/v/com/HSDGet';

export default view(HSDGet, (self) => (
  <AwardPopup self={self} name="HSDGet">
    <sprite name="jpIcon" node={self.jpIcon} src="i/m/rahi/huanShou/jp" x={200} y={220} active={false} />
  </AwardPopup>
));
