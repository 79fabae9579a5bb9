import { Card, Text, tappable, VirtualList, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { SYBFIt } from '#s/m/newAct/shenYu/v/widgets/SYBFIt';
import { SYBFLs } from '#s/m/newAct/shenYu/v/widgets/SYBFLs';

const buff = view(SYBFIt, (self) =>
  tappable(
    <Card name="SYBFIt" size={[576, 96]}>
      <node name="icon" node={self.icon} size={[76, 76]} x={-240} />
      <sprite name="sprNew" node={self.sprNew} src="i/com/g/img_font_xin" size={[20, 20]} x={-265} y={25} />
      <Text ref={self.bufname} role="name" align="left" x={-190} />
      <Text ref={self.time} role="number" align="right" x={274} />
    </Card>,
    { onTap: self.open },
  ),
);

export default view(SYBFLs, (self) => (
  <Popup self={self} name="SYBFLs" size={[650, 560]} title="神域增益">
    <VirtualList
      ref={self.list}
      render={self.renderBuff}
      item={buff}
      size={[592, 430]}
      inset={6}
      ground={<Card deep />}
    >
      <Text name="SpriteNo" node={self.SpriteNo} role="heading" text="暂无增益" active={false} />
    </VirtualList>
  </Popup>
));
