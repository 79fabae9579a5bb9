import { art, Text, tappable, view } from '#kit';
import { ENTRY_SIZE } from '#prefab/com/scence/parts';
import { HmRnIt } from '#s/m/boss/v/rows/HmRnIt';

const text = { align: 'left', x: -40, size: [152, 26] } as const;

export default view(HmRnIt, (self) =>
  tappable(
    <node name="HmRnIt" size={[ENTRY_SIZE[0], 70]}>
      <sprite name="SpriteBg2" src={art('white')} size={[ENTRY_SIZE[0], 70]} opacity={16} />
      <sprite name="SpriteHead" ref={self.SpriteHead} size={[56, 56]} x={-80} />
      <sprite name="SpriteHeadBg" ref={self.SpriteHeadBg} size={[96, 96]} scale={0.69} x={-80} />
      <sprite name="SpriteRank" ref={self.SpriteRank} size={[32, 32]} x={-102} y={19} />
      <Text name="LabelBat" ref={self.LabelBat} role="light" fontSize={19} {...text} y={15} />
      <Text ref={self.value} role="count" {...text} y={-14} />
    </node>,
    { onTap: self.tapped },
  ),
);
