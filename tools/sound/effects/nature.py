"""Effects of water, weather and fire."""
import numpy as np

from ingredients import chime, crackle, drop, hit
from registry import effect
from synth import BRIGHT, breeze, chance, clock, level, mix, noise, room, samples, shape, struck, tone


@effect()
def water():
    """something falls into water"""
    splash = shape(breeze(0.6, [(0, 2600), (0.15, 1600), (0.6, 2400)], 0.9), (0.02, 1), (0.15, 0.5), (0.6, 0))
    return mix((0, level(splash)), *[(at, drop(chance(350, 900)), chance(0.2, 0.5)) for at in chance(0.05, 0.5, 9)])


@effect()
def pour():
    """water is poured"""
    bubbles = [
        (at, drop(pitch * chance(0.8, 1.2), 0.06), chance(0.3, 1))
        for at, pitch in zip(np.linspace(0, 0.95, 42), np.linspace(420, 900, 42))
    ]
    return shape(mix(*bubbles, (0, level(breeze(1.0, 1800, 0.7), 0.25))), (0.06, 1), (0.85, 1), (1.01, 0))


@effect()
def bubble():
    """bubbles rise"""
    return mix(
        *[
            (at, drop(pitch, 0.08), gain)
            for at, pitch, gain in ((0, 420, 0.8), (0.11, 560, 0.7), (0.19, 480, 1), (0.33, 700, 0.8), (0.42, 860, 0.6))
        ]
    )


@effect()
def drip():
    """a drop falls"""
    return room(mix((0, drop(900, 0.09)), (0.08, drop(1250, 0.06), 0.4)), 0.3)


@effect()
def wind():
    """the wind howls"""
    gust = breeze(1.4, [(0, 450), (0.5, 950), (0.9, 650), (1.4, 400)], 0.25)
    return shape(gust, (0.4, 1), (0.9, 0.8), (1.4, 0))


@effect()
def thunder():
    """lightning strikes and thunder rolls"""
    roll = breeze(1.3, [(0, 500), (1.3, 160)], 0.9) * (
        0.6 + 0.4 * np.sin(2 * np.pi * 7 * clock(1.3)) * np.sin(2 * np.pi * 3.1 * clock(1.3))
    )
    return mix((0, level(hit(0.12, 1500, 9000, 0.015), 0.8)), (0.03, level(shape(roll, (0.02, 1), (0.4, 0.7), (1.3, 0)))))


@effect()
def electric():
    """sparks fly"""
    buzz = tone(0.5, 110, BRIGHT + (0.05,) * 12) * (chance(0, 1, samples(0.5)) > 0.25)
    gate = np.repeat(chance(0, 1, 25) > 0.4, samples(0.02))[: samples(0.5)]
    return mix((0, level(shape(buzz * gate, (0.01, 1), (0.4, 0.8), (0.5, 0)))), (0, level(crackle(0.5, 25), 0.5)))


@effect()
def fire():
    """a flame shoots up"""
    flame = shape(breeze(0.8, [(0, 400), (0.15, 1300), (0.8, 600)], 0.9), (0.08, 1), (0.3, 0.6), (0.8, 0))
    return mix((0, level(flame)), (0.1, level(shape(crackle(0.7, 18), (0.01, 1), (0.7, 0.2)), 0.35)))


@effect()
def match():
    """a match is struck"""
    return mix(
        (0, level(shape(noise(0.14, 2500, 9000), (0.1, 1), (0.14, 0)), 0.6)),
        (0.12, level(shape(breeze(0.5, [(0, 3500), (0.5, 1200)], 0.8), (0.03, 1), (0.2, 0.4), (0.5, 0)))),
    )


@effect()
def sizzle():
    """food fries in the pan"""
    return mix(
        (0, level(shape(noise(1.0, 3000, 11000), (0.03, 1), (0.25, 0.5), (1.0, 0)), 0.6)), (0, level(crackle(0.9, 50), 0.6))
    )


@effect()
def firecrackers():
    """a string of firecrackers"""
    bang = lambda: mix((0, hit(0.07, 500, 8000, 0.009)), (0, struck(0.06, (chance(240, 420), 0.6, 0.012))))
    return room(mix(*[(at, bang(), chance(0.5, 1)) for at in np.cumsum(chance(0.04, 0.085, 20))]), 0.15)


@effect()
def ice():
    """something freezes"""
    return room(
        mix(
            *[(at, struck(0.2, (chance(3000, 6500), 1, 0.02)), chance(0.3, 1)) for at in np.sort(chance(0, 0.4, 16))],
            (0.42, chime(2637, 0.5, 0.06))
        ),
        0.2,
    )
