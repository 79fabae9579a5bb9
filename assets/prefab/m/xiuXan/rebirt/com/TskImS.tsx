/*
 * Builds the shared task row in the width of the dialog.
 */
import { taskRow } from '../../parts';

/**
 * The 590 matches the contet column of RebMed, which takes this prefab.
 */
export default taskRow('TskImS', 590);
