import { ArrowBtn, Card, DialogPage, VirtualList, view } from '#kit';
import { VipPg } from '#s/m/vip/v/VipPg';
import line from './com/PgeItm';

export default view(VipPg, (self) => (
  <DialogPage name="VipPg" size={[650, 574]} gap={8}>
    <node name="level" size={[590, 130]}>
      <sprite ref={self.emblem} scale={0.7} />
      <ArrowBtn name="btnLeft" node={self.btnLeft} to="left" x={-256} onTap={self.turnLeft} />
      <ArrowBtn name="btnRight" node={self.btnRight} to="right" x={256} onTap={self.turnRight} />
    </node>
    <VirtualList
      ref={self.list}
      render={self.renderLine}
      item={line}
      size={[590, 340]}
      ground={<Card deep />}
      inset={12}
    />
  </DialogPage>
));
