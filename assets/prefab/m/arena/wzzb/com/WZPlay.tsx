import { view } from '#kit';
import { NamePlate, Stand, Vacant } from '#prefab/m/arena/parts';
import { WZPlay } from '#s/m/match/king/v/WZPlay';

export default view(WZPlay, (self) => (
  <node name="WZPlay" size={[620, 330]}>
    {[-180, 180].map((x, side) => (
      <Stand figure={self.figures[side]} x={x} y={-70}>
        {side === 1 && <Vacant node={self.unknown} />}
        <NamePlate
          first={{ ref: self.nicks[side], text: '神秘对手' }}
          second={{ ref: self.powers[side], text: '战力 ???' }}
          y={-58}
        />
      </Stand>
    ))}
    <sprite node={self.versus} src="i/m/arena/wzzb/versus" y={10} />
  </node>
));
