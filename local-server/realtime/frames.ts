/**
 * Joins the pieces of a client's long texts. They come after a frame that holds nothing
 * but the number of pieces. The frame "0" only keeps the connection open.
 */
export function joinFrames(receive: (text: string) => void): (frame: string) => void {
  let missing = 0;
  let pieces: string[] = [];
  return (frame) => {
    if (missing === 0) {
      if (frame.length > 6 || !/^\d+$/.test(frame)) receive(frame);
      else missing = Number(frame);
      return;
    }
    pieces.push(frame);
    missing -= 1;
    if (missing > 0) return;
    const text = pieces.join('');
    pieces = [];
    receive(text);
  };
}
