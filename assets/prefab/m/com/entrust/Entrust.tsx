import { Badge, Btn, Card, COLOR, Column, DialogPage, Row, Tabs, Text, VirtualList, view } from '#kit';
import { Head } from '#prefab/com/widgets';
import { Entrust } from '#s/m/com/entrust/v/Entrust';
import { EntrustIt } from '#s/m/com/entrust/v/EntrustIt';

const row = view(EntrustIt, (self) => (
  <Card name="EntrustIt" size={[590, 128]}>
    <Head ref={self.head} side={92} x={-230} />
    <Text ref={self.who} role="name" color={COLOR.text} align="left" size={[280, 32]} x={-168} y={34} />
    <Text ref={self.power} role="number" align="left" x={-168} />
    <Text ref={self.state} role="caption" fontSize={20} align="left" x={-168} y={-34} />
    <Btn name="ask" node={self.askBtn} text="委托" width={140} x={204} onTap={self.ask} />
    <Btn name="end" node={self.endBtn} text="终止" tone="red" width={140} x={204} onTap={self.end} />
  </Card>
));

export default view(Entrust, (self) => (
  <DialogPage name="Entrust" size={[650, 900]} grows="list">
    <node size={[590, 52]}>
      <Tabs texts={['委托列表', '委托信息']} tabWidth={170} onChange={self.onTog} />
      <Badge node={self.RDDele} x={166} y={18} active={false} />
    </node>
    <VirtualList ref={self.ListV} render={self.onListVRender} item={row} size={[590, 700]}>
      <Column node={self.nde_No} gap={16} active={false}>
        <sprite src="i/com/fn/friends" size={[86, 86]} />
        <Text ref={self.lbl_tip} role="heading" />
      </Column>
    </VirtualList>
    <Row node={self.nde_cnt}>
      <Text text="今日剩余委托次数：" />
      <Text ref={self.lbl_useDel} role="number" fontSize={24} />
    </Row>
    <Text node={self.nde_delgI} text="委托完成后，奖励将通过邮件送达" active={false} />
  </DialogPage>
));
