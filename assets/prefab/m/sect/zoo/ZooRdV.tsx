import { Card, DialogPage, Heading, Row, view } from '#kit';
import { ZooRdV } from '#s/m/sect/zoo/v/pop/ZooRdV';

export default view(ZooRdV, (self) => (
  <DialogPage name="ZooRdV" size={[650, 520]}>
    <Heading text="最后一击" line={170} />
    <Card deep size={[590, 140]}>
      <Row node={self.killed} gap={14} height={110} />
    </Card>
    <Heading text="参与挑战" line={170} />
    <Card deep size={[590, 140]}>
      <Row node={self.shown} gap={14} height={110} />
    </Card>
  </DialogPage>
));
