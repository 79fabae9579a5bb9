import { Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { CWDRIt } from '#s/m/ctyWar/v/war/CWDRIt';

export default view(CWDRIt, (self) => (
  <node name="CWDRIt" size={[576, 88]}>
    <sprite name="ground" opacity={90} ref={self.ground} size={[576, 88]} />
    <sprite name="medal" ref={self.medal} size={[60, 60]} x={-242} />
    <Text ref={self.place} role="number" fontSize={28} x={-242} />
    <Text ref={self.nick} size={[190, 32]} x={-104} />
    <Text ref={self.count} role="number" fontSize={24} x={36} />
    <ItemRow node={self.prizes} side={66} gap={8} x={182} />
  </node>
));
