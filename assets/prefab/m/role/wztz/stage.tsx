import type { Bindings, Children } from '#engine/markup';
import { BigPage, Gap, Picture } from '#kit';
import { Edge } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import type { KingPage } from '#s/m/role/WZTZ/v/KingPage';

/** The height that the pages leave to the window's list of suits. */
export const SUIT_LIST = 84;
export const STAGE = 560;

type StageProps = {
  self: Pick<Bindings<KingPage>, 'iBg' | 'nFV'>;
  name: string;
  onStage: Children;
  children?: Children;
};

/** A page of the chosen suit: its sky with the fight power, and the children under it. */
export function SuitPage({ self, name, onStage, children }: StageProps) {
  return (
    <BigPage name={name} grows="picture" gap={6}>
      <Gap size={SUIT_LIST} />
      <Picture ref={self.iBg} src="i/m/role/wztz/bg_suit_1" height={STAGE}>
        {onStage}
        <Edge side="bottom" height={STAGE}>
          <Power ref={self.nFV} y={-242} />
        </Edge>
      </Picture>
      {children}
    </BigPage>
  );
}
