import { Card, DialogPage, Heading, Text, view } from '#kit';
import { SYSPartnerAdd } from '#s/m/newAct/shenYu/search/v/SYSPartnerAdd';

export default view(SYSPartnerAdd, (self) => (
  <DialogPage name="SYSPartnerAdd" size={[560, 380]}>
    <Heading label={{ ref: self.kind }} line={120} />
    <Card deep size={[480, 180]}>
      <Text name="names" ref={self.names} role="name" size={[440, 150]} />
    </Card>
    <Text role="caption" text="派出以上伙伴，可获得协力加成" />
  </DialogPage>
));
