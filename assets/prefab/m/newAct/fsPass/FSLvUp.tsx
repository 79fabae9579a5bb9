import { art, CloseHint, Plate, Text, view } from '#kit';
import { Celebration } from '#prefab/m/grade/celebration';
import { FSLvUp } from '#s/m/newAct/fsPass/v/FSLvUp';

export default view(FSLvUp, (self) => (
  <Celebration name="FSLvUp" onTap={self.colse}>
    <sprite src={art('dais')} y={-70} />
    <sprite name="token" ref={self.token} size={[200, 200]} y={110} />
    <Text name="caption" ref={self.caption} role="title" fontSize={54} y={330} />
    <Plate solid size={[300, 76]} y={-170}>
      <Text role="light" fontSize={26} text="当前等级" x={-50} />
      <Text name="level" ref={self.level} role="title" fontSize={44} x={70} y={1} />
    </Plate>
    <CloseHint y={-300} />
  </Celebration>
));
