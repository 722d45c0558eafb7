"""Effects of traffic, sport and the band."""
import numpy as np

from ingredients import hit, puff
from registry import effect
from score import Track, perform, rhythm, together, tune
from synth import BRIGHT, ROUND, chance, clock, fading, level, mix, noise, room, samples, shape, struck, tone, voice


@effect()
def whistle():
    """a referee's whistle"""
    pea = 1 + 0.03 * np.sign(np.sin(2 * np.pi * 34 * np.arange(17600) / 32000))
    return shape(
        mix((0, tone(0.55, 2350 * pea, (1, 0.2))), (0, tone(0.55, 2480 * pea), 0.5), (0, noise(0.55, 2000, 6000), 0.05)),
        (0.02, 1),
        (0.45, 1),
        (0.55, 0),
    )


@effect()
def applause():
    """the class claps"""
    clap = lambda: noise(0.04, chance(700, 1100), chance(2600, 5000)) * fading(0.04, 0.007)
    crowd = mix((1.57, noise(0.02) * 0), *[(at, clap(), chance(0.3, 1)) for at in chance(0, 1.55, 190)])
    return room(shape(crowd, (0.12, 1), (1.0, 0.9), (1.59, 0)), 0.2)


@effect()
def cheer():
    """the class cheers"""
    crowd = [
        (
            chance(0, 0.12),
            shape(
                voice(1.1, [(0, pitch * 0.8), (0.3, pitch), (1.1, pitch * 0.85)], 'ea', size, wobble=0.03),
                (0.15, 1),
                (0.7, 0.8),
                (1.1, 0),
            ),
            0.5,
        )
        for pitch, size in ((330, 1), (392, 1.05), (440, 1.1), (494, 1), (262, 0.9), (560, 1.1))
    ]
    return room(mix(*crowd, (0, level(shape(noise(1.2, 900, 4000), (0.2, 1), (1.2, 0)), 0.3))), 0.2)


@effect()
def clap():
    """two hands clap once"""
    return mix(*[(at, noise(0.05, 800, 4200) * fading(0.05, 0.01), gain) for at, gain in ((0, 0.5), (0.008, 0.8), (0.018, 1))])


@effect(longest=2.3)
def newYear():
    """a New Year greeting: gong, drums and a merry tune"""
    return together(
        0.22,
        ('recorder', "c'ac'ag2ege3"),
        ('xylophone', 'cAcAG2EGE3'),
        ('pizzicato', 'C2E2C2G,2C3', -12),
        ('tinkle', 'CzCzC2CzC3', 12),
    )


@effect(longest=2.3)
def disco():
    """the disco starts"""
    drums = (
        rhythm('kick', 'X.X.X.X.', 1, loud=95) + rhythm('clap', '..X...X.', 1, loud=80) + rhythm('hat', '.x.x.x.x', 1, loud=70)
    )
    band = [
        Track('drums', drums),
        Track('brass', tune('z[ce][ce]z [df]z[eg]2', loud=88, held=0.6), -3),
        Track('bass', tune('CcCcDdGg', up=-24, loud=96, held=0.7), -1),
    ]
    return perform(band, 0.4)


@effect()
def caught():
    """caught in the act: a sting of pizzicato and brass"""
    return together(0.18, ('pizzicato', 'CE_G2'), ('muted trumpet', 'z2 [C_EA]5'), ('timpani', 'z2 C4', -24))


@effect()
def carHorn():
    """a car hoots twice"""
    hoot = lambda seconds: shape(
        mix((0, tone(seconds, 415, BRIGHT[:6])), (0, tone(seconds, 523, BRIGHT[:6]))),
        (0.015, 1),
        (seconds - 0.03, 1),
        (seconds, 0),
    )
    return mix((0, hoot(0.16)), (0.24, hoot(0.32)))


@effect()
def brake():
    """tyres squeal"""
    return shape(
        tone(0.55, [(0, 1250), (0.4, 1050), (0.55, 900)], (1, 0.5, 0.3)) * (0.8 + 0.2 * chance(-1, 1, samples(0.55))),
        (0.03, 1),
        (0.4, 0.8),
        (0.55, 0),
    )


@effect()
def siren():
    """a siren wails"""
    wail = 720 + 220 * np.sin(2 * np.pi * 1.6 * clock(1.25) - 1.5)
    return shape(tone(1.25, wail, ROUND), (0.06, 1), (1.1, 1), (1.25, 0))


@effect()
def bikeBell():
    """a bicycle bell"""
    return mix(
        *[
            (at, struck(0.6, (2350, 1, 0.09), (3160, 0.7, 0.07), (5400, 0.3, 0.03)), gain)
            for at, gain in ((0, 0.7), (0.06, 0.8), (0.12, 1))
        ]
    )


@effect()
def ball():
    """a ball bounces"""
    bounce = lambda: mix(
        (0, tone(0.12, [(0, 230), (0.12, 130)], (1, 0.5, 0.2)) * fading(0.12, 0.02)), (0, hit(0.02, 500, 3500, 0.004), 0.3)
    )
    return mix(*[(at, bounce(), gain) for at, gain in ((0, 1), (0.32, 0.7), (0.54, 0.5), (0.69, 0.35))])


@effect()
def kick():
    """a ball is kicked"""
    return mix(
        (0, level(tone(0.18, [(0, 300), (0.05, 140), (0.18, 90)], (1, 0.6, 0.3)) * fading(0.18, 0.03))),
        (0, level(hit(0.05, 500, 4500, 0.007), 0.6)),
    )


@effect()
def beatDrum():
    """a big drum is beaten once"""
    skin = tone(0.5, [(0, 190), (0.05, 105), (0.5, 82)], ROUND) * fading(0.5, 0.13)
    return mix((0, skin), (0, tone(0.3, [(0, 320), (0.04, 210), (0.3, 170)], ROUND) * fading(0.3, 0.06), 0.5), (0, puff(0.03), 0.25))


@effect()
def gong():
    """a gong"""
    return struck(1.5, (196, 1, 0.3), (293, 0.8, 0.25), (417, 0.7, 0.22), (566, 0.6, 0.16), (811, 0.4, 0.1), (1240, 0.25, 0.06))


@effect(longest=2.3)
def fanfare():
    """trumpets announce someone"""
    return together(
        0.22, ('trumpet', 'G/2G/2G/2z/2 c2 G/2 c/2 e4'), ('brass', 'E/2E/2E/2z/2 G2 E/2 G/2 c4'), ('timpani', 'C2 C2 z C4', -24)
    )


@effect()
def flower():
    """a flower opens"""
    return together(0.16, ('harp', 'GBdg'), ('flute', 'z2 d/2g3'))
