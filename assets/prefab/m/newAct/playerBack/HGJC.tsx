import { BIG, BigPage, Btn, Card, Grid, Rich, Strip, Text, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { HGJC } from '#s/m/newAct/playerBack/v/HGJC';

type Field = NonNullable<Parameters<typeof Text>[0]['ref']>;

function Bonus({ name, text, value }: { name: string; text: string; value: Field }) {
  return (
    <Strip name={name} size={[296, 72]}>
      <Text text={text} align="left" x={-134} />
      <Text ref={value} role="number" fontSize={30} align="right" x={134} />
    </Strip>
  );
}

export default view(HGJC, (self) => (
  <BigPage name="HGJC" grows="head">
    <ActivityHead rules ref={self.head} src="i/m/newAct/playerBack/idle" height={430}>
      <node name="beast" node={self.aniBox} y={-120} />
    </ActivityHead>
    <Card name="bonuses" size={[BIG.width, 540]}>
      <Rich ref={self.descLab} fontSize={24} lineHeight={34} width={580} align="center" y={196} />
      <Grid name="values" width={610} gap={16} y={36} justify="center">
        <Bonus name="idle" text="挂机收益提升" value={self.labSY} />
        <Bonus name="quick" text="快速挂机收益提升" value={self.ksgjLab} />
        <Bonus name="free" text="免费快速挂机次数" value={self.labTms} />
        <Bonus name="sold" text="可购买次数" value={self.labBuyTms} />
      </Grid>
      <Btn name="go" form="l" text="前往挂机" y={-178} onTap={self.go} />
    </Card>
  </BigPage>
));
