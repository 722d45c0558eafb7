/** Groups the code into chunks: on a slow network a file costs more than its size, so what is needed together comes in one. */

const files = (folder: string, names = '\\w+') => new RegExp(`[\\\\/]src[\\\\/]${folder}[\\\\/](${names})\\.ts$`)

/** Each chunk also takes what its files import, unless an earlier one has it. */
const chunks: [name: string, files?: RegExp][] = [
  ['start'],
  ['list', files('\\w+[\\\\/]views', 'loading|level(View|_list|_assets|_buttons)|menuView|guide_start|gameView')],
  ['play', files('challenge[\\\\/]views', 'game_(match|container|buttons|assets)')],
  ['kit', files('levels[\\\\/]kit', 'index')],
  // What rooms share with levels: a level must not load a room's own chunk.
  ['shared', files('(levels|engine[\\\\/]ui).*', 'field|marks|scratch|scroll|tipPicture')],
  ['popups', files('(popups|challenge)[\\\\/]views')],
  ['campus', files('campus[\\\\/]views')],
  ['classroom', files('classroom[\\\\/]views')],
]

export const codeSplitting = {
  groups: chunks.map(([name, test], i) => ({
    name,
    priority: chunks.length - i,
    ...(test ? { test } : { tags: ['$initial' as const], includeDependenciesRecursively: false }),
  })),
}
