import { Card, Strip, Text, view } from '#kit';
import { PetPry } from '#s/m/pet/v/com/PetPry';
import { Talents } from './figures';

const ATTRIBUTES = [
  ['攻击', 'At'],
  ['防御', 'Dt'],
  ['生命', 'Hp'],
] as const;

export default view(PetPry, (self) => (
  <node name="PetPry" size={[590, 150]}>
    <Card name="SpriteBg" size={[652, 190]} />
    {ATTRIBUTES.map(([name, field], at) => (
      <Strip size={[192, 42]} x={199 * (at - 1)} y={50}>
        <Text text={name} align="left" x={-82} />
        <Text name={field} ref={self[field]} role="number" fontSize={23} align="left" size={[116, 30]} x={-26} />
      </Strip>
    ))}
    <Talents ref={self.talents} columns={2} width={590} y={-24} />
  </node>
));
