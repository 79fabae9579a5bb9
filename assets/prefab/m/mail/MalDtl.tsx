import { Btn, Card, COLOR, DialogPage, Heading, Scroll, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { MalDtl } from '#s/m/mail/v/MalDtl';

export default view(MalDtl, (self) => (
  <DialogPage name="MalDtl" size={[650, 658]} gap={8}>
    <node name="head" size={[590, 76]}>
      <sprite src="i/com/fn/mail" scale={0.8} x={-256} />
      <Text
        ref={self.subject}
        role="name"
        fontSize={26}
        color={COLOR.text}
        align="left"
        size={[500, 36]}
        x={-210}
        y={16}
      />
      <Text ref={self.time} role="caption" fontSize={20} align="left" x={-210} y={-20} />
    </node>
    <Scroll size={[590, 222]} inset={18} ground={<Card deep />}>
      <Text ref={self.text} fontSize={24} lineHeight={36} width={550} horizontalAlign="left" />
    </Scroll>
    <Heading text="附件" />
    <node name="goods" size={[590, 132]}>
      <Scroll horizontal size={[590, 132]}>
        <ItemRow node={self.items} side={88} />
      </Scroll>
      <Text node={self.nothing} role="caption" fontSize={22} text="此邮件没有附件" />
      <sprite name="taken" node={self.taken} src="i/com/kit/seal-claimed" x={230} />
    </node>
    <node name="foot" size={[590, 76]}>
      <Btn name="btnClaim" node={self.btnClaim} form="l" text="领取" onTap={self.claim} />
      {/* It comes up under the finger that has claimed. */}
      <Btn name="btnDelete" node={self.btnDelete} form="l" tone="red" text="删除" onTap={self.remove} />
    </node>
  </DialogPage>
));
