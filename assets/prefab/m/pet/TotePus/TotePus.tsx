import { Card, DialogPage, Scroll, Text, view } from '#kit';
import { LinkText } from '#prefab/com/widgets';
import { TotePus } from '#s/m/pet/v/totem/TotePus';

export default view(TotePus, (self) => (
  <DialogPage
    name="TotePus"
    size={[650, 750]}
    over={[
      <node name="item" node={self.item} size={[570, 132]} active={false}>
        <Text name="day" role="name" fontSize={22} align="left" x={-276} y={50} />
        <Text name="time" role="caption" align="right" x={276} y={50} />
        <Card name="bg" size={[570, 98]} y={-16}>
          <LinkText name="desc" width={530} fontSize={22} align="left" x={-265} />
        </Card>
      </node>,
    ]}
  >
    <Scroll content={self.content} size={[590, 670]} ground={<Card deep />} inset={8} />
  </DialogPage>
));
