import { Btn, DialogPage, Text, view } from '#kit';
import { TCPair } from '#s/m/arena/topCpt/v/TCPair';
import { Versus } from './com/versus';

export default view(TCPair, (self) => (
  <DialogPage name="TCPair" size={[650, 490]}>
    <Versus left={self.sides[0]} right={self.sides[1]} />
    <Text ref={self.note} />
    <node size={[590, 70]}>
      {[-170, 170].map((x, side) => (
        <Btn name={`back${side}`} node={self.backs[side]} tone="jade" text="支持" x={x} />
      ))}
      <Btn name="replay" node={self.btnReplay} text="观看回放" onTap={self.replay} />
    </node>
  </DialogPage>
));
