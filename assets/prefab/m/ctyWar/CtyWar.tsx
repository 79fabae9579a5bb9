import { art, BigPage, Card, Picture, Plate, RoundBtn, Text, view } from '#kit';
import { Medal } from '#prefab/m/guanKa/GuanKa';
import { CtyWar } from '#s/m/ctyWar/v/CtyWar';

/** The layer and place of each city, in the order of their ids. */
const CITIES = [
  [1, -240, -262],
  [1, -80, -232],
  [1, 80, -262],
  [1, 240, -232],
  [2, -160, 30],
  [2, 160, 30],
  [3, 0, 270],
];

export default view(CtyWar, (self) => (
  <BigPage name="CtyWar" grows="picture">
    <Picture src="i/m/ctyWar/board" height={860}>
      {CITIES.map(([layer, x, y], at) => (
        <node name={`city${at + 1}`} node={self.cities[at]} x={x} y={y}>
          <sprite src={art('dais')} size={[150 + 20 * layer, 42 + 6 * layer]} y={-26} />
          <sprite src={`i/m/ctyWar/city${layer}`} anchor={[0.5, 0]} y={-34} />
          <Plate solid size={[136, 38]} y={-58}>
            <Text ref={self.names[at]} role="title" fontSize={25} />
          </Plate>
          <sprite name="nZhanling" src="i/m/ctyWar/held" x={-44} y={66} active={false} />
        </node>
      ))}
      <RoundBtn kind="help" x={288} pin={{ top: 6 }} onTap={self.showRules} />
    </Picture>
    <Card size={[652, 126]}>
      <Text text="宣战时间" role="heading" fontSize={25} align="left" x={-304} y={24} />
      <Text ref={self.declareTime} role="number" align="left" x={-192} y={24} />
      <Text text="争夺时间" role="heading" fontSize={25} align="left" x={-304} y={-24} />
      <Text ref={self.fightTime} role="number" align="left" x={-192} y={-24} />
      <Medal name="rank" icon="rank" text="击败排名" x={144} onTap={self.showRank} />
      <Medal name="award" icon="prize" text="奖励预览" x={256} onTap={self.showPrizes} />
    </Card>
  </BigPage>
));
