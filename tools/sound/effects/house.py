"""Effects of doors, lamps, bells, clocks, phones and computers."""
import numpy as np

from ingredients import chime, hit
from registry import effect
from score import together
from synth import BRIGHT, ROUND, breeze, clock, level, mix, noise, room, shape, struck, tone


@effect()
def knock():
    """knuckles on a wooden door"""
    rap = lambda: mix(
        (0, struck(0.12, (240, 1, 0.016), (510, 0.7, 0.012), (1130, 0.3, 0.006))), (0, hit(0.02, 800, 5000, 0.004), 0.4)
    )
    return room(mix((0, rap()), (0.19, rap(), 0.85), (0.38, rap(), 0.95)), 0.15)


@effect()
def doorbell():
    """ding-dong at the door"""
    return mix((0, chime(1319, 1.0, 0.18)), (0.42, chime(1047, 1.2, 0.25)))


@effect()
def doorOpen():
    """a latch clicks and a door creaks open"""
    creak = tone(0.5, [(0, 240), (0.3, 420), (0.5, 330)], BRIGHT) * (
        0.5 + 0.5 * np.sign(np.sin(2 * np.pi * np.cumsum(np.interp(clock(0.5), (0, 0.5), (45, 80))) / 32000))
    )
    return mix((0, struck(0.06, (1500, 1, 0.008), (700, 0.8, 0.012))), (0.1, level(shape(creak, (0.08, 1), (0.5, 0)), 0.35)))


@effect()
def doorClose():
    """a door falls shut"""
    return room(
        mix(
            (0, level(struck(0.3, (95, 1, 0.04), (210, 0.8, 0.03), (430, 0.5, 0.015)))),
            (0, level(hit(0.08, 300, 3000, 0.012), 0.6)),
            (0.07, struck(0.05, (1600, 0.3, 0.008))),
        ),
        0.15,
    )


@effect()
def switch():
    """a switch clicks"""
    return mix(
        (0, struck(0.04, (2700, 1, 0.004), (1500, 0.7, 0.006))), (0.05, struck(0.05, (2000, 1, 0.005), (1000, 0.8, 0.008)))
    )


@effect()
def lampOn():
    """light comes on with a warm hum"""
    return mix(
        (0, struck(0.04, (2400, 1, 0.005), (1300, 0.7, 0.007))),
        (0.05, level(shape(tone(0.45, [(0, 500), (0.45, 900)], ROUND), (0.1, 1), (0.45, 0)), 0.5)),
    )


@effect()
def schoolBell():
    """the school bell rings"""
    strokes = [
        (
            place * 0.07,
            struck(0.5, (1180, 1, 0.09), (1870, 0.7, 0.06), (3010, 0.5, 0.035), (4400, 0.25, 0.02)),
            0.8 + 0.2 * (place % 2),
        )
        for place in range(15)
    ]
    return shape(mix(*strokes), (0.003, 1), (1.05, 1), (1.45, 0))


@effect()
def alarm():
    """an alarm clock rattles"""
    strokes = [
        (burst * 0.55 + place * 0.045, struck(0.2, (2050, 1, 0.03), (3300, 0.7, 0.02), (4900, 0.3, 0.012)))
        for burst in range(2)
        for place in range(8)
    ]
    return mix(*strokes)


@effect()
def phone():
    """a phone rings"""
    return together(0.2, ('marimba', "egc'gegc'ge2"), ('glockenspiel', "c'zzzc'zzzc'"))


@effect()
def camera():
    """a photo is taken"""
    return mix(
        (0, struck(0.04, (2600, 1, 0.004), (1400, 0.8, 0.006))),
        (0, hit(0.05, 1500, 8000, 0.01), 0.4),
        (0.09, level(shape(breeze(0.12, 2600, 0.6), (0.03, 1), (0.12, 0)), 0.4)),
        (0.2, struck(0.05, (2000, 1, 0.005), (1100, 0.8, 0.007))),
    )


@effect()
def robot():
    """a robot beeps"""
    return mix(
        *[
            (place * 0.1, shape(tone(0.085, pitch, BRIGHT[:3]), (0.005, 1), (0.07, 0.9), (0.085, 0)))
            for place, pitch in enumerate((740, 1100, 620, 1480, 880))
        ]
    )


@effect(-21)
def tick():
    """a clock ticks once"""
    return mix((0, struck(0.07, (2300, 1, 0.007), (3700, 0.5, 0.004), (980, 0.4, 0.01))))


@effect()
def ticking():
    """a clock: tick, tock, tick, tock"""
    stroke = lambda pitch: struck(0.08, (pitch, 1, 0.008), (pitch * 1.6, 0.5, 0.005), (pitch * 0.42, 0.5, 0.012))
    return mix(*[(place * 0.4, stroke(2300 if place % 2 == 0 else 1850)) for place in range(4)])


@effect()
def machine():
    """a small machine works: shredder, fan, mixer"""
    hum = tone(0.9, [(0, 90), (0.15, 190), (0.8, 190), (0.9, 120)], BRIGHT)
    return shape(mix((0, level(hum)), (0, level(noise(0.9, 700, 4500), 0.3))), (0.1, 1), (0.75, 1), (0.9, 0))
