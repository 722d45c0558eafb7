"""Effects that people make: voices without words, hands, feet, meals."""
import numpy as np

from effects_game import boom_of
from registry import effect
from score import perform, play, rhythm, together, Track, tune
from synth import ROUND, between, breeze, chance, fading, level, mix, noise, room, shape, struck, tone, voice


def syllable(pitch, vowels='a', seconds=0.14, breathy=0.5, size=1.0, fall=0.88):
    """One "ha": a breath, then a vowel that falls a little."""
    cry = voice(seconds, [(0, pitch), (0.03, pitch * 1.08), (seconds, pitch * fall)], vowels, size)
    return mix((0, level(shape(noise(0.05, 900, 5000), (0.02, 1), (0.05, 0)), 0.25 * breathy)),
               (0.025, shape(cry, (0.02, 1), (seconds * 0.6, 0.7), (seconds, 0))))


def laughter(pitches, vowels='a', step=0.16, size=1.0):
    return room(mix(*[(place * step, syllable(pitch, vowels, step * 0.92, size=size), 1 - 0.06 * place)
                      for place, pitch in enumerate(pitches)]), 0.1)


def shout(seconds, pitch, vowels, **colour):
    """A vowel with a soft start and end."""
    return room(shape(voice(seconds, pitch, vowels, **colour), (0.03, 1), (seconds * 0.65, 0.85), (seconds, 0)), 0.1)


@effect()
def xiao():
    """a pupil laughs"""
    return laughter([430, 470, 440, 410, 370])


@effect()
def laughBoys():
    """boys laugh together"""
    return mix((0, laughter([300, 330, 320, 290, 270, 250])), (0.07, laughter([380, 400, 370, 350, 320], 'e'), 0.6),
               (0.13, laughter([250, 270, 262, 240, 225], 'o'), 0.6))


@effect()
def laughGirls():
    """girls giggle"""
    return mix((0, laughter([560, 620, 640, 600, 560, 520], 'i', 0.12)), (0.09, laughter([500, 540, 560, 530, 490], 'e', 0.13), 0.7))


@effect()
def laughSly():
    """a sly chuckle"""
    return laughter([190, 205, 220, 200, 180], 'e', 0.2, 0.85)


@effect()
def ku():
    """a pupil cries"""
    sob = lambda high, seconds: shape(voice(seconds, [(0, high * 0.85), (0.12, high), (seconds, high * 0.7)], 'uaa', wobble=0.04),
                                      (0.06, 1), (seconds * 0.7, 0.7), (seconds, 0))
    sniff = shape(noise(0.1, 1500, 6000), (0.07, 1), (0.1, 0))
    return room(mix((0, sob(520, 0.55)), (0.56, level(sniff, 0.2)), (0.68, sob(480, 0.6), 0.9)), 0.1)


@effect()
def cryBoy():
    """a boy wails"""
    return shout(1.1, [(0, 300), (0.15, 430), (0.5, 410), (1.1, 260)], 'uaaa', wobble=0.045)


@effect()
def scream():
    """a comic scream"""
    return shout(0.8, [(0, 500), (0.12, 900), (0.6, 940), (0.8, 700)], 'aai', wobble=0.03)


@effect()
def ouch():
    """ow!"""
    return shout(0.38, [(0, 420), (0.07, 560), (0.38, 330)], 'aau')


@effect()
def yuck():
    """disgust: bleh"""
    return shout(0.6, [(0, 300), (0.2, 250), (0.6, 170)], 'eae', rough=0.5)


@effect()
def yummy():
    """delight: mmm!"""
    return shout(0.75, [(0, 330), (0.25, 300), (0.45, 420), (0.75, 380)], 'mmma')


@effect()
def noThanks():
    """no: uh-uh"""
    return mix((0, shout(0.17, [(0, 330), (0.17, 310)], 'ma')), (0.26, shout(0.24, [(0, 270), (0.24, 225)], 'mam')))


@effect()
def thanks():
    """pleased: a-ha!"""
    return mix((0, shout(0.15, [(0, 300), (0.15, 310)], 'a')), (0.2, shout(0.42, [(0, 380), (0.12, 520), (0.42, 400)], 'aa')))


