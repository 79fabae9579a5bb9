import { art, Badge, Btn, Card, DialogPage, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { XRJL } from '#s/m/newAct/qlxr/v/XRJL';

export default view(XRJL, (self) => (
  <DialogPage name="XRJL" size={[650, 460]} gap={18}>
    <Text ref={self.text} role="heading" />
    <Card deep size={[580, 160]}>
      <ItemRow node={self.items} side={98} gap={16} />
    </Card>
    <node name="foot" size={[580, 84]}>
      <Btn name="press" node={self.btn} form="l" label={{ ref: self.btnText }} onTap={self.press}>
        <Badge node={self.red} x={104} y={26} />
      </Btn>
      <sprite name="got" node={self.got} src={art('seal-claimed')} />
    </node>
  </DialogPage>
));
