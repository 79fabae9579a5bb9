/*
 * Stage cell for the horizontal list, tappable as a whole. The frame, lock, passed seal and dot
 * are separate nodes laid over the icon, and none starts hidden, so DmLCIt must set each one for
 * every stage it draws.
 */
import { art, Badge, Text, tappable, view } from '#kit';
import { DmLCIt } from '#s/m/kuaFu/drmLnd/v/DmLCIt';

export default view(DmLCIt, (self) =>
  tappable(
    <node name="DmLCIt" size={[122, 140]}>
      <sprite src={art('cell-4')} size={[102, 102]} y={14} />
      <sprite ref={self.icon} size={[92, 92]} y={14} />
      <sprite node={self.chosen} src={art('cell-chosen')} size={[102, 102]} y={14} />
      <sprite node={self.lock} src={art('lock')} y={14} />
      <sprite node={self.passMark} src={art('seal-passed')} scale={0.7} y={-8} />
      <Badge node={self.dot} x={42} y={55} />
      <Text ref={self.nameLab} role="heading" fontSize={23} y={-54} />
    </node>,
    { onTap: self.choose },
  ),
);
