import type { Settings } from '#engine/markup';
import { art, Text, tappable, view } from '#kit';
import { OpTab as OpTabView } from '#s/m/newAct/opnHpy/v/OpTab';

export function OpTab({ ref, width = 156 }: { ref?: Settings<OpTabView>['ref']; width?: number }) {
  return view(
    OpTabView,
    (self) =>
      tappable(
        <sprite name="OpTab" src={art('button-paper-m-up')} size={[width, 62]}>
          <sprite name="chosen" node={self.chosen} src={art('button-amber-m-up')} size={[width, 62]} active={false} />
          <Text ref={self.caption} role="heading" fontSize={25} size={[width - 18, 40]} />
          <sprite
            name="lock"
            node={self.lock}
            src={art('lock')}
            size={[22, 26]}
            x={14 - width / 2}
            y={20}
            active={false}
          />
        </sprite>,
        { onTap: self.pick },
      ),
    { ref },
  );
}

export default <OpTab />;
