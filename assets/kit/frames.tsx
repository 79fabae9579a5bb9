/** The pieces that the four dialog frames share. Features have no need of them. */
import { BlockTouches } from '#engine';
import { type Bindings, type Children, use } from '#engine/markup';
import { type ButtonFrame, CANCEL_TEXT, CONFIRM_TEXT } from '#m/ui/ButtonFrame';
import type { DialogFrame } from '#m/ui/DialogFrame';
import { Btn, RoundBtn } from './buttons';
import { Row } from './flow';
import { art } from './look';
import { CloseHint, TitlePlate, Veil } from './surfaces';

/**
 * Each piece takes the bindings of the frame's view and hands its fields on as `node`, so the
 * nodes built here are the ones that view holds.
 */
type Of<Frame> = { self: Bindings<Frame> };

export function InnerGlow({ self }: Of<DialogFrame>) {
  const pin = { left: 24, right: 24, top: 24, bottom: 24 };
  // No size is given: the pins on all four sides stretch the glow to its parent less 24 at each
  // edge.
  return <sprite name="inner" node={self.innerFrame} src={art('glow')} color="#fffdf2" opacity={150} pin={pin} />;
}

export function CornerButton({ self }: Of<DialogFrame>) {
  // The pins measure from the touch target of 64, not from the picture of 54 in its middle. So the
  // target reaches 23 above the panel and the picture only 18. The `zIndex` keeps it over its
  // siblings.
  return <RoundBtn kind="close" node={self.closeBtnNode} pin={{ top: -23, right: -14 }} zIndex={5} />;
}

export function FootButtons({ self }: Of<ButtonFrame>) {
  // The row has no width and hugs its buttons: 220 + 56 + 220 = 496. With 32 below them, buttons
  // 76 high end 108 above the foot, within the 120 that `dialogArea` reserves for them.
  return (
    <>
      <Row name="buttons" gap={56} pin={{ bottom: 32 }}>
        <Btn name="cancel" node={self.cancelBtnNode} form="l" width={220} tone="paper" text={CANCEL_TEXT} />
        <Btn name="confirm" node={self.confirmBtnNode} form="l" width={220} text={CONFIRM_TEXT} />
      </Row>
      <CloseHint node={self.veilHint} pin={{ bottom: -56 }} />
    </>
  );
}

/** Veil, paper, content slot, title plate and corner button. */
export function PlainFrame({
  self,
  name,
  tone,
  children,
}: Of<DialogFrame> & { name: string; tone: 'teal' | 'red'; children?: Children }) {
  // The veil comes first and so lies behind the panel, whose `BlockTouches` keeps touches on the
  // paper from reaching it. The title bar, 62 high, stands 36 above the paper's edge and overlaps
  // it by 26.
  return (
    <node name={name}>
      <Veil node={self.zhezhao} />
      <sprite name="panel" src={art('frame-window-paper')} size={[650, 410]} with={[use(BlockTouches)]}>
        <InnerGlow self={self} />
        <node name="content" node={self.content} pin="parent" />
        <node name="titleBar" height={62} pin={{ left: 0, right: 0, top: -36 }}>
          <TitlePlate name="titleBg" node={self.titleBg} tone={tone} label={{ ref: self.titleLabel }} />
        </node>
        {children}
        <CornerButton self={self} />
      </sprite>
    </node>
  );
}
