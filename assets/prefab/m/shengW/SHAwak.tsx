import type { NodeProps } from '#engine/markup';
import { art, Card, DialogPage, Heading, Rich, Row, Text, view } from '#kit';
import { NeedCell } from '#prefab/com/growth';
import { FullMark, MainBtn } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { SHAwak } from '#s/m/newAct/shengW/v/SHAwak';

function Level({ children, ...props }: NodeProps) {
  return (
    <Card deep size={[270, 196]} {...props}>
      <Rich name="RichName" fontSize={24} y={68} />
      <Text name="attrs" role="number" fontSize={22} lineHeight={32} y={-20} />
      {children}
    </Card>
  );
}

export default view(
  SHAwak,
  (self) => (
    <DialogPage name="SHAwak" size={[650, 760]} gap={10}>
      <Power ref={self.power} />
      <Row name="levels" height={200} gap={44}>
        <Level name="node1" node={self.node1} />
        <Level name="node2" node={self.node2}>
          <sprite src={art('arrow')} size={[28, 40]} x={-157} />
        </Level>
      </Row>
      <FullMark node={self.spriteFull} text="圣痕已满级" scale={0.8} />
      <Card name="nodeNo" node={self.nodeNo} size={[570, 196]}>
        <Heading text="觉醒条件" y={70} />
        <Text role="body" text="已穿戴圣物强化等级总和" x={-130} y={14} />
        <Text name="Label1" ref={self.strengthSum} role="number" fontSize={26} x={-130} y={-28} />
        <NeedCell ref={self.material} x={180} y={-26} scale={0.9} />
      </Card>
      <MainBtn name="btn" node={self.btn} text="觉醒" onTap={self.onAwake} />
    </DialogPage>
  ),
  { title: '圣痕觉醒' },
);
