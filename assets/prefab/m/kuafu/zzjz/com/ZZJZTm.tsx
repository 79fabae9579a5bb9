import { COLOR, Text, view } from '#kit';
import { ZZJZTm } from '#s/m/kuaFu/zzjz/v/ZZJZTm';

export default view(ZZJZTm, (self) => (
  <node name="ZZJZTm" size={[90, 90]}>
    <sprite ref={self.frame} size={[90, 90]} />
    <sprite ref={self.qualityMark} size={[76, 76]} />
    <sprite ref={self.head} size={[76, 76]} />
    <Text ref={self.gradeLab} role="count" color={COLOR.gold} fontSize={18} align="left" x={-41} y={-32} />
    <Text ref={self.levelLab} role="count" fontSize={18} align="right" x={41} y={-32} />
    <Text node={self.titleMark} role="title" fontSize={20} text="推荐" y={52} active={false} />
    <Text ref={self.nameLab} role="light" y={-58} active={false} />
  </node>
));
