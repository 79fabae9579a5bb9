import { Btn, Card, COLOR, Text, tappable, view } from '#kit';
import { Friten } from '#s/m/friend/v/Friten';
import { Face } from './parts';

const action = { form: 's', width: 132, active: false } as const;

export default view(Friten, (self) => (
  <Card name="Fritem" height={108}>
    {tappable(<Face ref={self.face} x={-86} />, { onTap: self.showCard })}
    <Text name="note" ref={self.note} role="name" color={COLOR.caption} x={240} />
    <node name="actions" node={self.actions} x={240}>
      <Btn {...action} name="give" tone="jade" text="赠送" onTap={self.give} />
      <Btn {...action} name="receive" text="接收" onTap={self.receive} />
      <Btn {...action} name="follow" tone="jade" text="关注" onTap={self.follow} />
      <Btn {...action} name="lift" tone="paper" text="移出" onTap={self.lift} />
      <Btn {...action} name="remove" tone="red" text="删除" onTap={self.remove} />
    </node>
  </Card>
));
