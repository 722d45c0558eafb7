"""Effects of hands, feet and meals."""
import numpy as np

from ingredients import blow_of, shout
from registry import effect
from synth import ROUND, breeze, chance, fading, level, mix, noise, shape, struck, tone, voice


@effect()
def snore():
    """someone sleeps soundly"""
    drawn = shape(voice(0.75, [(0, 75), (0.75, 95)], 'oe', 0.7, breath=0.5, rough=1, tilt=0.3), (0.3, 0.8), (0.65, 1), (0.75, 0))
    whistle = shape(tone(0.6, [(0, 900), (0.2, 1050), (0.6, 620)], ROUND), (0.1, 1), (0.6, 0))
    return mix((0, drawn), (0.85, whistle, 0.3), (0.85, level(shape(noise(0.6, 800, 4000), (0.1, 1), (0.6, 0)), 0.12)))


@effect()
def burp():
    """a small burp"""
    return shape(
        voice(0.42, [(0, 90), (0.1, 125), (0.42, 80)], 'oae', 0.8, rough=0.9, tilt=0.4), (0.02, 1), (0.3, 0.8), (0.42, 0)
    )


@effect()
def sneeze():
    """a-choo!"""
    return mix(
        (0, shout(0.4, [(0, 330), (0.4, 480)], 'aa'), 0.5),
        (0.42, level(shape(noise(0.26, 1800, 9000), (0.015, 1), (0.26, 0)), 0.8)),
        (0.46, shout(0.3, [(0, 520), (0.3, 260)], 'iu')),
    )


@effect()
def kiss():
    """a smack on the cheek"""
    squeak = tone(0.09, [(0, 900), (0.07, 2100), (0.09, 2400)], ROUND)
    return mix(
        (0, level(shape(squeak, (0.04, 0.4), (0.075, 1), (0.09, 0)), 0.6)),
        (0.08, level(noise(0.03, 1200, 6000) * fading(0.03, 0.005), 1)),
        (0.08, struck(0.06, (780, 0.7, 0.01))),
    )


@effect()
def eat():
    """crunchy bites"""
    bite = lambda: mix(*[(at, noise(0.03, 900, 7000) * fading(0.03, 0.006), chance(0.4, 1)) for at in np.sort(chance(0, 0.1, 8))])
    return mix((0, bite()), (0.24, bite(), 0.9), (0.46, bite(), 0.7))


@effect()
def slurp():
    """a drink goes up a straw"""
    wet = breeze(0.7, [(0, 600), (0.7, 1700)], 0.5) * (0.55 + 0.45 * np.sin(2 * np.pi * 27 * np.arange(22400) / 32000))
    return mix(
        (0, shape(wet, (0.08, 0.8), (0.6, 1), (0.7, 0))),
        (0.68, level(tone(0.07, [(0, 400), (0.07, 900)]) * fading(0.07, 0.02), 0.7)),
    )


@effect()
def gulp():
    """a swallow"""
    return mix(
        (0, tone(0.12, [(0, 420), (0.06, 200), (0.12, 520)], ROUND) * fading(0.12, 0.05)),
        (0.2, tone(0.12, [(0, 380), (0.06, 180), (0.12, 460)], ROUND) * fading(0.12, 0.05), 0.8),
    )


@effect()
def blow():
    """a puff of breath"""
    return shape(breeze(0.6, [(0, 900), (0.2, 1500), (0.6, 700)], 0.7), (0.12, 1), (0.35, 0.7), (0.6, 0))


@effect()
def box():
    """a comic punch: swish and thump"""
    return mix((0, level(shape(breeze(0.1, [(0, 700), (0.1, 2200)], 0.5), (0.07, 1), (0.1, 0)), 0.35)), (0.08, blow_of()))


@effect()
def run():
    """small feet run off"""
    step = lambda pitch: mix(
        (0, struck(0.07, (pitch, 1, 0.012), (pitch * 2.4, 0.4, 0.007))), (0, noise(0.03, 600, 4000) * fading(0.03, 0.006), 0.25)
    )
    return mix(*[(place * 0.095, step(330 if place % 2 else 390), 1 - 0.07 * place) for place in range(9)])


@effect()
def walk():
    """two calm steps"""
    step = lambda pitch: mix(
        (0, struck(0.1, (pitch, 1, 0.015), (pitch * 2.1, 0.4, 0.01))), (0.01, noise(0.05, 500, 2500) * fading(0.05, 0.012), 0.3)
    )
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
