/** The pieces of the ladder's page. */
import { Btn, Card, Plate, Text, tappable, view } from '#kit';
import { Head } from '#prefab/com/widgets';
import { NamePlate, Stand, Vacant } from '#prefab/m/arena/parts';
import { TTiHero } from '#s/m/newAct/crosTTi/v/TTiHero';
import { TTiRival } from '#s/m/newAct/crosTTi/v/TTiRival';

export const rival = view(TTiRival, (self) => (
  <Card name="TTiRival" size={[314, 152]} active={false}>
    {tappable(<Head name="Head" ref={self.head} side={96} x={-94} y={10} />, { onTap: self.openCard })}
    <Plate solid size={[104, 32]} x={-94} y={-50}>
      <Text name="Rank" ref={self.rank} role="count" fontSize={19} />
    </Plate>
    <Text name="Name" ref={self.nick} role="name" fontSize={20} size={[180, 28]} x={54} y={46} />
    <Text name="FV" ref={self.power} role="number" fontSize={20} size={[180, 28]} x={54} y={14} />
    <Btn name="Btn" node={self.fightBtn} text="挑战" width={150} onTap={self.fight} x={54} y={-36} />
  </Card>
));

export const hero = (place: number) =>
  view(TTiHero, (self) => (
    <node name={`hero${place}`}>
      <Stand figure={self.Ani}>
        <Vacant node={self.No} />
      </Stand>
      <NamePlate first={{ ref: self.nick }} second={{ ref: self.FV }} y={-56}>
        <sprite src={`i/com/g/paiming${place}`} size={[50, 50]} x={-92} />
      </NamePlate>
      <Btn name="btn" node={self.btn} form="s" tone="jade" text="查看" onTap={self.openCard} y={-116} />
    </node>
  ));
