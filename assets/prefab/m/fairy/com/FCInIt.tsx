import { art, Plate, Text, tappable, view } from '#kit';
import { FCInIt } from '#s/m/fairy/v/gear/FCInIt';

export default view(FCInIt, (self) =>
  tappable(
    <node name="FCInIt" size={[84, 84]}>
      <sprite src={art('medal-teal')} size={[80, 80]} />
      <sprite name="iIcon" ref={self.iIcon} size={[56, 56]} />
      <sprite name="nLock" node={self.nLock} src={art('lock')} />
      <sprite name="nSelect" node={self.nSelect} src={art('head-ring')} size={[98, 98]} />
      <Text name="tLv" ref={self.tLv} role="count" fontSize={18} y={-24} />
      <Plate solid name="iBgName" node={self.iBgName} size={[118, 28]} y={-56}>
        <Text name="tName" ref={self.tName} role="name" fontSize={18} />
      </Plate>
    </node>,
  ),
);
