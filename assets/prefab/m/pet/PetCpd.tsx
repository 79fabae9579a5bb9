import { art, Btn, Card, DialogPage, Row, StepBtn, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { PetCpd } from '#s/m/pet/v/compose/PetCpd';

export default view(PetCpd, (self) => (
  <DialogPage name="PetCpd" size={[650, 584]} gap={26}>
    <Card deep size={[590, 260]}>
      {[-210, -40].map((x, at) => (
        <node x={x}>
          <ItemCell named ref={self.materials[at]} y={14} />
          <Text ref={self.counts[at]} role="number" y={-68} />
        </node>
      ))}
      <Text role="heading" fontSize={44} text="+" x={-125} y={28} />
      <sprite src={art('arrow')} x={66} y={28} />
      <ItemCell named ref={self.result} side={112} x={186} y={12} />
    </Card>
    <Row gap={6}>
      <Btn name="min" text="最小" tone="paper" form="s" onTap={self.least} />
      <StepBtn kind="minus" onTap={self.less} />
      <sprite src={art('field')} size={[130, 48]}>
        <Text name="amount" ref={self.input} role="number" fontSize={26} text="0" />
      </sprite>
      <StepBtn kind="plus" onTap={self.more} />
      <Btn name="max" text="最大" tone="paper" form="s" onTap={self.most} />
    </Row>
    <Btn name="confirm" text="合成" form="l" onTap={self.compose} />
  </DialogPage>
));
