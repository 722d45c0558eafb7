"""Effects of beams, rockets, magic and things that fly, spring or burst."""
import numpy as np

from ingredients import boom_of, chime, drop, hit
from registry import effect
from synth import BRIGHT, ROUND, breeze, chance, clock, fading, level, mix, room, shape, struck, tone


@effect()
def knockOut():
    """a big comic hit with a flying star"""
    return mix((0, boom_of(110, 0.4)), (0.1, shape(tone(0.5, [(0, 900), (0.5, 2200)], ROUND), (0.05, 0.4), (0.5, 0))))


@effect()
def bullet():
    """a toy gun or a beam shoots"""
    return shape(tone(0.24, [(0, 1900), (0.06, 900), (0.24, 260)], BRIGHT[:4]), (0.004, 1), (0.1, 0.5), (0.24, 0))


@effect()
def beam():
    """a long energy beam"""
    hum = tone(0.8, 330 + 40 * np.sin(2 * np.pi * 22 * clock(0.8)), BRIGHT[:6])
    return mix(
        (0, level(shape(hum, (0.08, 1), (0.6, 0.8), (0.8, 0)))),
        (0, level(shape(breeze(0.8, [(0, 900), (0.8, 3000)], 0.5), (0.1, 1), (0.8, 0)), 0.4)),
    )


@effect()
def boom():
    """a comic explosion"""
    return boom_of(90, 0.8)


@effect()
def rocket():
    """a rocket takes off"""
    fire = breeze(1.4, [(0, 300), (0.5, 700), (1.4, 1500)], 0.9)
    return mix(
        (0, level(shape(fire, (0.15, 0.8), (0.6, 1), (1.4, 0)))),
        (0, level(shape(tone(1.4, [(0, 120), (1.4, 520)], BRIGHT[:5]), (0.3, 0.6), (1.4, 0)), 0.3)),
    )


@effect()
def scale():
    """something grows or changes by magic"""
    rise = shape(tone(0.5, [(0, 330), (0.5, 1320)], ROUND), (0.05, 0.6), (0.4, 0.7), (0.5, 0))
    return mix((0, rise, 0.5), (0.3, chime(1568, 0.6), 0.35), (0.37, chime(2093, 0.7), 0.35))


@effect()
def shrink():
    """something shrinks"""
    return shape(tone(0.42, [(0, 1250), (0.42, 300)], ROUND), (0.02, 1), (0.3, 0.6), (0.42, 0))


@effect()
def magic():
    """a magic wand"""
    return room(
        mix(
            *[
                (place * 0.055, chime(pitch, 0.5, 0.08), 0.6 + 0.05 * place)
                for place, pitch in enumerate((1047, 1319, 1568, 1760, 2093, 2637, 3136))
            ]
        ),
        0.25,
    )


@effect()
def sparkle():
    """something glitters"""
    return room(
        mix(
            *[
                (at, chime(pitch, 0.35, 0.05), gain)
                for at, pitch, gain in zip(
                    np.linspace(0, 0.5, 8), (3136, 2637, 3520, 2794, 3951, 3136, 4186, 3520), chance(0.4, 1, 8)
                )
            ]
        ),
        0.2,
    )


@effect()
def pop():
    """a pop: cork, bubble, speech balloon"""
    return mix((0, drop(420, 0.08)), (0, hit(0.02, 800, 6000, 0.003), 0.5))


@effect()
def balloonBurst():
    """a balloon bursts"""
    return mix((0, level(hit(0.16, 300, 9000, 0.012))), (0, level(struck(0.1, (230, 1, 0.018)), 0.6)))


@effect()
def boing():
    """a spring: boing"""
    wobble = 240 * (1 + 0.35 * np.sin(2 * np.pi * 13 * clock(0.7)) * fading(0.7, 0.2)) * np.interp(clock(0.7), (0, 0.7), (1, 1.5))
    return tone(0.7, wobble, (1, 0.5, 0.35, 0.2, 0.1)) * fading(0.7, 0.13)


@effect()
def swish():
    """something flies past quickly"""
    return shape(breeze(0.3, [(0, 700), (0.14, 2600), (0.3, 900)], 0.55), (0.13, 1), (0.3, 0))


@effect()
def fly():
    """something flies away for good"""
    return mix(
        (0, level(shape(tone(0.8, [(0, 500), (0.8, 1900)], ROUND), (0.05, 0.8), (0.8, 0)), 0.6)),
        (0, level(shape(breeze(0.8, [(0, 700), (0.8, 3000)], 0.6), (0.15, 1), (0.8, 0)), 0.4)),
    )


@effect()
def wings():
    """wings flap"""
    return mix(
        *[
            (
                place * 0.13,
                shape(breeze(0.12, [(0, 500), (0.05, 1300), (0.12, 500)], 0.6), (0.045, 1), (0.12, 0)),
                1 - 0.08 * place,
            )
            for place in range(6)
        ]
    )
