import { DialogPage, RoundBtn, Row, Text, VirtualList, view } from '#kit';
import { DIALOG_ROW_WIDTH, TaskRow } from '#prefab/com/widget/ActTaskItem';
import { QMJL } from '#s/m/newAct/sggz/v/QMJL';

export default view(QMJL, (self) => (
  <DialogPage name="QMJL" size={[650, 806]} gap={8}>
    <Row height={56} gap={8}>
      <Text role="heading" text="全民总积分" />
      <Text name="total" ref={self.total} role="number" fontSize={30} text="0" />
      <RoundBtn kind="help" name="rules" onTap={self.showRules} />
    </Row>
    <VirtualList
      ref={self.list}
      render={self.renderRow}
      item={<TaskRow width={DIALOG_ROW_WIDTH} />}
      size={[DIALOG_ROW_WIDTH, 650]}
      gap={8}
    />
  </DialogPage>
));
