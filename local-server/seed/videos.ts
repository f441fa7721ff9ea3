import { TOURISM_DESK } from './attractions';
import { films } from './films/films';
import { published } from './records';

/** The tourism page's short films; the last one is shown first. */
export const videos = published(
  films.map(({ key, name, category, message }, index) => ({
    key,
    name,
    video: {
      key,
      downloadUrl: `/seed-files/${key}.mp4`,
      name: `${key}.mp4`,
      type: 'video',
      cover: { key, downloadUrl: `/seed-files/${key}-film.svg`, type: 'image' },
    },
    video_resource: message,
    totalViews: 120 + index * 86,
    auther: TOURISM_DESK,
    category: { name: category },
  })),
);
