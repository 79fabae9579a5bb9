/** What the tips and popups of the fairy boys are made of. */
import { type Label, Sprite } from '#engine';
import type { Bindings, Children, NodeProps } from '#engine/markup';
import { art, CloseHint, Column, Plate, picture, Rich, Text, use, Veil } from '#kit';
import { Tap } from '#m/cmp/Tap';
import type { CmpBse } from '#m/ui/CmpBse';
import { CLOSE_SOUND } from '#m/ui/Taps';

export const TIP_WIDTH = 500;

const paper = use(Sprite, { sizeMode: 'custom', spriteFrame: picture(art('frame-window-paper')) });

/** A paper as high as its children, which any tap closes. */
export function Tip({
  self,
  name,
  children,
}: {
  self: Pick<Bindings<CmpBse>, 'colse'>;
  name: string;
  children: Children;
}) {
  return (
    <node name={name}>
      <Veil with={[use(Tap, { handler: self.colse, sound: CLOSE_SOUND })]} />
      <Column gap={16}>
        <Column name="panel" width={TIP_WIDTH + 70} gap={10} padding={[0, 34]} with={[paper]}>
          {children}
        </Column>
        <CloseHint text="点击任意处关闭" />
      </Column>
    </node>
  );
}

type Titled = Bindings<CmpBse & { sName: Label; icon: Sprite; iconbor: Sprite }>;

export function SkillHead({ self, children }: { self: Titled; children?: Children }) {
  return (
    <node name="head" size={[TIP_WIDTH, 100]}>
      <sprite ref={self.iconbor} size={[96, 96]} x={-200} />
      <sprite ref={self.icon} size={[80, 80]} x={-200} />
      <Text name="name" ref={self.sName} role="heading" fontSize={34} align="left" x={-134} y={20} />
      {children}
    </node>
  );
}

/** For `showSteps`. */
export function Steps(props: NodeProps) {
  return (
    <Column name="steps" gap={6} {...props}>
      <Plate solid size={[TIP_WIDTH, 76]}>
        <sprite name="icon" size={[60, 60]} x={-208} />
        <Rich name="desc" role="light" fontSize={20} align="left" width={410} x={-168} />
      </Plate>
    </Column>
  );
}
