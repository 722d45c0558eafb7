/** All characters of the game, one line each. */
import type { Skin } from './body.ts'
import type { BuildName } from './builds.ts'
import type { clothes } from './clothes/index.ts'
import type { Hair, HairName } from './hair.ts'
import type { wears } from './wears.ts'

/**
 * One finished character. The function row below fills in build, girl, skin, hair and clothes,
 * while wear and girth exist just where an entry's options name them. Build, clothes and wear hold
 * keys of other tables, so a key renamed there fails to compile here.
 */
export interface Person {
  /**
   * Names an entry of builds: an adult stands 202 high with an arm factor of 1.38, a child 179
   * with a factor of 1.
   */
  build: BuildName
  /**
   * drawArm and drawLeg paint bare limbs with light and rim hands and bare feet with dark, so the
   * two tones must differ enough for fingers to show.
   */
  skin: Skin
  hair: Hair
  clothes: keyof typeof clothes
  /** Has lashes, unless glasses hide them. */
  girl?: boolean
  /**
   * Several things can be worn at once, like the pirate's beard, eyepatch and hat. Without any the
   * property is missing rather than an empty list, so readers must allow for undefined.
   */
  wear?: readonly (keyof typeof wears)[]
  /** Factor on the body's usual width. */
  girth?: number
}

/**
 * The default that row gives; an entry needs `skin` in its options to get one of the tones below.
 */
const fair: Skin = { light: '#ffd2b8', dark: '#efb091' }
const tan: Skin = { light: '#f5c49c', dark: '#dc9c73' }
const brown: Skin = { light: '#e9b48c', dark: '#c98a62' }
/**
 * This tone and the next two serve one entry each: vampire, ghost and zombie.
 */
const pale: Skin = { light: '#ece6f5', dark: '#c9bfdd' }
/**
 * The same pair as fill and outline of the sheet outfit in clothes.ts, so that the ghost's skin
 * matches its cloth. Change both places together.
 */
const spooky: Skin = { light: '#fdfcff', dark: '#b9aee0' }
const green: Skin = { light: '#b9d69a', dark: '#8fb070' }

/**
 * Hair colours that rows share. Some rows pass the constant a second time as the tie, as tiantian
 * does with COPPER, so that the tie blends into the hair.
 */
const COCOA = '#4a2f2a'
const RAVEN = '#2f2735'
const CHESTNUT = '#8a4b2b'
const COPPER = '#c2703a'
const PLUM = '#5a3a78'
const SOOT = '#3a2a30'
const SILVER = '#d9d6e8'
const BLOND = '#f3b63c'

/**
 * Hair, clothes and build are left out because the row helpers take them another way; what remains
 * for options is skin, girl, wear and girth.
 */
type PersonOptions = Omit<Partial<Person>, 'hair' | 'clothes' | 'build'>
/**
 * Options come before the tie, so a row that sets a tie but no options has to pass `{}` first, as
 * moli does. Style and colour are required even for someone bald.
 */
type Row = (style: HairName, colour: string, clothes: Person['clothes'], options?: PersonOptions, tie?: string) => Person
/**
 * Works in two steps: the first call fixes build and girl, the second describes the person.
 * Options are spread last and therefore win over the defaults, so `skin: tan` replaces fair. A key
 * given explicitly as undefined would replace the default too. Leaving options out is fine, since
 * spreading undefined adds nothing.
 */
const row =
  (build: BuildName, girl: boolean): Row =>
  (style, colour, clothes, options, tie = '#f4454f') => ({
    build,
    girl,
    skin: fair,
    hair: { style, colour, tie },
    clothes,
    ...options,
  })
/**
 * The helper chooses measures, not age or kind: the dwarf and the ghost are made with it as well.
 * The baby has a build of its own and calls row directly.
 */
const boy = row('child', false)
const girl = row('child', true)
const man = row('adult', false)
/**
 * Differs from girl in the build alone, so moving an entry between the two changes its proportions
 * and keeps its lashes.
 */
const woman = row('adult', true)

/**
 * `satisfies` checks the entries against Person and still keeps the exact keys, so names can be
 * derived from the table. Traced for pangpang: build child, girl false, fair skin, buzz hair in
 * COCOA with the default tie, tShirt, girth 1.45. The keys boy, girl, man and woman do not hide
 * the helpers of the same names, because a property is not a variable.
 */
