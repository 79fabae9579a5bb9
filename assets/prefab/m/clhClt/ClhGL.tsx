import {
  art,
  Badge,
  BIG,
  BigPage,
  Btn,
  Card,
  COLOR,
  Column,
  Picture,
  Rich,
  Strip,
  Text,
  VirtualList,
  view,
} from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { ClhGL } from '#s/m/clhClt/v/ClhGL';
import { GLItem } from '#s/m/clhClt/v/GLItem';

const group = view(GLItem, (self) => (
  <Card name="GLItem" size={[BIG.width, 168]}>
    <Strip size={[BIG.width - 24, 38]} y={56} />
    <Text name="title" ref={self.title} role="name" color={COLOR.text} align="left" x={-300} y={56} />
    <Column node={self.pieces} gap={0} size={[190, 116]} x={-204} y={-22} justify="center">
      <Rich name="piece" fontSize={21} />
    </Column>
    <ItemRow name="prizes" node={self.prizes} side={80} x={20} y={-22} />
    <Btn name="go" node={self.go} tone="jade" text="前往" width={140} x={232} y={-22} onTap={self.goThere} />
    <Btn name="get" node={self.get} text="领取" width={140} x={232} y={-22} onTap={self.claim}>
      <Badge x={60} y={22} />
    </Btn>
    <sprite name="got" node={self.got} src={art('seal-claimed')} x={232} y={-22} scale={0.8} active={false} />
  </Card>
));

export default view(ClhGL, (self) => (
  <BigPage name="ClhGL" grows="list" gap={8}>
    <Picture name="banner" src="i/m/newAct/banner/collect-groups" size={[BIG.width, 220]}>
      <Btn name="oneKey" node={self.oneKeyBtn} text="一键领取" pin={{ right: 16, bottom: 14 }} onTap={self.claimAll}>
        <Badge x={78} y={24} />
      </Btn>
    </Picture>
    <VirtualList name="list" ref={self.list} render={self.renderGroup} item={group} size={[BIG.width, 760]} gap={8} />
  </BigPage>
));
