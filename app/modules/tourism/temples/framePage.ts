const SIGNS: Record<string, string> = { '&': '&amp;', '"': '&quot;', "'": '&#39;', '<': '&lt;', '>': '&gt;' };

/** A document that holds nothing but the frame. The address comes from a record, and can't end its attribute. */
export const framePage = (address: string) =>
  `<!doctype html><meta name="viewport" content="width=device-width"><style>html,body{height:100%;margin:0;overflow:hidden}</style><iframe src="${address.replace(/[&"'<>]/g, (sign) => SIGNS[sign]!)}" width="100%" height="100%" frameborder="0"></iframe>`;
