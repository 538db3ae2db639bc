import { Mesh, MeshGeometry, Texture } from 'pixi.js';
import type { Spine } from './Spine';

const ROWS = 10;

function ladder(): MeshGeometry {
  const indices = new Uint32Array((ROWS - 1) * 6);
  for (let row = 0; row < ROWS - 1; row++) {
    const a = row * 2;
    indices.set([a, a + 1, a + 2, a + 1, a + 3, a + 2], row * 6);
  }
  return new MeshGeometry({
    positions: new Float32Array(ROWS * 4),
    uvs: new Float32Array(ROWS * 4),
    indices,
  });
}

/** One straight picture of an arm, a leg or a tail, laid along a line. Small enough to be drawn in one go with the rest. */
export class BendingPicture extends Mesh<MeshGeometry> {
  /** The visible part of the picture, from its pivot. The atlas holds only that. */
  private left = 0;
  private right = 0;
  private top = 0;
  private bottom = 0;
  /** The same edges in shares of the whole picture. */
  private edges: readonly [left: number, top: number, right: number, bottom: number] = [0, 0, 1, 1];

  constructor() {
    super({ geometry: ladder(), texture: Texture.EMPTY });
    this.eventMode = 'none';
  }

  show(texture: Texture) {
    const { orig, trim = orig, defaultAnchor: pivot = { x: 0.5, y: 0 } } = texture;
    this.texture = texture;
    this.left = pivot.x * orig.width - trim.x;
    this.right = trim.width - this.left;
    this.top = trim.y - pivot.y * orig.height;
    this.bottom = this.top + trim.height;
    this.edges = [
      trim.x / orig.width,
      trim.y / orig.height,
      (trim.x + trim.width) / orig.width,
      (trim.y + trim.height) / orig.height,
    ];
  }

  /** The picture's pivot lies at the line's start; `length` is the line's length in the unbent picture. */
  bend(spine: Spine, length: number, flipped = false) {
    const { positions, uvs } = this.geometry;
    const [uLeft, vTop, uRight, vBottom] = this.edges;
    const left = flipped ? this.right : this.left;
    const right = flipped ? this.left : this.right;
    for (let row = 0; row < ROWS; row++) {
      const share = row / (ROWS - 1);
      spine.at((this.top + (this.bottom - this.top) * share) / length);
      const { x, y, dx, dy } = spine;
      const i = row * 4;
      positions[i] = x - dy * left;
      positions[i + 1] = y + dx * left;
      positions[i + 2] = x + dy * right;
      positions[i + 3] = y - dx * right;
      uvs[i] = flipped ? uRight : uLeft;
      uvs[i + 2] = flipped ? uLeft : uRight;
      uvs[i + 1] = vTop + (vBottom - vTop) * share;
      uvs[i + 3] = uvs[i + 1];
    }
    this.geometry.getBuffer('aPosition').update();
    this.geometry.getBuffer('aUV').update();
  }

  override destroy() {
    const { geometry } = this;
    super.destroy();
    geometry.destroy(true);
  }
}
