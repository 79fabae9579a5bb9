import { art, Btn, COLOR, Plate, Text, view } from '#kit';
import { Celebration } from '#prefab/m/grade/celebration';
import { TALENTS } from '#s/m/pet/kinds';
import { TunSuc } from '#s/m/pet/v/success/TunSuc';
import { Dais, PetHead } from './com/parts';

export default view(TunSuc, (self) => (
  <Celebration name="TunSuc" onTap={self.skip}>
    <sprite name="title" ref={self.Title} y={420} />
    <Dais y={110}>
      <node name="figure" node={self.PetAnim} scale={1.3} />
      <node name="effect" node={self.effect} y={80} />
      <sprite name="type" ref={self.PetType} scale={1.3} x={-140} y={50} />
    </Dais>
    <node name="heads" node={self.PHeadeffect} y={-36}>
      <PetHead ref={self.Pt[0]} x={-110} />
      <sprite src={art('arrow')} y={14} />
      <PetHead ref={self.Pt[1]} x={110} />
    </node>
    {TALENTS.map((talent, at) => (
      <Plate solid name={talent} node={self.rows[at]} size={[480, 44]} y={-122 - 52 * at}>
        <Text name="name" role="light" fontSize={23} align="left" x={-214} />
        <Text name="value" role="count" fontSize={23} color={COLOR.gold} align="left" x={-30} />
        <sprite src={art('arrow-up')} x={96} />
        <Text name="gain" role="count" fontSize={23} color="#46ff69" align="left" x={116} />
      </Plate>
    ))}
    <Btn
      name="confirm"
      node={self.Bt_Ok}
      form="l"
      label={{ ref: self.time }}
      onTap={self.colse}
      y={-372}
      active={false}
    />
  </Celebration>
));
