import { art, Card, DialogPage, Heading, Text, view } from '#kit';
import { Attrs } from '#prefab/com/growth';
import { RmDtl } from '#s/m/xiuXan/v/RmDtl';

export default view(RmDtl, (self) => (
  <DialogPage name="RmDtl" size={[650, 470]}>
    <Card deep size={[590, 170]}>
      <sprite src={art('cell-5')} size={[116, 116]} x={-216}>
        <sprite ref={self.icon} size={[102, 102]} />
      </sprite>
      <Text ref={self.stepName} role="heading" fontSize={34} align="left" x={-138} y={42} />
      <Text ref={self.state} align="right" x={272} y={42} />
      <Text ref={self.words} align="left" width={410} x={-138} y={-24} />
    </Card>
    <Heading label={{ ref: self.heading }} line={170} />
    <Attrs ref={self.attrs} columns={1} width={400} />
  </DialogPage>
));