export const cast = {
  // Pupils
  xiaoming: boy('swept', COCOA, 'trackBlue'),
  xiaohong: girl('pigtails', COCOA, 'sailorBlue'),
  doudou: boy('bowl', SOOT, 'vestPurple', { wear: ['glasses'] }),
  moli: girl('bob', RAVEN, 'vestRed', {}, '#ffd75e'),
  qiang: boy('spikes', RAVEN, 'trackGreen', { skin: tan }),
  xiaomai: girl('sideTail', '#a6592c', 'trackRed', {}, '#0fa0ee'),
  tiedan: boy('lock', RAVEN, 'overalls', { skin: tan }),
  yuanyuan: girl('buns', SOOT, 'pinafore', {}, '#fb3a6a'),
  lele: boy('curls', CHESTNUT, 'hoodieOrange'),
  xueer: girl('long', PLUM, 'cardiganBlue', {}, '#ffb02e'),
  anan: girl('braids', '#7a4633', 'hoodieTeal', { skin: brown }, '#14b57e'),
  tiantian: girl('wavy', COPPER, 'sailorRed', {}, COPPER),
  guoguo: girl('sprout', CHESTNUT, 'gardener', { skin: tan }, '#f4454f'),
  xiaomei: girl('halfUp', SOOT, 'dressPink', {}, '#f4687d'),
  pangpang: boy('buzz', COCOA, 'tShirt', { girth: 1.45 }),
  bully: boy('mohawk', RAVEN, 'leather', { skin: tan, girth: 1.25 }),
  boy: boy('messy', CHESTNUT, 'hoodieGrey'),
  girl: girl('twoCurls', BLOND, 'dressBlue'),
  kid: boy('bowl', CHESTNUT, 'tShirtGreen', { skin: tan }),
  sister: girl('buns', CHESTNUT, 'dressYellow', {}, '#f7b733'),
  baby: row('baby', false)('babyTuft', COCOA, 'romper'),

  // Teachers and family
  lin: woman('bun', COCOA, 'cardiganTeal', { wear: ['roundRed'] }, '#fb3a6a'),
  meizi: woman('sideBun', COPPER, 'artist', {}, '#3fb970'),
  yunshu: woman('wavy', RAVEN, 'cardiganRose', {}, RAVEN),
  wang: man('gentleman', RAVEN, 'suit', { wear: ['squareGlasses'] }),
  coach: man('buzz', SOOT, 'coach', { skin: brown, wear: ['headband'] }),
  headmaster: man('oldMan', '#6a6272', 'suitBlack', { wear: ['squareGlasses'] }),
  mother: woman('lowTail', '#7a4633', 'apron', {}, '#ffd75e'),
  father: man('quiff', '#5a3a26', 'poloGreen', { wear: ['stubble'] }),
  grandpa: man('oldMan', SILVER, 'tang', { wear: ['roundBrown', 'whiteMoustache'] }),
  granny: woman('bun', SILVER, 'cardiganLilac', { wear: ['roundBrown'] }, '#9466c4'),

  // People of the town
  lady: woman('wavy', CHESTNUT, 'dressRed', {}, CHESTNUT),
  woman: woman('bob', COCOA, 'dressBlue', {}, '#ffffff'),
  man: man('swept', COCOA, 'poloBlue'),
  youngman: man('messy', SOOT, 'hoodieGrey'),
  bigman: man('swept', SOOT, 'poloGreen', { girth: 1.55, skin: tan }),
  biglady: woman('bun', CHESTNUT, 'dressPink', { girth: 1.5 }, '#f4687d'),
  baldman: man('bald', COCOA, 'villager', { skin: tan, wear: ['moustache'] }),
  boss: man('gentleman', SOOT, 'suitBlack', { girth: 1.4 }),
  doctor: woman('bob', SOOT, 'labCoat', {}, '#ffffff'),
  nurse: woman('sideBun', CHESTNUT, 'nurse', { wear: ['nurseCap'] }, '#ffffff'),
  police: man('buzz', RAVEN, 'uniform', { wear: ['policeCap'] }),
  guard: man('buzz', SOOT, 'guard', { skin: tan, wear: ['guardCap', 'moustache'] }),
  thief: man('buzz', RAVEN, 'prisoner', { wear: ['thiefMask', 'beanie'] }),
  driver: man('buzz', COCOA, 'driver', { skin: tan, wear: ['cap'] }),
  courier: man('buzz', SOOT, 'courier', { wear: ['yellowCap'] }),
  waiter: man('gentleman', COCOA, 'waiter'),
  chef: man('buzz', SOOT, 'chef', { girth: 1.2, wear: ['moustache', 'chefHat'] }),
  shopkeeper: man('quiff', CHESTNUT, 'shopkeeper'),
  farmer: man('buzz', COCOA, 'farmer', { skin: brown, wear: ['straw'] }),
  fisherman: man('buzz', '#8a8290', 'fisherman', { skin: brown, wear: ['bamboo', 'stubble'] }),
  hunter: man('buzz', CHESTNUT, 'villager', { skin: tan, wear: ['beard', 'featherHat'] }),
  worker: man('buzz', SOOT, 'worker', { skin: brown, wear: ['helmet'] }),
  cleaner: woman('bun', SOOT, 'cleaner', { skin: tan }, '#f4454f'),
  firefighter: man('buzz', SOOT, 'firefighter', { wear: ['redHelmet'] }),
  pilot: man('buzz', COCOA, 'driver', { wear: ['pilotCap'] }),
  soldier: man('buzz', SOOT, 'soldier', { skin: tan, wear: ['soldierCap'] }),
  judge: man('gentleman', '#6a6272', 'judge', { wear: ['squareGlasses'] }),
  magician: man('gentleman', RAVEN, 'magician', { wear: ['topHat'] }),
  rapper: man('mohawk', '#3fa6d9', 'rapper', { skin: brown }),
  singer: woman('long', '#b0406a', 'stageDress', {}, '#ffe36b'),
  host: man('quiff', RAVEN, 'groom'),
  boxer: man('buzz', SOOT, 'boxer', { skin: tan, wear: ['redBand'] }),
  player: man('spikes', SOOT, 'basketball', { skin: tan }),
  rival: man('mohawk', COPPER, 'jerseyBlue'),
  diver: man('buzz', SOOT, 'diver', { wear: ['snorkel'] }),
  astronaut: man('swept', COCOA, 'space', { wear: ['bubble'] }),
  bride: woman('sideBun', COCOA, 'bride', { wear: ['veil'] }, '#f4a3b8'),
  groom: man('quiff', RAVEN, 'groom'),
  graduate: woman('long', COCOA, 'graduate', { wear: ['graduateCap'] }, COCOA),
  detective: man('buzz', CHESTNUT, 'trench', { wear: ['flatCap'] }),

  // From old tales and picture books
  champion: man('quiff', RAVEN, 'hero', { girth: 1.1 }),
  heroine: woman('halfUp', COPPER, 'heroine', {}, '#ffd75e'),
  king: man('gentleman', '#d6d1e6', 'royal', { wear: ['whiteBeard', 'crown'] }),
  queen: woman('wavy', CHESTNUT, 'ballGown', { wear: ['crown'] }, CHESTNUT),
  prince: man('swept', BLOND, 'prince', { wear: ['tiara'] }),
  princess: girl('wavy', BLOND, 'ballGown', { wear: ['tiara'] }, BLOND),
  princess2: girl('twoCurls', COCOA, 'ballGownBlue', { wear: ['tiara'] }),
  emperor: man('topKnot', RAVEN, 'emperor', { wear: ['goatee', 'emperorHat'] }),
  official: man('buzz', RAVEN, 'official', { wear: ['moustache', 'officialHat'] }),
  general: man('buzz', RAVEN, 'armour', { skin: tan, wear: ['beard', 'generalHelmet'] }),
  sage: man('topKnot', '#d6d1e6', 'sage', { wear: ['longBeard'] }, '#6d89b5'),
  monk: man('bald', RAVEN, 'monk', { skin: tan }),
  scholar: man('topKnot', RAVEN, 'scholar', {}, '#3f6fa5'),
  goddess: woman('loops', RAVEN, 'fairy', {}, '#f7b733'),
  moongoddess: woman('loops', PLUM, 'fairyBlue', {}, '#ffe36b'),
  woodcutter: man('topKnot', COCOA, 'villager', { skin: brown, wear: ['stubble'] }, '#c9563f'),
  beggar: man('messy', '#6a6272', 'beggar', { skin: tan, wear: ['dirt'] }),
  merchant: man('buzz', SOOT, 'tangRed', { girth: 1.3, wear: ['moustache', 'headCloth'] }),
  knight: man('buzz', COCOA, 'knight', { wear: ['knightHelmet'] }),
  pirate: man('messy', RAVEN, 'pirate', { skin: tan, wear: ['beard', 'eyepatch', 'pirateHat'] }),
  witch: woman('wavy', '#7a5aa8', 'witch', { wear: ['witchHat'] }, '#7a5aa8'),
  wizard: man('oldMan', SILVER, 'wizard', { wear: ['longBeard', 'wizardHat'] }),
  ninja: man('buzz', RAVEN, 'ninja', { wear: ['ninjaHood'] }),
  caveman: man('messy', CHESTNUT, 'fur', { skin: brown, wear: ['stubble'] }),
  mermaid: girl('long', '#e0577f', 'mermaid', {}, '#7fe0d0'),
  baldmermaid: girl('bald', '#e0577f', 'mermaid'),
  fairy: girl('sprout', BLOND, 'dressYellow', { wear: ['wings'] }, '#5bbf4a'),
  dwarf: boy('buzz', CHESTNUT, 'gardener', { wear: ['whiteBeard', 'dwarfHat'] }),
  ghost: boy('none', '#8f84c4', 'sheet', { skin: spooky, wear: ['ghostRim'] }),
  zombie: man('messy', '#4f5a3f', 'zombie', { skin: green }),
  vampire: man('gentleman', RAVEN, 'vampire', { skin: pale }),
  winterman: man('buzz', '#f4f4fc', 'winter', { girth: 1.35, wear: ['whiteBeard', 'winterHat'] }),
} satisfies Record<string, Person>
