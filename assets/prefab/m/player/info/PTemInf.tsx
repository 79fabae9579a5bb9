import { BIG, BigPage, Card, Column, Grid, Heading, Text, view } from '#kit';
import { PTemInf } from '#s/m/player/info/v/ladder/PTemInf';
import TeamCell from '../com/PTemInfIt';

export default view(PTemInf, (self) => (
  <BigPage name="PTemInf" justify="center">
    <Column name="block" node={self.block} width={BIG.width} gap={8} active={false}>
      <node size={[BIG.width, 70]}>
        <sprite src="i/m/player/info/img_dwbt1" />
      </node>
      {['队伍1', '队伍2'].map((text, at) => (
        <Card size={[BIG.width, 452]}>
          <Heading text={text} y={196} />
          <Grid name={`team${at + 1}`} node={self.rows[at]} size={[616, 384]} y={-22}>
            {TeamCell}
          </Grid>
        </Card>
      ))}
    </Column>
    <Card deep name="noTeam" node={self.noTeam} size={[BIG.width, 980]} active={false}>
      <sprite src="i/m/player/info/img_dwbt1" y={60} />
      <Text role="caption" fontSize={26} text="该玩家尚未设置天梯队伍" y={-20} />
    </Card>
  </BigPage>
));
