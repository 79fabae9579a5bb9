/*
 * Shows the popup of a prop with a single use button; BlockTouches keeps taps on the plate from
 * reaching what lies beneath.
 */
import { BlockTouches } from '#engine';
import { Btn, Plate, use, view } from '#kit';
import { YjPrp1 } from '#s/m/sect/yjfx/v/race/YjPrp1';
import { PropHead, UseAll } from './propParts';

export default view(YjPrp1, (self) => (
  <Plate name="YjPrp1" solid size={[400, 210]} with={[use(BlockTouches)]}>
    <PropHead self={self} top={105} />
    <UseAll self={self} x={-100} y={-70} />
    <Btn name="use" form="s" text="使用" x={110} y={-70} onTap={self.use} />
  </Plate>
));
