import { art, Btn, Text, Veil, view } from '#kit';
import { FSAct } from '#s/m/newAct/fsPass/v/FSAct';

export default view(FSAct, (self) => (
  <node name="FSAct">
    <Veil opacity={228} />
    <node name="ani" node={self.nAni} y={100} />
    <sprite src={art('dais')} y={-60} />
    <sprite name="token" ref={self.token} size={[200, 200]} y={100} />
    <Text name="caption" ref={self.caption} role="title" fontSize={50} y={330} />
    <Btn name="ok" node={self.bOk} form="l" width={240} label={{ ref: self.tTips }} y={-290} onTap={self.colse} />
  </node>
));
