/*
 * Builds the shared task row in the width of the page.
 */
import { taskRow } from '../../parts';

/**
 * The 652 matches the contet column of Rebirt, which takes this prefab.
 */
export default taskRow('TskItm', 652);
