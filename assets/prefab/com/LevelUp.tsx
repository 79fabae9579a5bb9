import { art, COLOR, Plate, Text, view } from '#kit';
import { LevelUp } from '#s/com/notice/LevelUp';

export default view(LevelUp, (self) => (
  <node name="LevelUp">
    <node name="animation" node={self.nAnim} y={-75} />
    <Plate solid name="levels" node={self.levels} size={[300, 68]} y={-25} active={false}>
      <Text name="old" ref={self.tOldLv} role="count" fontSize={36} color={COLOR.light} x={-84} />
      <sprite src={art('arrow')} />
      <Text name="new" ref={self.tNewLv} role="count" fontSize={44} color="#46ff69" x={84} />
    </Plate>
  </node>
));
