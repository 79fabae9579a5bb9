import { BIG, BigPage, Card, Column, Grid, Heading, Plate, Text, view } from '#kit';
import { Stand } from '#prefab/com/skinParts';
import { Vista } from '#prefab/m/rahi/parts';
import { PTemInf } from '#s/m/player/info/v/ladder/PTemInf';
import TeamCell from '../com/PTemInfIt';

export default view(PTemInf, (self) => (
  <BigPage
    name="PTemInf"
    grows="block/teams"
    over={
      <Vista
        name="noTeam"
        node={self.noTeam}
        mood="frost"
        size={[BIG.width, BIG.height]}
        pin={{ top: 640 - BIG.top, bottom: 640 + BIG.bottom }}
        active={false}
      >
        <Stand y={-110}>
          <sprite src="i/m/player/info/img_dwbt1" y={130} />
        </Stand>
        <Plate solid size={[400, 64]} y={-220}>
          <Text role="light" fontSize={27} text="该玩家尚未设置天梯队伍" />
        </Plate>
      </Vista>
    }
  >
    <Column name="block" node={self.block} width={BIG.width} gap={8} active={false}>
      <node size={[BIG.width, 70]}>
        <sprite src="i/m/player/info/img_dwbt1" />
      </node>
      <Column name="teams" size={[BIG.width, 912]} layout={{ resizeMode: 'children' }}>
        {['队伍1', '队伍2'].map((text, at) => (
          <Card size={[BIG.width, 452]}>
            <Heading text={text} pin={{ top: 12 }} />
            <Grid
              name={`team${at + 1}`}
              node={self.rows[at]}
              size={[616, 384]}
              align="stretch"
              pin={{ top: 56, bottom: 12 }}
            >
              {TeamCell}
            </Grid>
          </Card>
        ))}
      </Column>
    </Column>
  </BigPage>
));
