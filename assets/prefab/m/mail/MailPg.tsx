import {
  Badge,
  BigPage,
  Btn,
  Card,
  COLOR,
  Column,
  Picture,
  Plate,
  Row,
  Tabs,
  Text,
  use,
  VirtualList,
  view,
} from '#kit';
import { Tap } from '#m/cmp/Tap';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { MailPg } from '#s/m/mail/v/MailPg';
import { MalItm } from '#s/m/mail/v/MalItm';
import spar from './MalQIt';

const row = view(MalItm, (self) => (
  <Card name="MalItm" height={112} with={[use(Tap, { handler: self.open })]}>
    <ItemCell ref={self.Mbg} side={84} x={-266} />
    <sprite name="NoMail" node={self.NoMail} src="i/com/fn/mail" x={-266} />
    <Text
      ref={self.Mtitle}
      role="name"
      fontSize={24}
      color={COLOR.text}
      align="left"
      size={[400, 34]}
      x={-208}
      y={20}
    />
    <Text ref={self.Mtime} role="caption" fontSize={20} align="left" x={-208} y={-22} />
    <Text name="Newnde" node={self.Newnde} role="caption" fontSize={20} text="已读" x={30} y={-22} />
    <sprite name="YYD" node={self.YYD} src="i/m/mail/unread" x={258} />
    <sprite name="YLQ" node={self.YLQ} src="i/m/mail/waiting" x={258} />
    <sprite name="QBZ" node={self.QBZ} src="i/com/kit/seal-claimed" x={258} scale={0.8} />
  </Card>
));

export default view(MailPg, (self) => (
  <BigPage name="MailPg" grows="list" gap={10}>
    <Picture src="i/m/mail/top" height={190}>
      <Plate size={[250, 40]} x={-170} y={-60}>
        <Text ref={self.summary} role="light" />
      </Plate>
      <Tabs
        node={self.tabRow}
        texts={['邮件', '切磋记录']}
        refs={[self.tabs[0], self.tabs[1]]}
        onChange={self.choosePage}
        x={176}
        y={-60}
      />
    </Picture>
    <node name="list" size={[652, 704]}>
      <VirtualList
        name="mails"
        ref={self.list}
        render={self.renderMail}
        item={row}
        size={[652, 704]}
        pin="parent"
        gap={4}
      >
        <Column name="empty" node={self.empty} active={false}>
          <sprite src="i/com/fn/mail" opacity={160} />
          <Text role="heading" color={COLOR.caption} text="暂无邮件" />
        </Column>
      </VirtualList>
      <VirtualList
        name="spars"
        ref={self.spars}
        render={self.renderSpar}
        item={spar}
        size={[652, 704]}
        pin="parent"
        gap={4}
        active={false}
      >
        <Column name="noSpars" node={self.noSpars}>
          <sprite src="i/com/fn/arena" opacity={160} />
          <Text role="heading" color={COLOR.caption} text="暂无切磋记录" />
        </Column>
      </VirtualList>
    </node>
    <Row node={self.buttons} gap={60}>
      <Btn name="deleteRead" node={self.deleteBtn} form="l" tone="paper" text="删除已读" onTap={self.deleteRead} />
      <Btn name="claimAll" node={self.claimBtn} form="l" text="一键领取" onTap={self.claimAll}>
        <Badge node={self.claimDot} x={106} y={28} />
      </Btn>
    </Row>
  </BigPage>
));
