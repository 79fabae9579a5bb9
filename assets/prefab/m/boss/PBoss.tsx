import { art, Picture, Text, VirtualList, view } from '#kit';
import { PBoss } from '#s/m/boss/v/PBoss';
import row from './com/BOSSIt';
import { SubPage } from './parts';

export default view(PBoss, (self) => (
  <node name="PBoss">
    <SubPage grows="list">
      <Picture ref={self.vista} height={240}>
        <sprite src={art('dais')} x={160} y={-74} scale={0.62} />
        <node name="figure" node={self.figure} x={160} y={-68} scale={0.92} />
        <Text ref={self.title} role="title" fontSize={52} align="left" x={-300} y={60} />
      </Picture>
      <VirtualList ref={self.listV} render={self.onListVRender} item={row} stretch={0.5} size={[652, 676]} gap={6} />
    </SubPage>
  </node>
));
