/*
 * Lays out one investment card for `InvestItem`: tier and prize above, price and the rewards of a
 * day in the middle, and the action at the bottom. The script fills texts and pictures through
 * refs, and taps return to it as `buy`, `claim`, `dayBefore`, `dayAfter` and `comeToFront`.
 * TZJHP.tsx places it as a hidden card.
 */
import { ArrowBtn, art, Badge, Btn, COLOR, Picture, Plate, Text, tappable, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { InvestItem } from '#s/m/newAct/zxsy/v/invest/InvestItem';

/**
 * `side` spans the whole card and comes before the details, so their buttons lie over it. `SpOri`
 * holds discount and prices, which can thus be hidden as one. The buy button, the claim button and
 * the seal share the spot at -226 and would overlap, so one at a time should be active; the layout
 * itself hides just the seal.
 */
export default view(InvestItem, (self) => (
  <Picture name="InvestItem" ref={self.ground} src="i/m/newAct/zxsy/img_chaozhitz" size={[370, 560]}>
    <Plate solid size={[220, 48]} y={240}>
      <Text ref={self.tierName} role="title" fontSize={30} />
    </Plate>
    <sprite src={art('rays')} color={COLOR.gold} size={[230, 230]} opacity={130} y={120} />
    <sprite ref={self.prizeSp} y={120} />
    {tappable(<node name="side" node={self.side} size={[370, 560]} />, { onTap: self.comeToFront })}
    <node name="details">
      <node name="SpOri" node={self.SpOri}>
        <sprite src={art('tag')} size={[120, 38]} x={112} y={190}>
          <Text ref={self.discount} role="count" fontSize={21} />
        </sprite>
        <Plate solid size={[250, 42]} y={22}>
          <Text ref={self.listPrice} role="light" fontSize={19} x={-56} />
          <Text name="price" ref={self.price} role="count" fontSize={26} color={COLOR.gold} x={64} />
        </Plate>
      </node>
      <Plate solid name="day" size={[326, 168]} y={-94}>
        <Text name="dayTitle" ref={self.dayTitle} role="light" fontSize={23} y={54} />
        <ItemRow name="rewards" node={self.rewards} side={80} gap={10} y={-20} />
        <ArrowBtn name="BtnLL" node={self.BtnLL} to="left" scale={0.7} x={-150} y={54} onTap={self.dayBefore}>
          <Badge node={self.RedDotL} x={20} y={20} active={false} />
        </ArrowBtn>
        <ArrowBtn name="BtnRR" node={self.BtnRR} to="right" scale={0.7} x={150} y={54} onTap={self.dayAfter}>
          <Badge node={self.RedDotR} x={20} y={20} active={false} />
        </ArrowBtn>
      </Plate>
      <Btn name="buy" node={self.buyBtn} text="立即投资" y={-226} onTap={self.buy} />
      <Btn name="claim" node={self.claimBtn} tone="jade" text="领取" y={-226} onTap={self.claim}>
        <node node={self.claimFx} zIndex={-1} />
        <Badge node={self.claimDot} x={76} y={24} />
      </Btn>
      <sprite name="got" node={self.got} src={art('seal-claimed')} y={-226} active={false} />
    </node>
  </Picture>
));
