import { Card, DialogPage, Heading, Plate, Row, Text, VirtualList, view } from '#kit';
import { DIALOG_ROW_WIDTH, TaskRow } from '#prefab/com/widget/ActTaskItem';
import { ZDBK } from '#s/m/newAct/zdkh/v/ZDBK';
import goods from './com/ZDBKIt';

export default view(ZDBK, (self) => (
  <DialogPage name="ZDBK" size={[700, 980]} gap={8}>
    <VirtualList
      name="tasks"
      ref={self.tasks}
      render={self.renderTask}
      item={<TaskRow width={DIALOG_ROW_WIDTH} />}
      size={[DIALOG_ROW_WIDTH, 296]}
    />
    <Heading text="碎片兑换" />
    <VirtualList
      name="goods"
      ref={self.goods}
      render={self.renderGoods}
      item={goods}
      lanes={3}
      gap={8}
      size={[650, 480]}
      inset={8}
      ground={<Card deep />}
    />
    <Plate name="purse" solid size={[220, 46]}>
      <Row gap={6} height={36}>
        <sprite ref={self.currency} size={[34, 34]} />
        <Text ref={self.purse} role="count" fontSize={24} />
      </Row>
    </Plate>
  </DialogPage>
));
