import { Card, Heading, VirtualList, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import line from '#prefab/m/newAct/com/FxGlIm';
import { ZDRatio } from '#s/m/newAct/zdkh/v/odds/ZDRatio';

const list = { item: line, gap: 4, inset: 8, ground: <Card deep /> };

export default view(ZDRatio, (self) => (
  <Popup self={self} name="ZDRatio" size={[600, 880]} title="概率公示">
    <Heading text="大奖" />
    <VirtualList name="big" ref={self.lists[0]} render={self.renderBig} size={[540, 200]} {...list} />
    <Heading text="其他奖励" />
    <VirtualList name="others" ref={self.lists[1]} render={self.renderOther} size={[540, 430]} {...list} />
  </Popup>
));
