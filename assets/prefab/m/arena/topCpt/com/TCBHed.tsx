import { art, COLOR, Text, tappable, view } from '#kit';
import { Head } from '#prefab/com/widgets';
import { TCBHed } from '#s/m/arena/topCpt/v/scene/TCBHed';

export default view(TCBHed, (self) =>
  tappable(
    <node name="TCBHed" size={[216, 76]}>
      <sprite src={art('white')} size={[216, 76]} opacity={16} />
      <Head ref={self.head} side={64} x={-72} />
      <Text ref={self.nick} role="light" fontSize={19} align="left" size={[136, 26]} x={-32} y={15} />
      <Text
        ref={self.power}
        role="count"
        fontSize={18}
        color={COLOR.gold}
        align="left"
        size={[136, 26]}
        x={-32}
        y={-15}
      />
    </node>,
    { onTap: self.choose },
  ),
);
