import { Btn, view } from '#kit';
import { LoginXieyi } from '#m/login/LoginXieyi';
import { Reading, Sheet } from '#prefab/m/login/parts';

export default view(LoginXieyi, (self) => (
  <Sheet
    name="loginXieyi"
    size={[640, 800]}
    title={{ ref: self.title, text: '用户协议' }}
    close={self.BtnClose}
    leave={self.leave}
  >
    <Reading ref={self.content} size={[576, 620]} y={38} />
    <Btn name="BtnDone" node={self.BtnDone} form="l" text="知道了" y={-328} />
    <Btn name="BtnRefuse" node={self.BtnRefuse} form="l" tone="red" text="拒绝" x={-140} y={-328} active={false} />
    <Btn name="BtnAccept" node={self.BtnAccept} form="l" text="同意" x={140} y={-328} active={false} />
  </Sheet>
));
