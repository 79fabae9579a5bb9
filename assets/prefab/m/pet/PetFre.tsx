import { Btn, DialogPage, Row, Text, view } from '#kit';
import { PetFre } from '#s/m/pet/v/recycle/PetFre';
import { Returns } from './com/figures';
import { PetHead } from './com/parts';

export default view(PetFre, (self) => (
  <DialogPage name="PetFre" size={[650, 540]}>
    <node name="pet" size={[560, 150]}>
      <PetHead ref={self.PetHead} />
      <node name="nameBox" y={-58}>
        <Text name="name" ref={self.PetName} role="name" fontSize={25} />
      </node>
    </node>
    <Text text="放生后无法找回，确定放生这只宠物吗？" />
    <Returns node={self.returns} width={580}>
      <Text name="nothing" node={self.noReturns} role="caption" fontSize={22} text="暂无可返还的物品" y={-18} />
    </Returns>
    <Row gap={60}>
      <Btn name="cancel" text="取消" tone="paper" leaves onTap={self.colse} />
      <Btn name="confirm" text="放生" tone="red" onTap={self.confirm} />
    </Row>
  </DialogPage>
));
