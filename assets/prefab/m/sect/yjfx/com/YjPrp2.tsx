/*
 * Shows the popup of a prop that is aimed at a rival. The use button sits in the rows of the list,
 * so the popup has no common one.
 */
import { BlockTouches } from '#engine';
import { art, Btn, Plate, Text, use, VirtualList, view } from '#kit';
import { RivalRow } from '#s/m/sect/yjfx/v/race/RivalRow';
import { YjPrp2 } from '#s/m/sect/yjfx/v/race/YjPrp2';
import { PropHead, UseAll } from './propParts';

/**
 * At 50 high with a gap of 2, four rows take 206 of the list's 212.
 */
const rival = view(RivalRow, (self) => (
  <node name="rival" size={[368, 50]}>
    <sprite src={art('white')} size={[368, 48]} opacity={18} />
    <Text ref={self.LabelName} name="LabelName" role="light" align="left" size={[220, 30]} x={-174} />
    <Btn name="BtnAttack" form="s" text="使用" width={100} x={124} onTap={self.attack} />
  </node>
));

/**
 * top is half the plate's height, 195 of 390, and has to change with it.
 */
export default view(YjPrp2, (self) => (
  <node name="YjPrp2" size={[400, 390]}>
    <Plate solid size={[400, 390]} y={38} with={[use(BlockTouches)]}>
      <PropHead self={self} top={195} />
      <VirtualList ref={self.sv} render={self.render} item={rival} size={[376, 212]} y={-26} gap={2} />
      <UseAll self={self} x={-100} y={-162} />
    </Plate>
  </node>
));
