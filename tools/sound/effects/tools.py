"""Effects of tools, paper, cloth and things that break or fall."""
import numpy as np

from ingredients import coin, drop, glass_of, hit
from registry import effect
from synth import BRIGHT, breeze, chance, clock, level, mix, samples, shape, struck, tone


@effect()
def scrub():
    """something is rubbed clean"""
    stroke = lambda high: shape(breeze(0.14, [(0, high * 0.7), (0.14, high)], 0.5), (0.05, 1), (0.14, 0))
    return mix(*[(place * 0.15, stroke(2600 if place % 2 else 2000)) for place in range(5)])


@effect()
def smash():
    """a jar breaks"""
    shards = [(at, glass_of(0.2, chance(2200, 4600)), chance(0.2, 0.8)) for at in np.sort(chance(0.02, 0.45, 14))]
    return mix((0, level(hit(0.14, 700, 9000, 0.018), 1.2)), (0, glass_of(0.3, 1800)), *shards)


@effect()
def glass():
    """two glasses clink"""
    return mix((0, glass_of(0.7, 2300)), (0.012, glass_of(0.7, 2740), 0.8))


@effect()
def crack():
    """an egg, a nut or a stone cracks"""
    return mix(
        *[(at, hit(0.04, 900, 7000, 0.006), gain) for at, gain in ((0, 1), (0.03, 0.5), (0.05, 0.7), (0.11, 0.4))],
        (0, struck(0.06, (700, 0.8, 0.01)))
    )


@effect()
def woodBreak():
    """wood breaks"""
    return mix(
        *[
            (at, struck(0.08, (chance(300, 900), 1, 0.012), (chance(1000, 1800), 0.5, 0.006)), chance(0.5, 1))
            for at in np.sort(chance(0, 0.2, 9))
        ],
        (0, hit(0.15, 500, 6000, 0.02))
    )


@effect()
def stone():
    """a stone hits something"""
    return mix(
        (0, level(struck(0.15, (190, 1, 0.025), (430, 0.8, 0.015), (1250, 0.4, 0.006)))),
        (0, level(hit(0.06, 500, 5000, 0.008), 0.6)),
    )


@effect()
def metal():
    """metal rings: a sword, a pan"""
    return struck(0.8, (640, 0.7, 0.08), (1130, 1, 0.11), (1790, 0.8, 0.08), (2730, 0.6, 0.05), (4100, 0.4, 0.03))


@effect()
def sword():
    """a sword is drawn"""
    return mix(
        (0, level(shape(breeze(0.3, [(0, 2200), (0.3, 6500)], 0.35), (0.2, 1), (0.3, 0)), 0.5)),
        (0.2, level(struck(0.7, (2900, 1, 0.1), (4300, 0.7, 0.07), (6100, 0.4, 0.04)), 0.5)),
    )


@effect()
def hammer():
    """a hammer drives a nail"""
    stroke = lambda: mix(
        (0, struck(0.16, (1450, 0.7, 0.02), (2350, 0.5, 0.014), (300, 0.8, 0.015))), (0, hit(0.03, 800, 7000, 0.004), 0.6)
    )
    return mix((0, stroke()), (0.28, stroke()), (0.56, stroke()))


@effect()
def cut():
    """scissors snip twice"""
    snip = lambda: mix(
        (0, level(shape(breeze(0.07, [(0, 3000), (0.07, 6000)], 0.4), (0.05, 1), (0.07, 0)), 0.5)),
        (0.06, struck(0.06, (3600, 1, 0.008), (5200, 0.6, 0.006))),
    )
    return mix((0, snip()), (0.2, snip()))


@effect()
def tear():
    """paper or cloth tears"""
    fibres = chance(0, 1, samples(0.42)) ** 5
    return shape(breeze(0.42, [(0, 1500), (0.42, 4500)], 0.8) * (0.25 + fibres), (0.03, 0.8), (0.35, 1), (0.42, 0))


@effect()
def write():
    """a pencil or chalk writes"""
    stroke = lambda seconds: shape(breeze(seconds, [(0, 2600), (seconds, 3600)], 0.4), (0.02, 1), (seconds, 0))
    return mix(
        (0, stroke(0.1)),
        (0.13, stroke(0.07)),
        (0.23, stroke(0.16)),
        (0.42, struck(0.04, (1900, 0.15, 0.005))),
        (0.43, stroke(0.08)),
    )


@effect()
def stamp():
    """a stamp comes down on paper"""
    return mix((0, level(struck(0.18, (130, 1, 0.025), (290, 0.7, 0.016)))), (0, level(hit(0.06, 400, 3500, 0.01), 0.6)))


@effect()
def books():
    """a pile of books or cards spreads out"""
    return mix(*[(place * 0.055, hit(0.06, 700, 4500, 0.012), 1 - 0.06 * place) for place in range(7)])


@effect()
def zipper():
    """a zip is pulled"""
    teeth = 0.5 + 0.5 * np.sign(np.sin(2 * np.pi * np.cumsum(np.interp(clock(0.3), (0, 0.3), (70, 190))) / 32000))
    return shape(breeze(0.3, [(0, 1600), (0.3, 4800)], 0.5) * teeth, (0.02, 0.7), (0.27, 1), (0.3, 0))


@effect()
def curtain():
    """cloth is drawn aside or thrown over"""
    return shape(breeze(0.4, [(0, 1100), (0.2, 2200), (0.4, 1000)], 0.8), (0.1, 1), (0.25, 0.6), (0.4, 0))


@effect()
def pull():
    """something tight is pulled out with a plop"""
    return mix(
        (0, level(shape(tone(0.22, [(0, 260), (0.22, 480)], BRIGHT[:5]), (0.05, 0.6), (0.2, 1), (0.22, 0)), 0.5)),
        (0.21, drop(380, 0.1)),
    )


@effect()
def roll():
    """dice or stones roll"""
    return mix(
        *[
            (at, struck(0.05, (chance(1300, 2200), 1, 0.006), (chance(600, 900), 0.6, 0.009)), gain)
            for at, gain in zip((0, 0.06, 0.13, 0.19, 0.27, 0.36, 0.47, 0.6), (1, 0.7, 0.9, 0.6, 0.8, 0.6, 0.5, 0.4))
        ]
    )


@effect()
def moneyOut():
    """banknotes and coins fly out"""
    notes = [(at, hit(0.05, 1500, 6000, 0.01), 0.4) for at in np.linspace(0, 0.6, 12)]
    return mix(*notes, *[(at, coin(chance(1500, 2300), 0.3), chance(0.3, 0.8)) for at in np.sort(chance(0, 0.65, 8))])
