import { art, COLOR, Plate, Text, view } from '#kit';
import { LevelUp } from '#s/com/notice/LevelUp';

/**
 * Announcements often come together, so each has a height of its own. From the top: the new level, a new function or pet,
 * the power in the middle, and below it what is worn, the name of a new map, a VIP level.
 */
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
