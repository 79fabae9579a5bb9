import { DialogPage, Row, Text, view } from '#kit';
import { FBInvt } from '#s/m/marry/v/tips/FBInvt';

export default view(FBInvt, (self) => (
  <DialogPage name="FBInvt" size={[650, 410]} buttons gap={16}>
    <Row gap={24}>
      <sprite src="i/m/marry/heart" size={[104, 104]} />
      <Text name="words" ref={self.words} fontSize={26} lineHeight={40} align="left" />
    </Row>
    <Row gap={4}>
      <Text name="countdown" ref={self.countdown} role="number" fontSize={26} />
      <Text role="caption" fontSize={22} text="秒后自动接受" />
    </Row>
  </DialogPage>
));
