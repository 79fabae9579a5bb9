import { BigPage, Btn, Card, DropDown, Picture, Text, tappable, VirtualList, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { NamePlate, part, Stand, Vacant } from '#prefab/m/arena/parts';

import { ZSZZ_RULES } from '#s/m/newAct/zszz/ids';
import { ZSCPRK } from '#s/m/newAct/zszz/v/ZSCPRK';
import { ZSHero } from '#s/m/newAct/zszz/v/ZSHero';
import row from './com/ZSCRIt';

const PLACES = [
  { x: 0, y: -66 },
  { x: -212, y: -104 },
  { x: 212, y: -104 },
];

export default view(
  ZSCPRK,
  (self) => {
    const likes = [self.like1, self.like2, self.like3];
    const hero = (at: number) =>
      view(ZSHero, (own) => (
        <node name={`hero${at + 1}`}>
          <Stand figure={own.NodeRole} scale={0.8} y={-6}>
            <Vacant node={own.SpriteNo} />
          </Stand>
          <NamePlate first={{ ref: own.nick, y: 0 }} second={{ text: '' }} height={36} y={-46} />
          {tappable(
            <node name="like" node={own.btnLike} size={[100, 44]} x={-38} y={-90}>
              <sprite name="icon" src="i/m/newAct/zszz/like" size={[40, 40]} x={-24} />
              <Text ref={own.likes} role="count" fontSize={22} align="left" />
            </node>,
            { onTap: likes[at] },
          )}
          <Btn
            name="check"
            node={own.btnCheck}
            form="s"
            tone="jade"
            width={76}
            text="查看"
            x={54}
            y={-90}
            onTap={own.openCard}
          />
          <sprite src={`i/com/g/phb_bm_${at + 1}`} size={[52, 52]} x={-74} y={-12} />
        </node>
      ));
    return (
      <BigPage name="ZSCPRK" grows="list" gap={12}>
        <Picture src="i/m/newAct/zszz/hall" size={[652, 470]}>
          {PLACES.map((place, at) => part(hero(at), ZSHero, self.heroes[at], place))}
          <DropDown ref={self.namelist} size={[190, 48]} x={-214} y={196} zIndex={5} />
          <Help msgId={ZSZZ_RULES.hall} x={290} y={196} />
        </Picture>
        <VirtualList
          ref={self.sv}
          render={self.renderRow}
          item={row}
          size={[652, 510]}
          gap={4}
          inset={8}
          ground={<Card deep />}
        />
      </BigPage>
    );
  },
  { BtnStrs: '强者殿堂' },
);
