import { art, Card, Text, tappable, view } from '#kit';
import { PickDialog } from '#prefab/com/pet/picker';
import { SlSPet } from '#s/m/pet/v/devour/SlSPet';
import { SSPetI } from '#s/m/pet/v/devour/SSPetI';
import { PetHead } from './com/parts';

const line = view(SSPetI, (self) => (
  <Card name="SSPetI" size={[570, 122]}>
    {tappable(
      <node name="tick" size={[440, 118]} x={62}>
        <node name="nameBox" x={-200} y={24}>
          <Text name="name" ref={self.lbNm} role="name" fontSize={26} align="left" />
        </node>
        <Text name="level" ref={self.lblv} align="left" x={-200} y={-22} />
        <Text name="skills" ref={self.lbsk} align="left" x={-60} y={-22} />
        <sprite src={art('check-box')} x={176} />
        <sprite name="chosen" node={self.selet} src={art('check-mark')} x={176} />
      </node>,
      { onTap: self.onTap },
    )}
    <PetHead ref={self.ptx} size={[112, 110]} x={-220} y={-14} />
  </Card>
));

export default view(SlSPet, (self) => <PickDialog self={self} name="SlSPet" size={[650, 753]} item={line} />);
