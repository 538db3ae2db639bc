import { ResourceLoader } from '#app/resource/ResourceLoader';
import { ResourcePath } from '#app/resource/ResourcePath';
import type { Tables } from '#content/table';
import type { Image, Label } from '#engine';
import type { Badge, Surface } from '#ui/kit';

export type StoryLine = Pick<Tables['story_type'], 'name' | 'icon' | 'icon_place' | 'text'>;

/** `icon_place` of a story's line: who speaks, and where he is seen. */
export enum SpeakerPlace {
  /** Nobody: it is told. */
  NONE = 0,
  LEFT_NPC_AVATAR,
  RIGHT_NPC_AVATAR,
  LEFT_NPC_BODY,
  RIGHT_NPC_BODY,
}

interface Place {
  text: { x: number; w: number };
  arrow: number;
  /** Left edge of the name where the speaker is on the left, else its right edge. */
  name?: number;
  head?: number;
  /** Middle of the figure. */
  body?: number;
}

const places: Readonly<Record<SpeakerPlace, Place>> = {
  [SpeakerPlace.NONE]: { text: { x: 62, w: 623 }, arrow: 677 },
  [SpeakerPlace.LEFT_NPC_AVATAR]: { text: { x: 226, w: 438 }, arrow: 677, name: 213, head: 36 },
  [SpeakerPlace.RIGHT_NPC_AVATAR]: { text: { x: 62, w: 438 }, arrow: 484, name: 506, head: 540 },
  [SpeakerPlace.LEFT_NPC_BODY]: { text: { x: 250, w: 460 }, arrow: 677, name: 245, body: 130 },
  [SpeakerPlace.RIGHT_NPC_BODY]: { text: { x: 52, w: 450 }, arrow: 484, name: 506, body: 620 },
};

interface StoryBox {
  imgIcon: Surface & { picture: Image };
  npc: Image;
  txtName: Badge;
  txtContent: Label;
  spContinue: Image;
}

/** Fetches all who will speak, so that their faces come with their first words. */
export function fetchSpeakers(lines: readonly StoryLine[]): void {
  const pictures = lines
    .filter(({ icon_place }) => icon_place !== SpeakerPlace.NONE)
    .map(({ icon, icon_place }) =>
      ResourcePath.getImgUrl(icon, places[icon_place as SpeakerPlace]?.body ? 'ending' : 'npc'),
    );
  ResourceLoader.getInstance().fetchAhead(pictures.filter((picture) => picture !== undefined));
}

/** Puts everything where it belongs for a line, all but its words. */
export function placeSpeaker(box: StoryBox, { name, icon, icon_place }: StoryLine): void {
  const place = places[icon_place as SpeakerPlace] ?? places[SpeakerPlace.NONE];
  const isLeft = icon_place === SpeakerPlace.LEFT_NPC_AVATAR || icon_place === SpeakerPlace.LEFT_NPC_BODY;
  const { getImgUrl } = ResourcePath;
  box.txtContent.place(place.text);
  box.spContinue.x = place.arrow;

  box.imgIcon.visible = place.head !== undefined;
  box.imgIcon.picture.skin = (place.head !== undefined && getImgUrl(icon, 'npc')) || '';
  box.imgIcon.x = place.head ?? 0;

  box.npc.visible = place.body !== undefined;
  box.npc.skin = (place.body !== undefined && getImgUrl(icon, 'ending/')) || '';
  box.npc.x = place.body ?? 0;

  box.txtName.visible = place.name !== undefined;
  box.txtName.text = name;
  box.txtName.tone = isLeft ? 'honey' : 'sky';
  box.txtName.place({ x: place.name ?? 0, anchor: [isLeft ? 0 : 1, 0.5] });
}
