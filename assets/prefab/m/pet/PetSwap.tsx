import { art, Card, Text, tappable, view } from '#kit';
import { PickDialog } from '#prefab/com/pet/picker';
import { PetELI } from '#s/m/pet/v/main/PetELI';
import { PetSwap } from '#s/m/pet/v/main/PetSwap';
import { PetHead } from './com/parts';

const line = view(PetELI, (self) => (
  <Card name="PetELI" size={[570, 122]}>
    {tappable(
      <node name="tick" size={[440, 118]} x={62}>
        <Text name="name" ref={self.nameLb} role="name" fontSize={26} align="left" x={-200} y={24} />
        <Text name="power" ref={self.batLb} align="left" x={-200} y={-22} />
        <sprite name="fighting" node={self.markNd} src="i/m/temPrt/img_chuzhan" x={90} />
        <sprite src={art('check-box')} x={176} />
        <sprite name="chosen" node={self.selNd} src={art('check-mark')} x={176} />
      </node>,
      { onTap: self.onTap },
    )}
    <PetHead ref={self.headNd} size={[112, 110]} x={-220} y={-14} />
  </Card>
));

export default view(PetSwap, (self) => <PickDialog self={self} name="PetSwap" size={[650, 660]} item={line} />);
