/** Titles come as files are named: "01_Blue_Moon.mp3". */
export const prettifyPlaylistTitle = (title: string): string =>
  title
    .replace(/\.(mp3|m4a|flac|wav|ogg|aac|wma)$/i, '')
    .replace(/[_\s]+/g, ' ')
    .trim();

export const prettifySonosArtist = (artist: string): string =>
  /^<?unknown( artist)?>?$/i.test(artist.trim()) ? '' : artist.replace(/\s+/g, ' ').trim();
