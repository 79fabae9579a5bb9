import { art, Badge, Card, Text, view } from '#kit';
import { ToteHed } from '#s/m/pet/v/totem/ToteHed';

const SIDE = 104;

export default view(ToteHed, (self) => (
  <node name="ToteHed" size={[138, 156]}>
    <Card name="Bg" node={self.Bg} size={[136, 154]} />
    <node name="face" y={13}>
      <sprite name="k" ref={self.headBord} src={art('cell-0')} size={[SIDE, SIDE]} />
      <sprite name="portrait" ref={self.headSpr} size={[88, 88]} />
      <sprite name="type" ref={self.petType} scale={0.8} x={-36} y={40} />
      <sprite name="qua" ref={self.petQua} scale={0.7} x={34} y={42} />
      <sprite name="awaken" ref={self.awaken} scale={0.68} y={-36} active={false} />
      <sprite name="lockTag" node={self.lockTag} src={art('white')} color="#071820" opacity={120} size={[96, 96]} />
      <sprite name="tag" ref={self.tag} />
      <sprite name="active" node={self.avtiveTag} src={art('cell-chosen')} size={[SIDE, SIDE]}>
        <sprite src="i/com/g/img_ts_duigou" />
      </sprite>
      <Badge node={self.redS} x={52} y={-44} active={false} />
    </node>
    <Text name="name" ref={self.showName} role="name" fontSize={20} size={[124, 28]} y={-56} />
  </node>
));
