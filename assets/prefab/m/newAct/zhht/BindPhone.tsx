import { BIG, BigPage, Btn, Card, Heading, Picture, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { BindPhone } from '#s/m/newAct/zhht/v/BindPhone';
import { Claimed } from '../welfre/parts';

const POINTS = ['更换设备，角色随身而行', '遗忘密码，凭手机即可找回', '异常登录，第一时间知晓'];

export default view(BindPhone, (self) => (
  <BigPage name="BindPhone" grows="why gift">
    <Picture name="picture" src="i/m/newAct/zhht/bind" size={[BIG.width, 240]} />
    <Card name="why" size={[BIG.width, 300]}>
      <Heading text="绑定之益" y={108} />
      {POINTS.map((text, at) => (
        <Text text={text} fontSize={27} y={44 - 54 * at} />
      ))}
    </Card>
    <Card name="gift" size={[BIG.width, 410]}>
      <Heading text="绑定豪礼" y={162} />
      <ItemRow name="prizes" node={self.prizes} side={98} gap={24} y={46} />
      <Btn name="get" node={self.getBtn} form="l" text="领取" y={-116} active={false} onTap={self.claim} />
      <Claimed node={self.taken} y={-112} />
    </Card>
  </BigPage>
));
