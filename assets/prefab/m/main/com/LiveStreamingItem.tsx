import { art, Badge, Card, COLOR, Text, tappable, view } from '#kit';
import { LiveStreamingItem } from '#s/m/main/v/platform/LiveStreamingItem';

export default view(LiveStreamingItem, (self) => (
  <Card name="LiveStreamingItem" width={590}>
    <Text ref={self.la_taskStr} role="name" color={COLOR.text} align="left" size={[380, 32]} x={-270} y={20} />
    <sprite ref={self.sp_price} x={-252} y={-22} />
    <Text ref={self.la_priceNum} role="number" align="left" x={-228} y={-22} />
    <sprite name="img_yilingqu" node={self.img_yilingqu} src={art('seal-claimed')} x={210} active={false} />
    {tappable(
      <node name="node_task" node={self.node_task} size={[130, 64]} x={210}>
        <sprite ref={self.sp_bg} />
        <Badge node={self.node_red} x={56} y={20} />
      </node>,
      { onTap: self.claim },
    )}
  </Card>
));
