import { art, Plate, Text, tappable, view } from '#kit';
import { HSkill } from '#s/m/hero/v/HSkill';

export default view(HSkill, (self) =>
  tappable(
    <node name="HSkill" size={[112, 124]}>
      <sprite name="face" node={self.face} src={art('cell-4')} size={[92, 92]} y={14}>
        <sprite name="iIcon" ref={self.iIcon} size={[78, 78]} />
        <Text name="tLevel" ref={self.tLevel} role="count" fontSize={18} align="right" x={40} y={-30} />
        <sprite name="sknExt" ref={self.sknExt} size={[34, 34]} x={-32} y={32} />
        <Plate solid node={self.nLimit} size={[92, 28]} zIndex={1}>
          <Text name="tLimit" ref={self.tLimit} role="light" fontSize={18} size={[86, 26]} />
        </Plate>
      </sprite>
      <Text name="tName" ref={self.tName} role="name" fontSize={20} size={[112, 26]} y={-48} />
    </node>,
    { onTap: self.onTap },
  ),
);
