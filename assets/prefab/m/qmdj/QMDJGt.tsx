import { view } from '#kit';
import { AwardPopup } from '#prefab/com/timedAward';
import { QMDJGt } from '#s/m/qmdj/v/QMDJGt';
import { Diagram } from './diagram';

export default view(QMDJGt, (self) => (
  <AwardPopup self={self} name="QMDJGt" dais={false}>
    <Diagram node={self.diagram} y={90} scale={0.95} />
  </AwardPopup>
));
