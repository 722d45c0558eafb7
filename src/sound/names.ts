/** The clips by name, with what is heard; written by `npm run sound`. */
export const effects = [
  'alarm', // an alarm clock rattles
  'angry', // a grown-up scolds
  'applause', // the class claps
  'ball', // a ball bounces
  'balloonBurst', // a balloon bursts
  'beam', // a long energy beam
  'beatDrum', // a big drum is beaten once
  'bee', // bees swarm
  'bikeBell', // a bicycle bell
  'bird', // a bird sings
  'blow', // a puff of breath
  'boing', // a spring: boing
  'books', // a pile of books or cards spreads out
  'boom', // a comic explosion
  'box', // a comic punch: swish and thump
  'brake', // tyres squeal
  'bubble', // bubbles rise
  'bullet', // a toy gun or a beam shoots
  'burp', // a small burp
  'camera', // a photo is taken
  'carHorn', // a car hoots twice
  'cat', // a cat mews
  'caught', // caught in the act: a sting of pizzicato and brass
  'cheer', // the class cheers
  'chick', // a chick peeps
  'clap', // two hands clap once
  'coinDrop', // one coin, flipped or dropped
  'cow', // a cow moos
  'crack', // an egg, a nut or a stone cracks
  'cricket', // a cricket chirps in the night
  'crow', // a crow caws: nobody laughs
  'cryBoy', // a boy wails
  'curtain', // cloth is drawn aside or thrown over
  'cut', // scissors snip twice
  'dianran', // a fuse is lit and hisses
  'disco', // the disco starts
  'dog', // a dog barks twice
  'doorbell', // ding-dong at the door
  'doorClose', // a door falls shut
  'doorOpen', // a latch clicks and a door creaks open
  'drip', // a drop falls
  'duck', // a duck quacks
  'eat', // crunchy bites
  'electric', // sparks fly
  'Explosion', // a big firework bursts
  'faint', // someone sinks to the floor
  'fall', // a long fall and a soft landing
  'fanfare', // trumpets announce someone
  'fire', // a flame shoots up
  'firecrackers', // a string of firecrackers
  'fish', // a fish flaps out of the water
  'flower', // a flower opens
  'fly', // something flies away for good
  'flyin', // something precious flies in and shines
  'frog', // a frog croaks
  'gift', // a present is handed over
  'gift2', // a present opens: ribbon, lid, sparkle
  'glass', // two glasses clink
  'gold_collectcoin', // coins land in the purse
  'gong', // a gong
  'gulp', // a swallow
  'hammer', // a hammer drives a nail
  'heartGet', // a heart comes back
  'hen', // a hen clucks
  'horse', // a horse gallops
  'huadong', // a card slides by
  'ice', // something freezes
  'jump', // a springy jump
  'jvshou', // a hand goes up: a quick swish and a pop
  'kick', // a ball is kicked
  'kiss', // a smack on the cheek
  'knock', // knuckles on a wooden door
  'knockOut', // a big comic hit with a flying star
  'ku', // a pupil cries
  'lampOn', // light comes on with a warm hum
  'laughBoys', // boys laugh together
  'laughGirls', // girls giggle
  'laughSly', // a sly chuckle
  'level_up', // a step up: a climbing harp and a bell
  'level_win', // the cheerful win
  'lineUp', // things snap into line or two halves meet
  'machine', // a small machine works: shredder, fan, mixer
  'magic', // a magic wand
  'match', // a match is struck
  'metal', // metal rings: a sword, a pan
  'moneyOut', // banknotes and coins fly out
  'monkey', // a monkey chatters
  'mosquito', // a mosquito comes near
  'mouse', // a mouse squeaks
  'movra_dasp_btn', // a button: a soft wooden tick with a little bubble
  'movra_dasp_error', // a wrong answer: two short low notes, more funny than stern
  'movra_dasp_right', // a right answer: three quick bright notes upwards
  'movra_dasp_right_ding', // one clear ding: an idea, a thing in its place
  'movra_dasp_star', // a star lights up
  'movrb_dasp_flower', // a wrong answer in the classroom: a flower hangs its head
  'newYear', // a New Year greeting: gong, drums and a merry tune
  'noThanks', // no: uh-uh
  'owl', // an owl hoots
  'page', // a page turns
  'phone', // a phone rings
  'pig', // a pig grunts
  'pop', // a pop: cork, bubble, speech balloon
  'pour', // water is poured
  'pull', // something tight is pulled out with a plop
  'robot', // a robot beeps
  'rocket', // a rocket takes off
  'roll', // dice or stones roll
  'rooster', // a cock crows
  'run', // small feet run off
  'scale', // something grows or changes by magic
  'schoolBell', // the school bell rings
  'scream', // a comic scream
  'scrub', // something is rubbed clean
  'sheep', // a sheep bleats
  'shrink', // something shrinks
  'singing', // a pupil sings a line
  'siren', // a siren wails
  'sizzle', // food fries in the pan
  'slurp', // a drink goes up a straw
  'smash', // a jar breaks
  'sneeze', // a-choo!
  'snore', // someone sleeps soundly
  'sparkle', // something glitters
  'stamp', // a stamp comes down on paper
  'start', // off we go: ready, steady, go
  'stone', // a stone hits something
  'surprise', // surprise: oh?!
  'swish', // something flies past quickly
  'switch', // a switch clicks
  'sword', // a sword is drawn
  'tear', // paper or cloth tears
  'thanks', // pleased: a-ha!
  'thunder', // lightning strikes and thunder rolls
  'tick', // a clock ticks once
  'ticking', // a clock: tick, tock, tick, tock
  'uhOh', // trouble: uh-oh
  'unlock', // something new is free to use: a lock springs open
  'walk', // two calm steps
  'water', // something falls into water
  'whistle', // a referee's whistle
  'wind', // the wind howls
  'wings', // wings flap
  'wolf', // a wolf howls
  'woodBreak', // wood breaks
  'wow', // admiration: wow
  'write', // a pencil or chalk writes
  'xiao', // a pupil laughs
  'yanhua', // fireworks: up, bang, glitter
  'yeah', // joy: yeah!
  'yuck', // disgust: bleh
  'yuekao', // the monthly exam begins: a small drum roll and two strokes on the bell
  'yummy', // delight: mmm!
  'zipper', // a zip is pulled
] as const

/** Endless pieces: play from loopStart and jump back there from loopEnd (seconds). */
export const loops = {
  /** pupils who never stop chatting */
  chatter: { loopStart: 0.1, loopEnd: 3.22 },
  /** music of the home screen and the chapter list: the old song of the jasmine flower */
  classBg: { loopStart: 0.1, loopEnd: 58.34 },
  /** music of the puzzles: a tune of our own that leaves room to think */
  movra_dasp_game_bgmusic: { loopStart: 0.1, loopEnd: 58.34 },
  /** music of a finished chapter: Beethoven's song of joy */
  movra_dasp_gamepass: { loopStart: 0.1, loopEnd: 28.26 },
  /** a pupil who never stops singing */
  singingLoop: { loopStart: 0.1, loopEnd: 8.1 },
} as const
