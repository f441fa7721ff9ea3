import type { RequestHandler } from '../context';
import { html, sendPage } from './html';

const styles = `
  :root { background: #000; }
  body { max-width: none; padding: 0; }
  video { flex: 1; width: 100%; min-height: 0; }
`;

/** The player that a video site offers for other pages: "/embed/<film>". */
export const film: RequestHandler = (_request, response, { pathname }) => {
  const address = `/seed-files/${pathname.slice(pathname.lastIndexOf('/') + 1)}.mp4`;
  sendPage(response, 'Film', html`<video src="${address}" autoplay controls playsinline></video>`, { styles });
  return true;
};
