/*
 * Draws one skill icon in an 84 by 84 square with its state marks and the name below. The marks
 * start inactive, so a fresh icon shows none until its component turns them on.
 */
import { art, COLOR, Text, view } from '#kit';
import { PSItem } from '#s/com/pet/v/PSItem';

/**
 * The name lies at y -56, outside the 84 square, so a holder must leave room for it.
 */
export default view(PSItem, (self) => (
  <node name="PSItem" size={[84, 84]}>
    <sprite name="frame" ref={self.frame} src={art('cell-0')} size={[84, 84]} />
    <sprite name="icon" ref={self.icon} size={[68, 68]} />
    <sprite name="plus" node={self.plus} src={art('round-plus')} active={false} />
    <sprite name="blank" node={self.blank} src="i/m/pet/blankSkill" opacity={130} active={false} />
    <Text name="base" node={self.baseMark} role="count" color={COLOR.gold} text="天" x={-28} y={28} active={false} />
    <sprite name="lock" ref={self.lock} src={art('lock')} size={[26, 31]} x={28} y={-26} active={false} />
    <Text name="name" ref={self.skillName} role="name" fontSize={19} size={[104, 26]} y={-56} />
  </node>
));
