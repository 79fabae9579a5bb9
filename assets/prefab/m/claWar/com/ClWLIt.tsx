import { BIG, Btn, Card, COLOR, Rich, Text, tappable, view } from '#kit';
import { Head } from '#prefab/com/widgets';
import { ClWLIt } from '#s/m/claWar/v/ClWLIt';

export const clanRow = (width: number) =>
  view(ClWLIt, (self) => {
    const [left, right] = [128 - width / 2, width / 2 - 80];
    return (
      <Card name="ClWLIt" size={[width, 130]}>
        {tappable(<Head ref={self.head} side={88} x={left - 62} y={6} />, { onTap: self.openLeader })}
        <node node={self.vip} x={left - 62} y={-42} />
        <Rich ref={self.title} fontSize={24} align="left" x={left} y={36} />
        <Text text="战力" role="caption" fontSize={20} align="left" x={left} />
        <Text ref={self.power} role="number" align="left" x={left + 50} />
        <Text ref={self.declaration} fontSize={19} align="left" size={[width - 150, 28]} x={left} y={-36} />
        <Btn name="apply" node={self.states[0]} text="申请" tone="jade" form="s" x={right} y={14} onTap={self.apply} />
        <Text node={self.states[1]} role="heading" color={COLOR.greenInk} text="已申请" x={right} y={14} />
        <Text node={self.states[2]} role="heading" color={COLOR.caption} text="已满员" x={right} y={14} />
      </Card>
    );
  });

export default clanRow(BIG.width);
