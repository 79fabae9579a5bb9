import { art, Btn, Card, COLOR, DialogPage, place, Rich, Row, Text, VirtualList, view } from '#kit';
import { TmMyPn } from '#s/m/pet/v/totem/TmMyPn';
import Head from './com/ToteHed';

const row = (
  <Card size={[584, 156]}>
    <node name="clk" size={[430, 156]} x={-77} />
    <node name="LabelHelp">
      <sprite src={art('cell-0')} size={[104, 104]} x={-210} />
      <sprite src={art('round-plus')} x={-210} />
      <Text text="点击设置外援宠物" color={COLOR.caption} align="left" x={-130} />
    </node>
    <node name="active">
      {place(Head, { name: 'head', x: -210 })}
      <Rich name="desc" fontSize={22} align="left" x={-136} />
      <Btn name="btn" form="s" tone="jade" text="收回" x={212} />
    </node>
  </Card>
);

export default view(TmMyPn, (self) => (
  <DialogPage name="TmMyPn" size={[650, 770]} gap={10}>
    <Text text="外援宠物可供家族成员激活图腾，不影响自己使用" fontSize={22} />
    <VirtualList ref={self.m_scroll} render={self.renderRow} item={row} size={[590, 496]} />
    <Row>
      <Text text="已设置外援：" />
      <Text name="helpNum" ref={self.helpNum} role="number" />
    </Row>
    <Btn name="confBtn" form="l" text="确定" leaves onTap={self.okEvent} />
  </DialogPage>
));
