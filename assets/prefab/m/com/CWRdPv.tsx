import { Card, DialogPage, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { CWRdPv } from '#s/m/ctyWar/v/war/CWRdPv';

export default view(CWRdPv, (self) => (
  <DialogPage name="CWRdPv" size={[640, 650]}>
    {[0, 1, 2].map((at) => (
      <Card size={[576, 162]}>
        <sprite src={`i/m/ctyWar/city${at + 1}`} size={[124, 124]} x={-210} />
        <Text ref={self.names[at]} role="heading" align="left" x={-128} y={50} />
        <ItemRow node={self.prizes[at]} side={86} anchor={[0, 0.5]} x={-128} y={-20} />
      </Card>
    ))}
    <Text ref={self.tip} role="caption" fontSize={21} />
  </DialogPage>
));
