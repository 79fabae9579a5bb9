import { Btn, COLOR, DialogPage, Field, Row, Text, view } from '#kit';
import { Countdown } from '#prefab/com/widgets';
import { ClMdTm } from '#s/m/claWar/v/ClMdTm';

export default view(ClMdTm, (self) => (
  <DialogPage name="ClMdTm" size={[650, 450]} gap={22}>
    <Row gap={14}>
      <sprite src="i/m/claWar/flag" size={[100, 100]} />
      <Text text="当前名称：" />
      <Text ref={self.nameLab} role="name" fontSize={28} />
    </Row>
    <Field name="nameBox" ref={self.nameBox} width={460} />
    <Btn name="submit" node={self.renameBtn} text="改名" form="l" onTap={self.rename} />
    <Row node={self.lockNote} height={76}>
      <Text text="再次改名需等待" />
      <Countdown ref={self.countdown} color={COLOR.red} />
    </Row>
  </DialogPage>
));
