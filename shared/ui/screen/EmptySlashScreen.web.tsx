/** The picture in the exported page, which the browser shows before any script has loaded. */
const picture = document.getElementById('root')?.innerHTML ?? '';

/** Keeps showing the picture of the exported page until the first screen is ready. */
export const EmptySlashScreen = () => <div style={{ display: 'flex', flex: 1 }} dangerouslySetInnerHTML={{ __html: picture }} />;
