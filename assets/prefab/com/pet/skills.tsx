/** Pet skills as pieces of a layout. */
import type { NodeProps, Settings } from '#engine/markup';
import { place, Scroll, use, view } from '#kit';
import { PetSkB } from '#s/com/pet/v/PetSkB';
import { PSItem } from '#s/com/pet/v/PSItem';
import Slot from './PetSIt';
import Icon from './PSItem';

export function SkillIcon({ ref, ...props }: NodeProps & Pick<Settings<PSItem>, 'ref'>) {
  return place(place(Icon, { with: [use(PSItem, { ref })] }), props);
}

/** The one child of a holder that `showSlots` fills. `named` keeps room for the name. */
export function SkillSlot({ named, children, ...props }: NodeProps & { named?: boolean }) {
  return (
    <node name="slot" size={named ? [104, 114] : [88, 88]} {...props}>
      {place(Slot, { pin: { top: 2 } })}
      {children}
    </node>
  );
}

export function SkillBox({ ref, slotCount, ...props }: NodeProps & Pick<Settings<PetSkB>, 'ref' | 'slotCount'>) {
  const box = view(
    PetSkB,
    (self) => (
      <Scroll grid name="PetSkB" ref={self.scroll} content={self.contNd} size={[460, 124]} {...props}>
        <SkillSlot named />
      </Scroll>
    ),
    { ref, slotCount: slotCount ?? 4 },
  );
  return box;
}
