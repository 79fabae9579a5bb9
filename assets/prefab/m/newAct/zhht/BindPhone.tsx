import { BIG, BigPage, Btn, Card, Heading, Picture, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { BindPhone } from '#s/m/newAct/zhht/v/BindPhone';
import { Claimed } from '../welfre/parts';

const POINTS = ['更换设备，角色随身而行', '遗忘密码，凭手机即可找回', '异常登录，第一时间知晓'];

export default view(BindPhone, (self) => (
  <BigPage name="BindPhone" grows="picture">
    <Picture name="picture" src="i/m/newAct/zhht/bind" size={[BIG.width, 240]} />
    <Card name="why" size={[BIG.width, 250]}>
      <Heading text="绑定之益" y={86} />
      {POINTS.map((text, at) => (
        <Text text={text} fontSize={25} y={36 - 44 * at} />
      ))}
    </Card>
    <Card name="gift" size={[BIG.width, 330]}>
      <Heading text="绑定豪礼" y={126} />
      <ItemRow name="prizes" node={self.prizes} side={98} gap={24} y={32} />
      <Btn name="get" node={self.getBtn} form="l" text="领取" y={-98} active={false} onTap={self.claim} />
      <Claimed node={self.taken} y={-94} />
    </Card>
  </BigPage>
));
