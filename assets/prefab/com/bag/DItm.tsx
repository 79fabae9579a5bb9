import { Plate, Rich, view } from '#kit';
import { CountBar } from '#prefab/com/widgets';
import { DItm } from '#s/com/v/DItm';
import { ItemCell } from './BgItem';

export default view(DItm, (self) => (
  <Plate solid name="DItm" size={[320, 136]}>
    <ItemCell ref={self.cell} side={84} x={-86} y={16} />
    <CountBar ref={self.bar} size={[125, 24]} x={-86} y={-44} />
    <Rich name="attributes" ref={self.attrP} role="light" align="left" width={160} lineHeight={30} x={-8} />
  </Plate>
));
