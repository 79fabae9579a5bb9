import { Btn, Card, Check, COLOR, DialogPage, Row, Text, VirtualList, view } from '#kit';
import { FnlRwd } from '#s/m/newAct/bhtm/v/FnlRwd';
import row from './com/FnlRIt';

export default view(FnlRwd, (self) => (
  <DialogPage name="FnlRwd" size={[650, 606]} gap={12}>
    <VirtualList
      ref={self.L_ListV}
      render={self.renderRow}
      item={row}
      lanes={4}
      gap={4}
      inset={16}
      ground={<Card deep />}
      size={[590, 372]}
    >
      <Text name="none" node={self.N_NoData} role="caption" text="暂无可选大奖" active={false} />
    </VirtualList>
    <Row height={70} gap={40}>
      <Check name="filter" ref={self.N_Choose} text="只看未获得" color={COLOR.text} onChange={self.filter} />
      <Btn name="choose" text="确定选择" onTap={self.confirm} />
    </Row>
  </DialogPage>
));
