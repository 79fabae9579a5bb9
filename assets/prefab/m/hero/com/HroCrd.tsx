/*
 * Lays out a hero card of 88 by 120 and makes its whole node one tap target. The quality sprite is
 * drawn at half scale, so 168 by 232 becomes 84 by 116 and stays inside the border.
 */
import { art, Plate, Text, tappable, view } from '#kit';
import { HroCrd } from '#s/m/hero/v/HroCrd';

export default view(HroCrd, (self) =>
  tappable(
    <node name="HroCrd" size={[88, 120]}>
      <sprite name="iQuality" ref={self.iQuality} size={[168, 232]} scale={0.5} />
      <sprite name="iIcon" ref={self.iIcon} size={[72, 96]} y={4} />
      <Plate solid size={[80, 26]} y={-43}>
        <Text name="tName" ref={self.tName} role="light" fontSize={19} size={[76, 24]} />
      </Plate>
      <sprite name="iBorder" ref={self.iBorder} size={[88, 120]} />
      <sprite name="nFight" node={self.nFight} src={art('tag')} size={[34, 28]} x={-26} y={44}>
        <Text role="count" fontSize={19} text="战" />
      </sprite>
    </node>,
    { onTap: self.onTap },
  ),
);
