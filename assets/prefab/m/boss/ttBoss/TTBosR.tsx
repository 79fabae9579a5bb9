import { art, Card, COLOR, DialogPage, Plate, Row, Text, tappable, VirtualList, view } from '#kit';
import { TTBosH } from '#s/m/boss/v/ttBoss/rank/TTBosH';
import { TTBosR } from '#s/m/boss/v/ttBoss/rank/TTBosR';
import { TTBsRI } from '#s/m/boss/v/ttBoss/rank/TTBsRI';
import { StageTabs } from './com/parts';

const WIDTH = 580;

const head = view(TTBosH, (self) =>
  tappable(
    <node size={[96, 96]}>
      <sprite node={self.mark} src={art('cell-chosen')} size={[94, 94]} color="#ff5a2a" active={false} />
      <sprite src={art('medal-red')} size={[84, 84]} />
      <sprite ref={self.head} size={[66, 66]} />
    </node>,
    { onTap: self.tapped },
  ),
);

const row = view(TTBsRI, (self) => (
  <Card name="TTBsRI" size={[WIDTH, 104]}>
    <sprite ref={self.medal} x={-240} />
    <Text ref={self.place} role="number" fontSize={30} x={-240} />
    <Text ref={self.nick} role="name" align="left" size={[230, 32]} x={-190} y={18} />
    <Text ref={self.value} role="caption" align="left" size={[270, 28]} x={-190} y={-18} />
    <Text node={self.vacant} role="caption" text="虚位以待" fontSize={24} align="left" x={-190} />
    <sprite node={self.owner} src="i/m/boss/owner" x={62} y={20} />
    <Row node={self.rewards} anchor={[1, 0.5]} x={276} gap={6} scale={0.9} />
  </Card>
));

export default view(TTBosR, (self) => (
  <DialogPage name="TTBosR" size={[650, 960]}>
    <StageTabs tabWidth={176} refOf={(index) => self.stages[index]} onChange={self.onStage} />
    <Row height={104} gap={8}>
      <Text ref={self.bossName} role="heading" size={[150, 40]} />
      <VirtualList horizontal ref={self.heads} render={self.renderHead} item={head} size={[420, 104]} />
    </Row>
    <VirtualList ref={self.list} render={self.renderRow} item={row} size={[WIDTH, 620]} gap={6} />
    <Plate solid size={[WIDTH, 48]}>
      <Text name="ownRank" ref={self.ownRank} role="light" align="left" x={-270} />
      <Text ref={self.ownValue} role="light" color={COLOR.gold} align="right" x={270} />
    </Plate>
  </DialogPage>
));
