import type { Bindings } from '#engine/markup';
import { art, Btn, Text } from '#kit';
import type { SBuildBase } from '#s/m/newAct/shenYu/search/v/build/SBuildBase';

const BAR = 120;

type Parts = Pick<Bindings<SBuildBase>, 'label_name' | 'progressNode' | 'maskNode' | 'button' | 'on_button_clicked'>;

/** Name, bar and button of a site. */
export function markerParts(self: Parts, text: string, top: number) {
  return (
    <>
      <Text ref={self.label_name} role="count" fontSize={18} color="#ffe6a0" outline={['#2b1408', 3]} y={top + 22} />
      <sprite name="progress" node={self.progressNode} src={art('white')} color="#1a1208" size={[BAR, 12]} y={top}>
        <sprite
          name="mask"
          node={self.maskNode}
          src={art('white')}
          color="#ff6a3c"
          size={[BAR, 8]}
          anchor={[0, 0.5]}
          x={-BAR / 2}
        />
      </sprite>
      <Btn
        name="button"
        node={self.button}
        form="s"
        text={text}
        onTap={self.on_button_clicked}
        y={-96}
        active={false}
      />
    </>
  );
}
