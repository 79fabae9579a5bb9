import { Btn, view } from '#kit';
import { LoginNotice } from '#m/login/LoginNotice';
import { Reading, Sheet } from '#prefab/m/login/parts';

export default view(LoginNotice, (self) => (
  <Sheet
    name="LogInNotice"
    size={[640, 800]}
    tone="red"
    title={{ text: '游戏公告' }}
    close={self.Close1}
    leave={self.close}
  >
    <Reading ref={self.content} size={[576, 620]} y={38} />
    <Btn name="Close2" node={self.Close2} form="l" text="知道了" y={-328} />
  </Sheet>
));
