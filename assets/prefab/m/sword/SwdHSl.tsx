import { Card, DialogPage, Row, Text, VirtualList, view } from '#kit';
import SoulRow from '#prefab/m/role/swordH/com/SdHSLI';
import { SwdHSl } from '#s/m/swordH/v/SwdHSl';

export default view(
  SwdHSl,
  (self) => (
    <DialogPage size={[650, 860]}>
      <VirtualList
        ref={self.m_scroll}
        render={self.renderRow}
        item={SoulRow}
        size={[590, 710]}
        inset={10}
        ground={<Card deep />}
      >
        <Text node={self.nothing} fontSize={24} text="没有可镶嵌在此处的剑魂" />
      </VirtualList>
      <node size={[590, 44]}>
        <Text text="获取途径：" align="left" x={-286} />
        <Row name="sources" node={self.source} height={40} gap={24} anchor={[0, 0.5]} x={-170} />
        <Text ref={self.num} role="number" align="right" x={286} />
      </node>
    </DialogPage>
  ),
  { title: '选择剑魂' },
);
