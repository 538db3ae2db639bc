import { SoundName } from '#app/audio/SoundName';
import { tables } from '#content/tables';

/** Every sound that the code's own list or a table names, and where. */
export function namedSounds(): { sound: string; namedBy: string }[] {
  const inTables = [
    ...tables.room_type.map(({ id, music }) => ({ sound: music, namedBy: `room_type ${id}` })),
    ...tables.motion_type.map(({ id, sound }) => ({ sound, namedBy: `motion_type ${id}` })),
    ...tables.cat_motion_type.map(({ id, sound }) => ({ sound, namedBy: `cat_motion_type ${id}` })),
    ...tables.cat_inter.map(({ id, music_inter }) => ({ sound: music_inter, namedBy: `cat_inter ${id}` })),
  ];
  const inCode = Object.entries(SoundName).map(([name, sound]) => ({ sound, namedBy: `SoundName.${name}` }));
  return [...inCode, ...inTables].filter(({ sound }) => sound !== '');
}
