import type { Container } from 'pixi.js';
import { Box, findByName } from './Box';
import { stage } from './Stage';

/**
 * Finds a node by a path such as "Home / BOTTOM_CENTER > btnDecoration": "/" leads to a direct child, ">" to the first
 * node of that name below, depth first. The first name is looked for in the whole stage. Says which step failed.
 */
export function nodeAt(path: string, from: Container = stage.root): Box {
  const steps = path.split(/([/>])/).map((part) => part.trim());
  let node = from;
  for (let i = 0; i < steps.length; i += 2) {
    const name = steps[i];
    const isChild = steps[i - 1] === '/';
    const next: Container | undefined = isChild
      ? (node instanceof Box ? node.inside : node).children.find((child) => child.label === name)
      : findByName(node, name);
    if (!next)
      throw new Error(
        `"${path}": there is no "${name}" ${isChild ? 'directly in' : 'below'} "${node.label || 'the stage'}".`,
      );
    node = next;
  }
  if (!(node instanceof Box)) throw new Error(`"${path}" is no control.`);
  return node;
}

/** As `nodeAt`, but undefined where the path leads nowhere. */
export function findNode(path: string, from?: Container): Box | undefined {
  try {
    return nodeAt(path, from);
  } catch {
    return undefined;
  }
}

/** The names from the top down to a node. */
export function pathOf(node: Container): string {
  const names: string[] = [];
  for (let at: Container | null = node; at; at = at.parent) if (at.label) names.unshift(at.label);
  return names.length ? `"${names.join(' / ')}"` : 'A node without a name';
}
