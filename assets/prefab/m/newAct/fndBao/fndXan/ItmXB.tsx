import { art, view } from '#kit';
import { ItmXB } from '#s/m/newAct/fndBao/v/draw/ItmXB';
import { HuntPrize } from './com/FXItem';

/** How many stand in each row, the rarest on top. */
const ROWS = [1, 2, 3, 4];
const places = ROWS.flatMap((count, row) =>
  Array.from({ length: count }, (_, at) => ({ x: (at - (count - 1) / 2) * 148, y: 196 - row * 128 })),
);

export default view(ItmXB, (self) => (
  <node name="ItmXB">
    <sprite src={art('glow')} color="#ffd877" size={[640, 640]} opacity={90} />
    {places.map((at, index) => (
      <HuntPrize node={self.places[index]} {...at} />
    ))}
  </node>
));
