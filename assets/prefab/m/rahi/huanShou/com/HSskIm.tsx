/*
 * Wraps the shared skill cell with a tag, a text for the inactive state and an effect node. These
 * come after the cell, so they are drawn over it.
 */
import { Text, view } from '#kit';
import { SkillCell } from '#prefab/com/growth';
import { HSskIm } from '#s/m/rahi/huanshou/v/com/HSskIm';
import { Tag } from '../../parts';

export default view(HSskIm, (self) => (
  <node name="HSskIm" size={[84, 84]}>
    <SkillCell ref={self.cell} side={84} />
    <Tag name="exclusive" node={self.nExclusive} text="专属" x={-18} y={31} />
    <Text name="inactive" node={self.nInactive} role="count" text="未激活" />
    <node name="effect" node={self.nEffect} scale={1.5} />
  </node>
));
