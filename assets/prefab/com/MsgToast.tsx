/*
 * A plate round one rich text, which is bound only by its name, `rt_info`.
 */
import { Plate, Rich, view } from '#kit';
import { MsgToast1 } from '#m/ui/MsgToast1';

export default view(MsgToast1, () => (
  <Plate solid>
    <Rich name="rt_info" role="light" fontSize={23} lineHeight={28} />
  </Plate>
));
