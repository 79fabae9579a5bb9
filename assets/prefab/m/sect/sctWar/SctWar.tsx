/*
 * Draws the war's map with seven cities and, under it, a card with two times and three buttons.
 * The index of a row in CITIES ties it to slots and cities, so both arrays in the component must
 * follow the same order.
 */
import { BigPage, Card, Picture, Text, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { Medal } from '#prefab/m/guanKa/GuanKa';
import { Dot } from '#prefab/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { WAR_RULES } from '#s/m/sect/sctWar/ids';
import { SctWar } from '#s/m/sect/sctWar/v/SctWar';
import { City } from './com/SctDec';

/** The layer and place of each city, in the order of their ids. */
const CITIES = [
  [1, -240, -230],
  [1, -80, -262],
  [1, 80, -230],
  [1, 240, -262],
  [2, -165, 34],
  [2, 165, 34],
  [3, 0, 280],
];

/**
 * The last row, index 6, becomes city7 at (0, 280) with layer 3, bound to slots[6] and cities[6].
 * The outer node takes the position while City stays at its origin, so a slot can be moved or
 * hidden without touching the city's own parts.
 */
export default view(SctWar, (self) => (
  <BigPage name="SctWar" grows="picture">
    <Picture src="i/m/sect/sctWar/board" height={860}>
      {CITIES.map(([layer, x, y], at) => (
        <node name={`city${at + 1}`} node={self.slots[at]} x={x} y={y}>
          <City ref={self.cities[at]} layer={layer} />
        </node>
      ))}
      <Help name="help" msgId={WAR_RULES} x={288} pin={{ top: 6 }} />
    </Picture>
    <Card size={[652, 126]}>
      <Text text="对阵" role="heading" fontSize={25} align="left" x={-304} y={24} />
      <Text ref={self.declareTime} role="number" align="left" size={[170, 28]} x={-240} y={24} />
      <Text text="争夺" role="heading" fontSize={25} align="left" x={-304} y={-24} />
      <Text ref={self.fightTime} role="number" align="left" size={[170, 28]} x={-240} y={-24} />
      <Medal name="leaders" icon="rank" text="宗主战力" x={36} onTap={self.showLeaders} />
      <Medal name="scores" icon="prize" text="积分奖励" x={148} onTap={self.showScores}>
        <Dot id={RId.Sect_SWGetPrize} x={36} y={44} />
      </Medal>
      <Medal name="award" icon="treasure" text="奖励预览" x={260} onTap={self.showPrizes} />
    </Card>
  </BigPage>
));
