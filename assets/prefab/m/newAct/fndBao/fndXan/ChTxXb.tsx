import { view } from '#kit';
import { ChTxXb } from '#s/m/newAct/fndBao/v/draw/ChTxXb';

const CLOUDS = [
  { x: -280, y: -210, scale: 0.42 },
  { x: 270, y: -220, scale: 0.46 },
  { x: -300, y: 190, scale: 0.26 },
  { x: 300, y: 210, scale: 0.24 },
];

export default view(ChTxXb, (self) => (
  <node name="ChTxXb">
    {CLOUDS.map(({ scale, ...at }, index) => (
      <node name={`cld${index + 1}`} node={self.clouds[index]} {...at}>
        <sprite src="i/com/g/bg_yun" scale={scale} opacity={200} />
      </node>
    ))}
  </node>
));