@effect()
def surprise():
    """surprise: oh?!"""
    return shout(0.5, [(0, 330), (0.18, 350), (0.5, 700)], 'uoo')


@effect()
def uhOh():
    """trouble: uh-oh"""
    return mix((0, shout(0.16, 400, 'a')), (0.24, shout(0.36, [(0, 310), (0.36, 290)], 'ou')))


@effect()
def wow():
    """admiration: wow"""
    return shout(0.7, [(0, 280), (0.25, 520), (0.7, 330)], 'uaau')


@effect()
def yeah():
    """joy: yeah!"""
    return mix((0, shout(0.55, [(0, 430), (0.15, 600), (0.55, 480)], 'iea')), (0.03, shout(0.5, [(0, 340), (0.15, 470), (0.5, 380)], 'iea'), 0.6))


@effect()
def angry():
    """a grown-up scolds"""
    bark = lambda pitch, vowels: shape(voice(0.15, [(0, pitch), (0.05, pitch * 1.2), (0.15, pitch * 0.9)], vowels, 0.88, rough=0.3),
                                       (0.015, 1), (0.1, 0.8), (0.15, 0))
    return room(mix(*[(place * 0.16, bark(pitch, vowels)) for place, (pitch, vowels) in
                      enumerate(((290, 'ia'), (330, 'ae'), (300, 'ou'), (370, 'ea'), (340, 'aa')))]), 0.1)


@effect()
def chatter():
    """pupils chat"""
    talk = lambda base, size: mix(*[(place * 0.13 + chance(0, 0.03), shape(voice(0.12, [(0, base * chance(0.9, 1.25)), (0.12, base)],
                                    'aeiou'[int(chance(0, 5))] + 'aeiou'[int(chance(0, 5))], size), (0.02, 1), (0.12, 0)), chance(0.5, 1))
                                    for place in range(9)])
    return mix((0, talk(330, 1)), (0.06, talk(420, 1.08), 0.7), (0.1, talk(250, 0.9), 0.6))


@effect()
def teacherTalk():
    """a teacher explains something"""
    return mix(*[(at, shape(voice(0.17, [(0, pitch), (0.17, pitch * 0.9)], vowels, 0.86), (0.02, 1), (0.11, 0.8), (0.17, 0)))
                 for at, pitch, vowels in ((0, 210, 'ua'), (0.18, 240, 'ai'), (0.36, 225, 'eo'), (0.62, 250, 'ia'), (0.8, 190, 'au'))])


@effect()
def snore():
    """someone sleeps soundly"""
    drawn = shape(voice(0.75, [(0, 75), (0.75, 95)], 'oe', 0.7, breath=0.5, rough=1, tilt=0.3), (0.3, 0.8), (0.65, 1), (0.75, 0))
    whistle = shape(tone(0.6, [(0, 900), (0.2, 1050), (0.6, 620)], ROUND), (0.1, 1), (0.6, 0))
    return mix((0, drawn), (0.85, whistle, 0.3), (0.85, level(shape(noise(0.6, 800, 4000), (0.1, 1), (0.6, 0)), 0.12)))


@effect()
def burp():
    """a small burp"""
    return shape(voice(0.42, [(0, 90), (0.1, 125), (0.42, 80)], 'oae', 0.8, rough=0.9, tilt=0.4), (0.02, 1), (0.3, 0.8), (0.42, 0))


@effect()
def sneeze():
    """a-choo!"""
    return mix((0, shout(0.4, [(0, 330), (0.4, 480)], 'aa'), 0.5), (0.42, level(shape(noise(0.26, 1800, 9000), (0.015, 1), (0.26, 0)), 0.8)),
               (0.46, shout(0.3, [(0, 520), (0.3, 260)], 'iu')))


@effect()
def kiss():
    """a smack on the cheek"""
    squeak = tone(0.09, [(0, 900), (0.07, 2100), (0.09, 2400)], ROUND)
    return mix((0, level(shape(squeak, (0.04, 0.4), (0.075, 1), (0.09, 0)), 0.6)), (0.08, level(noise(0.03, 1200, 6000) * fading(0.03, 0.005), 1)),
               (0.08, struck(0.06, (780, 0.7, 0.01))))


