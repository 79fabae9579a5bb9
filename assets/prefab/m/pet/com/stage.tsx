import type { Bindings, NodeProps } from '#engine/markup';
import { Picture } from '#kit';
import { Power } from '#prefab/com/widgets';
import type { RaisingPage } from '#s/m/pet/v/raise/RaisingPage';
import { Dais, NamePlate, PetFigure } from './parts';

type StageProps = Pick<NodeProps, 'children'> & {
  self: Pick<Bindings<RaisingPage>, 'figure' | 'plate' | 'power'>;
  src: string;
  height?: number;
};

/** The picture of a `RaisingPage`. */
export function Stage({ self, src, height = 440, children }: StageProps) {
  return (
    <Picture src={src} height={height}>
      <Dais y={108 - height / 2}>
        <PetFigure ref={self.figure} />
      </Dais>
      <Power ref={self.power} pin={{ top: 14 }} />
      <NamePlate ref={self.plate} pin={{ bottom: 14 }} />
      {children}
    </Picture>
  );
}
