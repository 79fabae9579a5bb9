import { Btn, view } from '#kit';
import { LoginNotice2 } from '#m/login/LoginNotice2';
import { Reading, Sheet } from '#prefab/m/login/parts';

export default view(LoginNotice2, (self) => (
  <Sheet name="loginNotice2" size={[616, 480]} tone="red" title={{ text: '迁移公告' }}>
    <Reading ref={self.content} size={[552, 300]} y={38} />
    <Btn name="BtnJump" node={self.BtnJump} form="l" text="立即前往" y={-168} />
  </Sheet>
));
