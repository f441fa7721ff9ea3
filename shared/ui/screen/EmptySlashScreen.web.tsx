/** The exported page shows the picture before any script is there. */
const picture = document.getElementById('root')?.innerHTML ?? '';

/** Leaves the page as it is until there is something to touch. */
export const EmptySlashScreen = () => <div style={{ display: 'flex', flex: 1 }} dangerouslySetInnerHTML={{ __html: picture }} />;
