import { Column, DialogPage, Row, Text, view } from '#kit';
import { BDFQZ } from '#s/m/newAct/yqyl/v/BDFQZ';

export default view(BDFQZ, (self) => (
  <DialogPage name="BDFQZ" size={[650, 414]} buttons>
    <Row gap={30} height={190}>
      <node name="head" size={[130, 130]} scale={1.3}>
        <sprite name="face" ref={self.iAvatar} size={[84, 84]} />
        <sprite name="frame" ref={self.iAvaBg} size={[96, 96]} />
      </node>
      <Column gap={14} size={[340, 170]} align="start" justify="center">
        <Row gap={20} height={36}>
          <Text name="L_Name" ref={self.L_Name} role="name" fontSize={27} />
          <node name="vip" node={self.iVip} size={[70, 30]} />
        </Row>
        <Row gap={10} height={30}>
          <Text text="战力" />
          <Text name="L_FV" ref={self.L_FV} role="number" />
        </Row>
        <Row gap={10} height={30}>
          <Text text="家族" />
          <Text name="L_Fam" ref={self.L_Fam} role="number" />
        </Row>
      </Column>
    </Row>
  </DialogPage>
));
