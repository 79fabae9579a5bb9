import { art, Badge, BIG, Btn, Card, COLOR, Text, view } from '#kit';
import { SYZGRI } from '#s/m/newAct/shenYu/activity/v/rows/SYZGRI';

const WIDTH = BIG.width - 16;
const side = { x: 244, y: -18 } as const;

export default view(SYZGRI, (self) => (
  <Card name="SYZGRI" size={[WIDTH, 108]}>
    <sprite name="medal" ref={self.medal} size={[60, 60]} x={-274} />
    <Text name="place" ref={self.place} role="heading" fontFamily="serif" x={-274} />
    <node name="node_head" node={self.node_head} scale={0.8} x={-196} />
    <sprite name="nullnode_head" ref={self.nullnode_head} size={[76, 76]} x={-196} />
    <node name="sp_vip" node={self.sp_vip} x={-196} y={-36} />
    <sprite name="zyicon" ref={self.zyicon} size={[40, 36]} x={-130} y={18} />
    <Text name="who" ref={self.who} role="name" color={COLOR.text} align="left" size={[220, 32]} x={-106} y={18} />
    <Text name="sect" ref={self.sect} role="caption" align="left" size={[250, 28]} x={-144} y={-20} />
    <Text name="value" ref={self.value} role="number" fontSize={24} align="right" size={[160, 32]} x={300} />
    <Btn name="click" node={self.click} form="s" text="领取" {...side}>
      <Badge node={self.img_redP} x={52} y={18} />
    </Btn>
    <Btn name="canyuclick" node={self.canyuclick} form="s" text="领取" {...side}>
      <Badge node={self.img_CanyredP} x={52} y={18} />
    </Btn>
    <Btn name="otherclick" node={self.otherclick} form="s" tone="paper" text="已发放" {...side} />
    <sprite name="received" node={self.received} src={art('seal-claimed')} scale={0.7} {...side} />
  </Card>
));
