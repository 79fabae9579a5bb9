/*
 * Builds the wishing page, where the player spends coins on one wish or ten. The picture holds the
 * dragon, six sample prizes in an arch, the coin count and the hotspot controls; under it come the
 * links to related pages and the two wish buttons. DrgWsh receives all of it as refs and handlers.
 * Parts that exist in parallel, such as costs, buttons and coin icons, are arrays whose order has
 * to match the order used here.
 */
import { art, Badge, BigPage, Btn, COLOR, Picture, Plate, RoundBtn, Row, Text, turning, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { StageBtn } from '#prefab/com/skinParts';
import { Help } from '#prefab/com/widgets';
import { Dot } from '#prefab/m/redDot/RedDot';
import { DRAGON_RULES, WISH_ACT } from '#s/m/dragon/ids';
import { DrgWsh } from '#s/m/dragon/v/wish/DrgWsh';
import { RId } from '#s/m/redDot/RId';
import { BagFull, Bubble, Figure } from './parts';

/**
 * An arch from left to right, mirrored about the middle. The position in this list becomes the
 * number in the cell's name, prize0 to prize5, so reordering it moves the prizes on screen.
 */
const PRIZE_PLACES = [
  [-255, -20],
  [-205, 115],
  [-75, 190],
  [75, 190],
  [205, 115],
  [255, -20],
];

/**
 * Index 0 is the single wish and 1 the ten wishes in costs, buttons and coinIcons; coinIcons[2]
 * belongs to the count at the top. The single wish takes its caption from a ref, so it can change,
 * while the other is fixed. The hotspot row is anchored at its left edge and so grows to the right
 * from x = -306. The effect's zIndex of -1 puts it behind the rest of its button. Btn1 to Btn5 are
 * not numbered in screen order, so go by name and not by position.
 */
export default view(
  DrgWsh,
  (self) => (
    <BigPage name="DrgWsh" grows="picture">
      <Picture src="i/m/dragon/wish" height={760}>
        <sprite
          name="longspine"
          node={self.longspine}
          src={art('rays')}
          size={[600, 600]}
          color="#ff9a4c"
          y={-20}
          with={[turning(12)]}
        />
        <Figure node={self.long} y={-190} scale={1.05} />
        <node name="items" node={self.items}>
          {PRIZE_PLACES.map(([x, y], at) => (
            <ItemCell name={`prize${at}`} side={88} x={x} y={y} />
          ))}
        </node>
        <Plate solid name="layoutcount" size={[190, 46]} x={-216} pin={{ top: 16 }}>
          <sprite ref={self.coinIcons[2]} size={[34, 34]} x={-68} />
          <Text name="LabelNum" ref={self.LabelNum} role="count" fontSize={23} x={-4} />
          <RoundBtn kind="plus" name="BtnAdd" onTap={self.on_add_clicked} x={70} />
          <sprite name="sale" src={art('tag')} size={[56, 28]} x={128}>
            <Text ref={self.sale} role="count" fontSize={18} />
          </sprite>
        </Plate>
        <Btn
          name="preview"
          form="s"
          tone="jade"
          text="奖励预览"
          onTap={self.on_preview_clicked}
          x={196}
          pin={{ top: 16 }}
        />
        <Help name="btn_help" msgId={DRAGON_RULES.wish} x={290} pin={{ top: 7 }} />
        <sprite name="hotMark" node={self.hotMark} src="i/m/dragon/img_rediankq" y={-215} />
        <Row name="hotspot" node={self.hotspot} gap={14} height={112} anchor={[0, 0.5]} x={-306} pin={{ bottom: 14 }}>
          <node size={[104, 112]}>
            <ItemCell name="icon" side={80} y={16} />
            <Plate solid name="Sprite" size={[104, 30]} y={-40}>
              <Text name="LabelTime" role="count" fontSize={18} color={COLOR.gold} />
            </Plate>
          </node>
        </Row>
        <Bubble node={self.ActBube} text="开启热点，圣魂概率大增" x={80} pin={{ bottom: 50 }} />
        <StageBtn
          name="Btn3"
          node={self.hotButton}
          icon={self.hotIcon}
          plate={104}
          label={{ ref: self.hotText }}
          onTap={self.on_hotspot_clicked}
          x={260}
          pin={{ bottom: 18 }}
        >
          <node name="effect" node={self.effect} y={10} scale={1.15} zIndex={-1} />
        </StageBtn>
      </Picture>
      <Row name="layoutbtn" gap={60}>
        <StageBtn name="Btn1" src="i/m/dragon/btn_exchange" text="兑换" onTap={self.on_duihuan_clicked} />
        <StageBtn name="Btn4" src="i/m/dragon/btn_bag" text="背包" onTap={self.on_bag_clicked}>
          <BagFull node={self.man} />
        </StageBtn>
        <StageBtn name="Btn2" src={`i/m/actIcn/${WISH_ACT}`} text="神龙" onTap={self.on_dragon_clicked}>
          <Dot id={RId.SLLH} x={30} y={38} />
        </StageBtn>
        <StageBtn
          name="Btn5"
          node={self.domainButton}
          src="i/m/dragon/btn_book"
          text="神域"
          onTap={self.on_xyb_clicked}
        >
          <Dot id={RId.SYAct_Wish} x={30} y={38} />
        </StageBtn>
      </Row>
      <Row gap={50}>
        {(['Once', 'Ten'] as const).map((name, at) => (
          <node size={[236, 118]}>
            <Row name={`Node${name}`} node={self.costs[at]} y={40}>
              <sprite ref={self.coinIcons[at]} size={[34, 34]} />
              <Text name="Label" role="number" fontSize={23} />
            </Row>
            <Btn
              name={`Btn${name}`}
              node={self.buttons[at]}
              form="l"
              y={-20}
              {...(at
                ? { text: '许愿十次', onTap: self.on_ten_clicked }
                : { tone: 'jade', label: { ref: self.onceText }, onTap: self.on_once_clicked })}
            >
              <Badge x={108} y={24} />
            </Btn>
          </node>
        ))}
      </Row>
    </BigPage>
  ),
  { BtnStrs: '神龙许愿' },
);
