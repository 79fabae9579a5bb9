import { Btn, Card, DialogPage, Row, Text, VirtualList, view } from '#kit';
import { SYRept } from '#s/m/newAct/shenYu/v/report/SYRept';
import item from './SYRtIt';

export default view(SYRept, (self) => (
  <DialogPage name="SYRept" size={[650, 860]}>
    <Text name="SpriteNo" node={self.SpriteNo} role="heading" text="暂无战报" active={false} />
    <VirtualList
      ref={self.scrollview}
      render={self.onRenderList}
      item={item}
      size={[596, 690]}
      inset={6}
      ground={<Card deep />}
    />
    <Row height={62} gap={40}>
      <Btn name="btn_oneKeyDelete" tone="red" text="删除已读" onTap={self.deleteRead} />
      <Btn name="btn_oneKeyRead" text="一键已读" onTap={self.readAll} />
    </Row>
  </DialogPage>
));
