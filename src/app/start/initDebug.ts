import { clock, stage } from '#engine';
import { NetClient } from '#net/NetClient';
import { StageConfig } from './StageConfig';

const told = new Set<string>();

/** Sets up what helps to find mistakes. */
export function initDebug(isAsked: boolean): void {
  if (StageConfig.debug || isAsked) showCosts();
  // Browsers also report things that are no script's fault; those come without an error.
  globalThis.addEventListener('error', ({ error }) => error && tell(String(error)));
  // Sent every two seconds: it would bury everything else in the log.
  NetClient.FILTER_CONSOLE.push('game.workHandler.reqGetMoney');
}

/** An error that nothing has caught. The same one is told only once, else it would lock the page. */
function tell(message: string): void {
  if (told.has(message)) return;
  told.add(message);
  alert(message);
}

/** A line in the corner: frames a second, script time of a frame, nodes on the stage. */
function showCosts(): void {
  const line = document.createElement('pre');
  line.style.cssText = 'position:fixed;left:4px;top:4px;margin:0;color:#fff;background:#0008;pointer-events:none';
  document.body.append(line);
  let frames = 0;
  clock.everyFrame(() => frames++);
  clock.every(1000, () => {
    line.textContent = `${frames} fps  ${stage.frameCost.toFixed(1)} ms  ${countNodes(stage.root)} nodes`;
    frames = 0;
  });
}

interface TreeNode {
  readonly children: readonly TreeNode[];
}

function countNodes(node: TreeNode): number {
  return node.children.reduce((sum, child) => sum + countNodes(child), 1);
}
