import { Plate, Text, tappable, view } from '#kit';
import { PHrCrd } from '#s/m/player/info/v/heroes/PHrCrd';
import { Tag } from './pageParts';

export default view(PHrCrd, (self) =>
  tappable(
    <node name="PHrCrd" size={[68, 100]}>
      <sprite name="iQuality" ref={self.iQuality} size={[168, 240]} scale={0.4} />
      <sprite name="iIcon" ref={self.iIcon} size={[57, 76]} y={6} />
      <Plate solid size={[66, 24]} y={-35}>
        <Text name="tName" ref={self.tName} role="light" fontSize={18} size={[62, 24]} />
      </Plate>
      <sprite name="iBorder" ref={self.iBorder} size={[70, 100]} />
      <Tag name="nFight" node={self.nFight} text="战" x={-18} y={38} />
    </node>,
    { onTap: self.onTap },
  ),
);
