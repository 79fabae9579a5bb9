/*
 * A foldable damage panel: the top three, the player's own damage and a tip line. The full plate
 * and the upright tab are two nodes of one view; the tab starts inactive, and `fold` and `unfold`
 * handle the change between them.
 */
import { COLOR, Line, Plate, Text, view } from '#kit';
import { SHurtRank } from '#s/m/com/v/SHurtRank';
import { FoldButton, UnfoldButton } from './parts';

const WIDTH = 310;
/**
 * Measured down from the plate's top edge, as its anchor is there. Rows 0 to 2 lie at -62, -95 and
 * -128, the player's own row at -161 and the tip at -194.
 */
const rowY = (row: number) => -62 - row * 33;
/**
 * The name's box runs from -110 to 62, right where the value's begins (144 - 82), so widening
 * either makes them overlap.
 */
const name = { role: 'light', fontSize: 18, align: 'left', x: -110, size: [172, 26] } as const;
const value = { role: 'count', fontSize: 18, align: 'right', x: 144, size: [82, 26] } as const;

/** It hangs from its position. */
export default view(SHurtRank, (self) => (
  <node name="SHurtRank">
    <Plate name="body" node={self.body} solid size={[WIDTH, 185]} anchor={[0.5, 1]}>
      <Text name="title" ref={self.titLab} role="title" fontSize={26} text="伤害排行" size={[190, 34]} y={-23} />
      <FoldButton node={self.swt_close} x={WIDTH / 2 - 26} y={-23} onTap={self.fold} />
      <Line node={self.line} width={WIDTH - 24} y={-43} />
      {[0, 1, 2].map((place) => (
        <node y={rowY(place)}>
          <sprite src={`i/com/g/phb_bm_${place + 1}`} size={[32, 32]} x={-130} />
          <Text ref={self.rkNick[place]} text="虚位以待" {...name} />
          <Text ref={self.rkFv[place]} text="0" color={COLOR.gold} {...value} />
        </node>
      ))}
      <node name="own" y={rowY(3)}>
        <Text ref={self.rankLab} role="count" fontSize={18} color="#9dff8a" size={[38, 26]} x={-130} active={false} />
        <Text text="我的伤害" {...name} color="#9dff8a" />
        <Text ref={self.hurtLab} text="0" color="#9dff8a" {...value} />
      </node>
      <Text
        ref={self.tipLab}
        role="light"
        color={COLOR.gold}
        fontSize={17}
        size={[290, 26]}
        y={rowY(4)}
        active={false}
      />
    </Plate>
    <UnfoldButton node={self.swt_open} x={26 - WIDTH / 2} y={-88} title={{ text: '伤害排行' }} onTap={self.unfold} />
  </node>
));
