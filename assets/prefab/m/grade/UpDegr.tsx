/*
 * Builds the advancement page of a line: a picture with the avatar, level browser and side
 * entries, then the skill and equipment slots and the advance block. Levels, Slots, Advance and
 * Offer each carry their own component and handlers, and UpDegr reaches them through refs. Taps on
 * the side entries go to UpDegr, except for the offer, which goes to TheBtn.
 */
import type { Settings } from '#engine/markup';
import { art, BigPage, Btn, Column, Picture, Plate, Text, view } from '#kit';
import { Countdown, Power } from '#prefab/com/widgets';
import { TheBtn } from '#s/m/grade/v/advance/TheBtn';
import { UpDegr } from '#s/m/grade/v/advance/UpDegr';
import { Advance, Levels, SideEntry, Slots } from './advance';

/**
 * A view inside the page's view: taps and countdown belong to TheBtn, and the ref passes that
 * component to UpDegr as btnSLng.
 */
const Offer = ({ ref }: Pick<Settings<TheBtn>, 'ref'>) =>
  view(
    TheBtn,
    (self) => (
      <SideEntry name="btnSLng" icon="offer" text="多倍奖励" onTap={self.showOffer}>
        <Plate size={[92, 22]} y={-56} />
        <Countdown ref={self.tmDw} role="count" fontSize={17} color="#8dffa0" y={-56} />
      </SideEntry>
    ),
    { ref },
  );

/**
 * Shared by both columns so that they mirror each other at x -268 and 268. Three entries of 96
 * with two gaps of 10 take 308 of the 320 height, so a fourth would not fit. The const assertion
 * keeps size a pair instead of a number array.
 */
const SIDE = { size: [90, 320], y: 90, gap: 10, pin: { top: 16 } } as const;

/**
 * btn_huanHua and wornMark stand on nearly the same spot, so showing both would make them overlap.
 */
export default view(UpDegr, (self) => (
  <BigPage name="UpDegr" grows="picture" most={280}>
    <Picture ref={self.backdrop} height={524}>
      <node name="ground" pin={{ bottom: 110 }}>
        <sprite src={art('dais')} y={-6} />
        <node name="node_avatar" node={self.node_avatar} y={8} />
        <Levels ref={self.browser} y={-74} />
        <Btn
          name="btn_huanHua"
          node={self.btn_huanHua}
          form="s"
          tone="jade"
          text="幻化"
          x={252}
          y={-4}
          onTap={self.onHuanHua}
        />
        <Text
          name="wornMark"
          node={self.wornMark}
          role="count"
          fontSize={23}
          color="#48ff39"
          text="幻化中"
          x={256}
          y={-4}
        />
      </node>
      <Power ref={self.zhanNd} pin={{ top: 14 }} />
      <Column name="left" {...SIDE} x={-268}>
        <SideEntry name="btnAwd" node={self.btnAwd} icon="award" text="奖励" onTap={self.showAwards} />
        <SideEntry name="btn_pifu" icon="skin" text="皮肤" red={self.redPi} onTap={self.showSkins} />
        <Offer ref={self.btnSLng} />
      </Column>
      <Column name="right" {...SIDE} x={268}>
        <SideEntry name="btnLng" icon="soul" text="注灵" figure={self.lngLab} red={self.redLng} onTap={self.showSoul} />
        <SideEntry
          name="btnDan"
          icon="pill"
          text="炼神"
          figure={self.danLab}
          red={self.redLan}
          onTap={self.showPills}
        />
        <SideEntry
          name="btn_psychic"
          node={self.btn_psychic}
          icon="psychic"
          text="通灵"
          red={self.redTL}
          onTap={self.on_psychic_clicked}
        />
      </Column>
    </Picture>
    <Slots ref={self.slots} />
    <Advance ref={self.advance} />
  </BigPage>
));
