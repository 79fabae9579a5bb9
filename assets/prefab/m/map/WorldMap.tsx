import { art, Bar, Card, Paper, Ribbon, RoundBtn, Text, VirtualList, view } from '#kit';
import { TapVeil } from '#prefab/com/batRst/parts';
import { WorldMap } from '#s/m/stage/v/WorldMap';

const card = (
  <Card size={[590, 124]}>
    <sprite src={art('medal-teal')} size={[96, 96]} x={-228} />
    <sprite name="head" size={[78, 78]} x={-228} />
    <Text name="name" role="heading" fontSize={33} align="left" x={-162} y={22} />
    <Text name="range" role="caption" fontSize={20} align="right" x={138} y={20} />
    <Bar size={[300, 22]} x={-12} y={-26} label={{}} />
    <sprite name="passed" src={art('seal-passed')} x={218} />
    <sprite name="locked" src={art('lock')} x={218} />
    <sprite name="here" src={art('tag')} size={[110, 38]} x={218}>
      <Text role="light" text="闯关中" />
    </sprite>
  </Card>
);

export default view(WorldMap, (self) => (
  <node name="WorldMap">
    <TapVeil onTap={self.close} />
    <Paper name="panel" node={self.panel} size={[660, 900]}>
      <VirtualList ref={self.maps} render={self.renderMap} item={card} size={[600, 800]} y={-16} />
      <Ribbon tone="teal" text="世界地图" width={420} y={446} />
      <RoundBtn kind="close" x={306} y={430} onTap={self.close} />
    </Paper>
  </node>
));
