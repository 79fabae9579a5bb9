import { DialogPage, Plate, Rich, Row, StepBtn, Text, view } from '#kit';
import { RlcFMD } from '#s/m/kuaFu/rlcFgt/v/RlcFMD';

export default view(RlcFMD, (self) => (
  <DialogPage name="RlcFMD" size={[600, 380]} buttons gap={26}>
    <Rich ref={self.tip} fontSize={25} width={520} />
    <Row>
      <StepBtn kind="minus" onTap={self.minus} />
      <Plate solid size={[160, 52]}>
        <Text name="count" ref={self.count} role="count" fontSize={28} />
      </Plate>
      <StepBtn kind="plus" onTap={self.plus} />
    </Row>
  </DialogPage>
));
