/*
 * Lays out one chat line for `ChtItm`: head, header row and, below the header, a bubble, an emoji
 * and a fight card in the same place. The script gets refs to the parts to fill and switch. Taps
 * go to `clickUser`, `block` and, on the fight card, to the `replay` of its own `FightCard`.
 */
import { COLOR, place, Row, Text, tappable, use, view } from '#kit';
import VipBadge from '#prefab/com/NodVip';
import { Head, LinkText } from '#prefab/com/widgets';
import { NodVip } from '#s/com/v/NodVip';
import { ChtItm, ROW } from '#s/m/newCht/v/window/ChtItm';
import { FightCard } from '#s/m/newCht/v/window/FightCard';

/** The upper edge of bubble, emoji and fight card. */
const CONTENT = { anchor: [0.5, 1], y: 24 } as const;

/**
 * Shared by both nicknames. Heights in the card count down from its upper edge, because `CONTENT`
 * anchors it there, hence the negative `y`.
 */
const fighter = { role: 'light', fontSize: 20, size: [140, 30], y: -28 } as const;

/**
 * The whole card is the tap target for `replay`, the link text included.
 */
const fightCard = view(FightCard, (self) =>
  tappable(
    <sprite name="qiecuoNode" src="i/m/newCht/bg_qiecuo" size={[420, 84]} {...CONTENT}>
      <sprite ref={self.userWin1Sprite} x={-180} y={-40} />
      <Text ref={self.userNick1Label} {...fighter} x={-88} />
      <Text role="title" fontSize={26} text="战" y={-28} />
      <Text ref={self.userNick2Label} {...fighter} x={88} />
      <sprite ref={self.userWin2Sprite} x={180} y={-40} />
      <Text name="qiecuoLink" ref={self.qiecuoLink} role="light" fontSize={19} color="#c0eefb" y={-61} />
    </sprite>,
    { onTap: self.replay },
  ),
);

/**
 * The header's lower edge is at 27 and the content starts at 24. The emoji's node is not anchored
 * at its top, but 80 high at -16 it begins at 24 as well; change its height and `y` together. The
 * user's head gets no `x` here, while the system's head is fixed at `-ROW.head`.
 */
export default view(ChtItm, (self) => (
  <node name="ChtItm" size={[560, 132]}>
    {tappable(
      <node name="Head_Nde" node={self.headBtn} size={[84, 84]} y={14}>
        <Head ref={self.Head_Nde} side={78} />
      </node>,
      { onTap: self.clickUser },
    )}
    <sprite name="sys_Head" node={self.sys_Head} src="i/com/medal/horn" x={-ROW.head} y={14} />
    <Row name="header" node={self.header} height={32} y={43} gap={6}>
      {place(VipBadge, { scale: 0.8, with: [use(NodVip, { ref: self.vip })] })}
      <Text name="Lb_JJ" ref={self.Lb_JJ} role="light" fontSize={18} color={COLOR.gold} />
      <Text name="Lb_Nm" ref={self.Lb_Nm} role="light" fontSize={20} color="#ffffff" />
      <node name="CHNd" node={self.CHNd} size={[92, 32]}>
        <sprite name="title" ref={self.title} scale={0.46} />
        <node name="anititle" node={self.anititle} scale={0.46} />
      </node>
    </Row>
    <sprite name="ChatK" ref={self.ChatK} src="i/com/g/3113001" size={[200, 48]} {...CONTENT}>
      <LinkText name="Str" ref={self.Str} role="light" fontSize={20} lineHeight={24} align="left" />
      <node name="left" />
      <node name="right" />
    </sprite>
    <node name="emoji" size={[100, 80]} y={-16}>
      <sprite name="BQ" ref={self.BQ} />
    </node>
    {place(fightCard, { with: [use(FightCard, { ref: self.qiecuoNode })] })}
    {tappable(
      <node name="bt_block" node={self.bt_block} size={[56, 48]} x={252} y={44}>
        <sprite src="i/m/newCht/block" opacity={150} />
      </node>,
      { onTap: self.block },
    )}
  </node>
));
