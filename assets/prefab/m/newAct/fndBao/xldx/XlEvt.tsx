import { art, Btn, COLOR, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import { XlEvt } from '#s/m/newAct/fndBao/xldx/v/XlEvt';

export default view(XlEvt, (self) => (
  <Popup self={self} name="XlEvt" size={[540, 620]} title="奇遇" gap={12}>
    <node size={[200, 160]}>
      <sprite src={art('rays')} color={COLOR.gold} size={[240, 240]} opacity={140} />
      <sprite ref={self.picture} />
    </node>
    <Text name="eventName" ref={self.eventName} role="heading" fontSize={30} />
    <Text ref={self.story} width={430} />
    <ItemRow node={self.rewards} side={84} />
    <Text ref={self.when} role="caption" />
    <Btn name="ok" text="知道了" onTap={self.colse} />
  </Popup>
));
