import { CloseHint, Ribbon, view } from '#kit';
import { Celebration } from '#prefab/m/grade/celebration';
import { FayGet } from '#s/m/fairy/v/tips/FayGet';

export default view(FayGet, (self) => (
  <Celebration name="FayGet" onTap={self.colse}>
    <sprite name="elf" src="i/m/gem/guard" y={90} scale={1.5} />
    <node name="Anim" node={self.Anim} y={90} scale={1.5} />
    <Ribbon width={500} y={-170} label={{ ref: self.LbName }} />
    <CloseHint width={280} y={-290} label={{ ref: self.time }} />
  </Celebration>
));
