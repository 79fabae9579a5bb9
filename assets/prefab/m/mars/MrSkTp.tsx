/*
 * Lays out a skill tip over a veil: a head with icon, name and type, the current effect, and a
 * block of stages. Tapping the veil calls self.colse with the closing sound.
 */
import { BlockTouches, Sprite } from '#engine';
import { art, CloseHint, Column, Heading, picture, place, Rich, Strip, Text, use, Veil, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { CLOSE_SOUND } from '#m/ui/Taps';
import { MarSkl } from '#s/m/mars/v/com/MarSkl';
import { MrSkTp } from '#s/m/mars/v/com/MrSkTp';
import Icon from './com/MarSkl';

/**
 * Width inside the panel: 520 less a padding of 40 on each side.
 */
const INNER = 440;
/**
 * The custom size mode lets the background follow the column's size instead of the picture's own.
 */
const paper = use(Sprite, { sizeMode: 'custom', spriteFrame: picture(art('frame-window-paper')) });

/**
 * BlockTouches on the panel stops taps there from reaching the veil behind, which would close the
 * tip. The stage strip's mark and words carry names but no refs, and stageBlock takes in the
 * heading too, so hiding it removes the whole part.
 */
export default view(MrSkTp, (self) => (
  <node name="MrSkTp">
    <Veil name="nde_bg" with={[use(Tap, { handler: self.colse, sound: CLOSE_SOUND })]} />
    <Column name="panel" node={self.panel} width={520} gap={14} padding={40} with={[paper, use(BlockTouches)]}>
      <node name="head" size={[INNER, 92]}>
        {place(Icon, { x: -172, with: [use(MarSkl, { ref: self.icon })] })}
        <Text name="lbl_sName" ref={self.lbl_sName} role="heading" fontSize={36} align="left" x={-110} y={20} />
        <Text name="lbl_sType" ref={self.lbl_sType} role="name" align="left" x={-110} y={-24} />
      </node>
      <Heading line={140} text="技能效果" />
      <Rich name="lbl_cur" ref={self.lbl_cur} width={INNER} fontSize={23} />
      <Column name="stages" node={self.stageBlock} width={INNER} gap={10}>
        <Heading line={140} text="星变加持" />
        <Column name="goldCNode" node={self.goldCNode} width={INNER} gap={6}>
          <Strip name="stage" size={[INNER, 72]}>
            <sprite name="mark" size={[60, 60]} x={-176} />
            <Text name="words" align="left" width={330} lineHeight={29} x={-130} />
          </Strip>
        </Column>
      </Column>
    </Column>
    <CloseHint y={-420} />
  </node>
));