@effect()
def eat():
    """crunchy bites"""
    bite = lambda: mix(*[(at, noise(0.03, 900, 7000) * fading(0.03, 0.006), chance(0.4, 1)) for at in np.sort(chance(0, 0.1, 8))])
    return mix((0, bite()), (0.24, bite(), 0.9), (0.46, bite(), 0.7))


@effect()
def slurp():
    """a drink goes up a straw"""
    wet = breeze(0.7, [(0, 600), (0.7, 1700)], 0.5) * (0.55 + 0.45 * np.sin(2 * np.pi * 27 * np.arange(22400) / 32000))
    return mix((0, shape(wet, (0.08, 0.8), (0.6, 1), (0.7, 0))), (0.68, level(tone(0.07, [(0, 400), (0.07, 900)]) * fading(0.07, 0.02), 0.7)))


@effect()
def gulp():
    """a swallow"""
    return mix((0, tone(0.12, [(0, 420), (0.06, 200), (0.12, 520)], ROUND) * fading(0.12, 0.05)),
               (0.2, tone(0.12, [(0, 380), (0.06, 180), (0.12, 460)], ROUND) * fading(0.12, 0.05), 0.8))


@effect()
def blow():
    """a puff of breath"""
    return shape(breeze(0.6, [(0, 900), (0.2, 1500), (0.6, 700)], 0.7), (0.12, 1), (0.35, 0.7), (0.6, 0))


@effect()
def whistle():
    """a referee's whistle"""
    pea = 1 + 0.03 * np.sign(np.sin(2 * np.pi * 34 * np.arange(17600) / 32000))
    return shape(mix((0, tone(0.55, 2350 * pea, (1, 0.2))), (0, tone(0.55, 2480 * pea), 0.5), (0, noise(0.55, 2000, 6000), 0.05)),
                 (0.02, 1), (0.45, 1), (0.55, 0))


@effect()
def wolfWhistle():
    """someone whistles a short tune"""
    return play('whistle', 'G2ceg4', 0.16)


@effect()
def applause():
    """the class claps"""
    clap = lambda: noise(0.04, chance(700, 1100), chance(2600, 5000)) * fading(0.04, 0.007)
    crowd = mix((1.57, noise(0.02) * 0), *[(at, clap(), chance(0.3, 1)) for at in chance(0, 1.55, 190)])
    return room(shape(crowd, (0.12, 1), (1.0, 0.9), (1.59, 0)), 0.2)


@effect()
def cheer():
    """the class cheers"""
    crowd = [(chance(0, 0.12), shape(voice(1.1, [(0, pitch * 0.8), (0.3, pitch), (1.1, pitch * 0.85)], 'ea', size, wobble=0.03),
              (0.15, 1), (0.7, 0.8), (1.1, 0)), 0.5) for pitch, size in ((330, 1), (392, 1.05), (440, 1.1), (494, 1), (262, 0.9), (560, 1.1))]
    return room(mix(*crowd, (0, level(shape(noise(1.2, 900, 4000), (0.2, 1), (1.2, 0)), 0.3))), 0.2)


@effect()
def clap():
    """two hands clap once"""
    return mix(*[(at, noise(0.05, 800, 4200) * fading(0.05, 0.01), gain) for at, gain in ((0, 0.5), (0.008, 0.8), (0.018, 1))])


def blow_of(seconds=0.28, pitch=150):
    body = tone(seconds, [(0, pitch * 1.8), (0.06, pitch), (seconds, pitch * 0.7)], (1, 0.6, 0.3, 0.15)) * fading(seconds, 0.035)
    return mix((0, level(body)), (0, level(noise(0.08, 400, 3800) * fading(0.08, 0.012), 0.7)))


@effect()
def box():
    """a comic punch: swish and thump"""
    return mix((0, level(shape(breeze(0.1, [(0, 700), (0.1, 2200)], 0.5), (0.07, 1), (0.1, 0)), 0.35)), (0.08, blow_of()))


@effect()
def slap():
    """a slap or a pat"""
    return mix((0, level(noise(0.09, 700, 5500) * fading(0.09, 0.012))), (0, level(struck(0.08, (320, 1, 0.012)), 0.5)))


