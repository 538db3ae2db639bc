import { fileAddress, useBasePath, useVersionMap } from '#app/resource/versionMap';
import { chance, engineHooks, Label, Shape, seedChance, stage, textures } from '#engine';
import { Figure } from '#game/figure/Figure';
import { figureData } from '#game/figure/figures';

/** Shows motions as rows of eight moments each: `?role=role3.ani&motions=idle,write&outfits=30001,30004`. */
const MOMENTS = 8;
const CELL = 210;
const ROW = 330;
const FRAME_MS = 16;

const query = new URLSearchParams(location.search);
const role = query.get('role') ?? 'role3.ani';
const data = figureData(role);
const labels = query.get('motions')?.split(',').filter(Boolean) ?? Object.keys(data.motions);
const age = /\d/.exec(role)?.[0];
const outfits = query.get('outfits')?.split(',').filter(Boolean) ?? (age ? [`${age}0001`] : ['0']);
const folder = age ? `stage${age}/action` : 'cat';

engineHooks.path = (path) => (path === '' || path.startsWith('res/') ? path : `res/atlas/${path}`);
engineHooks.url = fileAddress;
useBasePath('/');
await stage.open({ parent: document.getElementById('game') ?? undefined, background: '#FFF8EA' });
useVersionMap(await (await fetch('/version.json')).json());
await textures.acquire([`${folder}.json`, ...(age ? outfits.map((outfit) => `${folder}/${outfit}.json`) : [])]);

const scale = stage.width / (MOMENTS * CELL);
const sheet = new Shape({ scale });
stage.root.addChild(sheet);
for (const [row, label] of labels.entries()) {
  const { ms } = data.motions[label];
  const y = row * ROW;
  sheet.addChild(
    new Label({ text: `${label}  ${(ms / 1000).toFixed(1)} s`, size: 24, color: '#5B3A4C', x: 12, y: y + 6 }),
  );
  for (let moment = 0; moment < MOMENTS; moment++) {
    seedChance(7);
    const figure = new Figure({ data, picture: (name) => textures.texture(`${folder}/${name}.png`), chance });
    figure.wear(Number(outfits[row % outfits.length]));
    figure.play(label);
    // One whole round first, so that everything soft has settled.
    for (let time = 0; time < ms * (1 + moment / MOMENTS); time += FRAME_MS) figure.update(FRAME_MS);
    figure.scale.set(0.68);
    figure.position.set(CELL * (moment + 0.5), y + ROW - 24);
    sheet.addChild(figure);
  }
}
document.title = `ready ${Math.ceil(labels.length * ROW * scale)}`;
