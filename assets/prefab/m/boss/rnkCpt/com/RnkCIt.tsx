import { art, Badge, Picture, Plate, Text, tappable, view } from '#kit';
import { RnkCIt } from '#s/m/boss/rnkCpt/v/RnkCIt';

export const CELL_SIZE = [184, 124] as const;

export default view(RnkCIt, (self) =>
  tappable(
    <Picture name="RnkCIt" ref={self.ground} size={CELL_SIZE}>
      <sprite ref={self.head} size={[80, 80]} x={-38} y={16} />
      <sprite ref={self.stateMark} x={48} y={20} />
      <Plate solid size={[168, 32]} y={-38}>
        <Text ref={self.bossName} role="light" size={[156, 28]} />
      </Plate>
      <sprite name="chosen" node={self.chosen} src={art('cell-chosen')} size={[178, 118]} />
      <Badge node={self.redDot} x={80} y={50} active={false} />
    </Picture>,
    { onTap: self.tapped },
  ),
);