@effect()
def run():
    """small feet run off"""
    step = lambda pitch: mix((0, struck(0.07, (pitch, 1, 0.012), (pitch * 2.4, 0.4, 0.007))), (0, noise(0.03, 600, 4000) * fading(0.03, 0.006), 0.25))
    return mix(*[(place * 0.095, step(330 if place % 2 else 390), 1 - 0.07 * place) for place in range(9)])


@effect()
def walk():
    """two calm steps"""
    step = lambda pitch: mix((0, struck(0.1, (pitch, 1, 0.015), (pitch * 2.1, 0.4, 0.01))), (0.01, noise(0.05, 500, 2500) * fading(0.05, 0.012), 0.3))
    return mix((0, step(260)), (0.36, step(230), 0.9))


@effect()
def jump():
    """a springy jump"""
    return shape(tone(0.28, [(0, 280), (0.05, 240), (0.28, 820)], ROUND), (0.015, 1), (0.16, 0.7), (0.28, 0))


@effect()
def fall():
    """a long fall and a soft landing"""
    slide = shape(tone(0.6, [(0, 1150), (0.6, 260)], ROUND), (0.04, 0.8), (0.5, 0.6), (0.6, 0))
    return mix((0, slide, 0.7), (0.6, blow_of(0.25, 120)))


@effect()
def faint():
    """someone sinks to the floor"""
    return mix((0, shout(0.5, [(0, 480), (0.5, 240)], 'aou'), 0.6), (0.5, blow_of(0.25, 110)))


@effect(longest=2.3)
def singing():
    """a pupil sings a line"""
    line = ((0, 392, 'a'), (0.25, 440, 'a'), (0.5, 523, 'o'), (0.75, 587, 'a'), (1.0, 659, 'i'), (1.5, 523, 'a'))
    sung = mix(*[(at, shape(voice(length, pitch, 'm' + vowel + vowel + vowel, wobble=0.02), (0.04, 1), (length * 0.75, 0.8), (length, 0)))
                 for (at, pitch, vowel), length in zip(line, (0.27, 0.27, 0.27, 0.27, 0.52, 0.7))])
    return mix((0, level(room(sung, 0.25))), (0, play('guitar', '[CEG]2[CEG]2[EGc]2[EGc]2[CEGc]3', 0.25), 0.5))


@effect(longest=2.3)
def newYear():
    """a New Year greeting: gong, drums and a merry tune"""
    return together(0.22, ('recorder', "c'ac'ag2ege3"), ('xylophone', 'cAcAG2EGE3'), ('pizzicato', 'C2E2C2G,2C3', -12),
                    ('tinkle', 'CzCzC2CzC3', 12))


@effect(longest=2.3)
def disco():
    """the disco starts"""
    drums = rhythm('kick', 'X.X.X.X.', 1, loud=95) + rhythm('clap', '..X...X.', 1, loud=80) + rhythm('hat', '.x.x.x.x', 1, loud=70)
    band = [Track('drums', drums), Track('brass', tune('z[ce][ce]z [df]z[eg]2', loud=88, held=0.6), -3),
            Track('bass', tune('CcCcDdGg', up=-24, loud=96, held=0.7), -1)]
    return perform(band, 0.4)


@effect()
def caught():
    """caught in the act: a sting of pizzicato and brass"""
    return together(0.18, ('pizzicato', 'CE_G2'), ('muted trumpet', 'z2 [C_EA]5'), ('timpani', 'z2 C4', -24))


@effect()
def knockOut():
    """a big comic hit with a flying star"""
    return mix((0, boom_of(110, 0.4)), (0.1, shape(tone(0.5, [(0, 900), (0.5, 2200)], ROUND), (0.05, 0.4), (0.5, 0))))


@effect()
def scrub():
    """something is rubbed clean"""
    stroke = lambda high: shape(breeze(0.14, [(0, high * 0.7), (0.14, high)], 0.5), (0.05, 1), (0.14, 0))
    return mix(*[(place * 0.15, stroke(2600 if place % 2 else 2000)) for place in range(5)])


@effect()
def sigh():
    """a long sigh"""
    return mix((0, shout(0.8, [(0, 330), (0.8, 200)], 'aau', breath=0.4), 0.7), (0, level(shape(between(noise(0.8), 600, 3000), (0.15, 1), (0.8, 0)), 0.25)))
