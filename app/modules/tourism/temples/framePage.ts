const SIGNS: Record<string, string> = { '&': '&amp;', '"': '&quot;', "'": '&#39;', '<': '&lt;', '>': '&gt;' };

/** An HTML page that contains only a frame. The address comes from a record, so it is escaped: it can't end the attribute and add code. */
export const framePage = (address: string) =>
  `<!doctype html><meta name="viewport" content="width=device-width"><style>html,body{height:100%;margin:0;overflow:hidden}</style><iframe src="${address.replace(/[&"'<>]/g, (sign) => SIGNS[sign]!)}" width="100%" height="100%" frameborder="0"></iframe>`;
