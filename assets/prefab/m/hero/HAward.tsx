import { view } from '#kit';
import { AwardPopup } from '#prefab/com/timedAward';
import { HAward } from '#s/m/hero/v/HAward';
import { QualityMark } from './parts';

export default view(HAward, (self) => (
  <AwardPopup self={self} name="HAward">
    <QualityMark ref={self.mark} x={-120} y={-190} scale={1.15} />
  </AwardPopup>
));
