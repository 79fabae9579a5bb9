/*
 * Lays out the beast page: a picture with the beast and its level plate, then a sideways strip of
 * skills. The class gets its nodes through `self` and fills in the level, progress, note and
 * skills.
 */
import { art, Bar, BigPage, Card, Heading, Picture, Plate, place, Scroll, Text, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { BEAST_RULES } from '#s/m/sect/beast/ids';
import { SSSUI } from '#s/m/sect/beast/v/SSSUI';
import Skill from './com/ShnSIt';

/**
 * The skill tile in the strip is placed inactive, so it stays hidden until class code switches it
 * or a copy on. The beast node follows the dais in the tree and so draws over it.
 */
export default view(SSSUI, (self) => (
  <BigPage name="SSSUI" grows="picture">
    <Picture src="i/m/sect/fam/top_beast" size={[652, 660]}>
      <sprite src="i/m/sect/img_shenshou" pin={{ top: 24 }} />
      <Help msgId={BEAST_RULES.beast} x={-286} pin={{ top: 8 }} />
      <sprite src={art('dais')} y={-130} />
      <node name="beast" node={self.beast} scale={1.6} y={-110} />
      <Plate solid size={[628, 104]} pin={{ bottom: 12 }}>
        <Text ref={self.level} role="title" fontSize={44} x={-240} />
        <Bar ref={self.progress} tone="amber" size={[450, 26]} label={{ ref: self.progressText }} x={59} />
        <Text ref={self.note} role="light" color="#46ff69" align="left" x={-166} />
      </Plate>
    </Picture>
    <Heading text="神兽技能" />
    <Scroll horizontal centred content={self.skills} size={[652, 170]} gap={18} inset={8} ground={<Card deep />}>
      {place(Skill, { active: false })}
    </Scroll>
  </BigPage>
));
