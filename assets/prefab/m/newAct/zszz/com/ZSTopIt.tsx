import { art, COLOR, Plate, Text, use, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { Head } from '#prefab/com/widgets';
import { ZSTopIt } from '#s/m/newAct/zszz/v/ZSTopIt';

/** 196 by 210. It stands on a picture. */
export default view(ZSTopIt, (self) => (
  <node name="ZSTopIt" size={[196, 210]} with={[use(Tap, { handler: self.openCard })]}>
    <sprite src={art('dais')} scale={0.42} y={-14} />
    <Head ref={self.head} side={104} y={44} />
    <sprite name="SpNull" node={self.SpNull} src="i/m/sect/fam/vacant" scale={0.7} y={44} />
    <Plate solid size={[190, 60]} y={-66}>
      <Text ref={self.LabName} role="light" fontSize={18} size={[176, 26]} y={13} />
      <Text ref={self.NodeBat} role="count" fontSize={18} color={COLOR.gold} size={[176, 26]} y={-13} />
    </Plate>
  </node>
));
