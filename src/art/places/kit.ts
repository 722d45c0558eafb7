/** What several places are made of. */
export const ground = (colour: string) => `<path fill="${colour}" d="M0 0h340v383H0z"/>`
