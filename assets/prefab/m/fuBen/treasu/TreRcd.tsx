import { Card, Column, DialogPage, Tabs, Text, VirtualList, view } from '#kit';
import { LinkText } from '#prefab/com/widgets';
import { TreRcd } from '#s/m/fuBen/treasu/v/TreRcd';

const row = (
  <Card name="TreRIt" size={[574, 92]}>
    <LinkText name="line" fontSize={21} align="left" width={534} x={-267} />
  </Card>
);

export default view(TreRcd, (self) => (
  <DialogPage name="TreRcd" size={[650, 820]}>
    <Tabs texts={['个人记录', '全服记录']} tabWidth={170} onChange={self.onTab} />
    <VirtualList
      ref={self.list}
      render={self.renderRow}
      item={row}
      size={[590, 670]}
      gap={4}
      inset={8}
      ground={<Card deep />}
    >
      <Column node={self.noRecord} gap={16} active={false}>
        <sprite src="i/m/fuBen/chest" size={[86, 86]} />
        <Text role="heading" text="暂无记录，快去挖出珍宝吧" />
      </Column>
    </VirtualList>
  </DialogPage>
));
