import { BlockTouches } from '#engine';
import { Picture, Plate, Ribbon, Text, use, Veil, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { part } from '#prefab/m/arena/parts';
import { WMatch } from '#s/m/match/king/v/WMatch';
import { WZPlay } from '#s/m/match/king/v/WZPlay';
import players from './com/WZPlay';

export default view(WMatch, (self) => (
  <node name="WMatch">
    <Veil with={[use(Tap, { handler: self.dismiss })]} />
    <Picture src="i/com/vista/storm" size={[680, 440]} y={60} with={[use(BlockTouches)]}>
      {part(players, WZPlay, self.players, { y: -30 })}
      <Ribbon text="王者争霸" y={214} />
      <sprite ref={self.number} y={110} active={false} />
    </Picture>
    <Plate node={self.tipPlate} solid size={[420, 56]} y={-204}>
      <Text ref={self.words} role="light" fontSize={26} text="未能找到对手，点击空白处返回" />
    </Plate>
  </node>
));
