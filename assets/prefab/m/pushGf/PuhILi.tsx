import { Badge, Grid, Picture, Plate, Text, tappable, use, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { TimeDw } from '#s/com/TimeDw';
import { PuhILi } from '#s/m/pushGf/v/PuhILi';

export default view(PuhILi, (self) => (
  <Popup self={self} name="PuhILi" size={[650, 450]} title="限时礼包" label={{ ref: self.title }}>
    <Picture src="i/com/top/moon" size={[590, 360]}>
      <Plate size={[560, 330]} />
      <Grid name="layout" node={self.layout} width={120} gap={0} padding={[15, 0]} justify="center" scale={1.35} />
      {tappable(
        <node name="puhGIn" node={self.template} size={[90, 118]} active={false}>
          <sprite name="icon" size={[68, 68]} y={22}>
            <Badge x={26} y={26} />
          </sprite>
          <Text name="name" role="light" fontSize={17} size={[86, 24]} y={-26} />
          <Text name="timedw" role="count" fontSize={16} color="#6cf08a" y={-48} with={[use(TimeDw)]} />
        </node>,
      )}
    </Picture>
  </Popup>
));
