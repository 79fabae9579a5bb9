import { BIG, BigPage, Btn, Card, Heading, Text, VirtualList, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { GdMary } from '#s/m/newAct/mayAct/v/GdMary';
import { Claimed } from '../../welfre/parts';
import row from './com/GdMrIt';

export default view(GdMary, (self) => (
  <BigPage name="GdMary" grows="couples/list">
    <ActivityHead counts="seconds" ref={self.head} src="i/m/newAct/banner/good-match" />
    <Card name="title" size={[BIG.width, 290]}>
      <Text name="note" ref={self.SM_Lb} width={580} y={100} />
      <node name="CHS" node={self.CHS} y={14} scale={1.4} />
      <Btn name="go" node={self.BT_Go} form="l" text="前往结缘" y={-88} active={false} onTap={self.goToMarry} />
      <Btn name="get" node={self.BT_Get} form="l" text="领取" y={-88} active={false} onTap={self.claim} />
      <Claimed node={self.YLQ} y={-84} />
    </Card>
    <Card name="couples" deep size={[BIG.width, 430]}>
      <Heading text="良缘榜" pin={{ top: 12 }} />
      <VirtualList
        ref={self.SV}
        render={self.onRenderList}
        item={row}
        size={[620, 350]}
        y={-24}
        pin={{ top: 60, bottom: 16 }}
      />
      <Text name="none" node={self.XWYD} text="虚位以待" role="heading" y={-20} active={false} />
    </Card>
  </BigPage>
));
