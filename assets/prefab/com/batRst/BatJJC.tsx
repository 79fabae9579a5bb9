import type { NodeProps } from '#engine/markup';
import { art, COLOR, Column, Rich, Row, Strip, Text, type TextProps, view } from '#kit';
import { BatJJC } from '#s/m/result/v/ranked/BatJJC';
import { Ranked, RewardStrip } from './rankedParts';

type LineProps = NodeProps & { icon: string; caption?: string; value?: TextProps; change?: TextProps };

function RankLine({ icon, caption, value, change, ...props }: LineProps) {
  return (
    <Strip size={[590, 58]} {...props}>
      <sprite src={`i/com/fn/${icon}`} size={[50, 50]} x={-252} />
      <Text name="caption" text={caption} fontSize={24} align="left" x={-216} />
      <Text name="value" role="number" color="#c2570c" fontSize={30} size={[130, 42]} x={30} {...value} />
      <sprite name="arrow" x={130} />
      <Text name="change" role="number" color={COLOR.caption} fontSize={24} align="left" x={154} {...change} />
    </Strip>
  );
}

export default view(BatJJC, (self) => (
  <Ranked self={self}>
    <Row name="stars">
      {[0, 1, 2].map((index) => (
        <sprite node={self.stars[index]} src={art('star-on')} size={[52, 52]} />
      ))}
    </Row>
    <Rich name="description" ref={self.desRichText} width={560} fontSize={24} lineHeight={40} />
    <Column name="ranks" node={self.node_arena} height={124}>
      <RankLine node={self.lines[0]} icon="rank" />
      <RankLine node={self.lines[1]} icon="arena" />
    </Column>
    <RankLine
      node={self.NodeScore}
      icon="grade"
      caption="赛季积分:"
      value={{ ref: self.LabScore }}
      change={{ ref: self.LabAdd, color: COLOR.green }}
    />
    <RewardStrip self={self} />
  </Ranked>
));
