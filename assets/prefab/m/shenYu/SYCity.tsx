import { CloseHint, Text, view } from '#kit';
import { Celebration } from '#prefab/m/grade/celebration';
import { SYCity } from '#s/m/newAct/shenYu/v/season/SYCity';

export default view(SYCity, (self) => (
  <Celebration name="SYCity" onTap={self.colse}>
    <Text role="title" text="欢迎加入" y={330} />
    <sprite name="SpriteBg1" ref={self.SpriteBg1} y={90} />
    <sprite name="SpriteIcon" ref={self.SpriteIcon} y={90} scale={1.7} />
    <sprite name="SpriteName" ref={self.SpriteName} y={-110} scale={1.6} />
    <Text role="light" fontSize={24} text="与阵营同伴并肩作战，共争神域" y={-190} />
    <CloseHint y={-420} />
  </Celebration>
));
