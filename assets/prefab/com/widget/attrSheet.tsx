import { BlockTouches, Sprite } from '#engine';
import type { Bindings, Children } from '#engine/markup';
import { art, COLOR, Column, Line, picture, RoundBtn, Scroll, Text, TitlePlate, use, Veil } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { CLOSE_SOUND } from '#m/ui/Taps';
import type { AttrSheet } from '#s/com/v/AttrSheet';

const WIDTH = 520;
const INNER = 440;

/** The whole layout of a popup that extends `AttrSheet`. Children follow the sections. */
export function AttrPaper({ self, children }: { self: Bindings<AttrSheet>; children?: Children }) {
  const paper = use(Sprite, { sizeMode: 'custom', spriteFrame: picture(art('frame-window-paper')) });
  return (
    <node>
      <Veil name="nde_bg" with={[use(Tap, { handler: self.colse, sound: CLOSE_SOUND })]} />
      <Column
        name="SpriteBg2"
        node={self.panel}
        width={WIDTH}
        gap={0}
        layout={{ paddingBottom: 36 }}
        with={[paper, use(BlockTouches)]}
      >
        <node name="head" size={[WIDTH, 50]}>
          <TitlePlate width={360} y={30} label={{ ref: self.tTitle }} />
          <RoundBtn kind="close" name="bClose" onTap={self.colse} x={WIDTH / 2 - 18} y={16} />
        </node>
        <Scroll ref={self.scroll} content={self.nParent} size={[INNER, 200]} gap={10}>
          <Column name="pAttr" width={INNER} gap={6}>
            <Text name="tSubTitle" role="heading" />
            <Text name="tAttr" width={INNER - 40} fontSize={23} lineHeight={32} color={COLOR.green} />
            <Line width={INNER} />
          </Column>
        </Scroll>
        {children}
      </Column>
    </node>
  );
}
