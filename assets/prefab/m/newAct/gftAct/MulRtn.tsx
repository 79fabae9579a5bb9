import { art, BIG, BigPage, Btn, Card, COLOR, Row, Text, VirtualList, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { TaskRow } from '#prefab/com/widget/ActTaskItem';
import { MulRtn } from '#s/m/newAct/gftAct/v/invest/MulRtn';

const AMOUNT = { role: 'number', fontSize: 26 } as const;

export default view(MulRtn, (self) => (
  <BigPage name="MulRtn" grows="list">
    <ActivityHead time="none" ref={self.head} src="i/m/newAct/banner/invest" />
    <Card deep name="stake" size={[BIG.width, 140]}>
      <sprite src={art('medal-red')} size={[104, 104]} x={-258}>
        <Text ref={self.XDouble} role="title" fontSize={36} size={[84, 50]} />
      </sprite>
      <Row anchor={[0, 0.5]} height={36} x={-194} y={24}>
        <Text role="heading" text="投资" />
        <Text ref={self.XMoney} {...AMOUNT} />
      </Row>
      <Row name="Layout" anchor={[0, 0.5]} gap={4} height={36} x={-194} y={-24}>
        <Text role="heading" text="返还" />
        <Text ref={self.XFlYB} {...AMOUNT} fontSize={23} />
        <Text ref={self.XFlXY} {...AMOUNT} fontSize={23} />
      </Row>
      <Row name="ItmNd" node={self.ItmNd} height={32} gap={4} x={228} y={42}>
        <Text name="Limit" ref={self.Limit} fontSize={18} color={COLOR.red} />
        <sprite ref={self.ItmSP} size={[30, 30]} />
        <Text ref={self.ItmCost} role="number" />
      </Row>
      <Btn name="invest" node={self.investBtn} text="立即投资" x={228} y={-16} onTap={self.invest} />
      <Text name="invested" node={self.investedBtn} role="heading" fontSize={34} text="已投资" x={228} />
    </Card>
    <VirtualList ref={self.SV} render={self.onRenderList} item={<TaskRow />} stretch={0.35} size={[BIG.width, 596]} />
  </BigPage>
));
