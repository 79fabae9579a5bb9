import { StepBtn, Text, view } from '#kit';
import { AmeItm } from '#s/m/ameTip/v/AmeItm';
import { Tip } from './parts';

export default view(AmeItm, (self) => (
  <Tip self={self} name="AmeItm" title="快捷使用" onTap={self.use}>
    <node name="count" size={[136, 46]}>
      <StepBtn name="bDec" kind="minus" x={-46} onTap={self.fewer} />
      <Text name="tNum" ref={self.tNum} role="count" fontSize={24} size={[46, 34]} />
      <StepBtn name="bAdd" kind="plus" x={46} onTap={self.more} />
    </node>
  </Tip>
));
