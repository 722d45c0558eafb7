"""Animals, made of the same cartoon voice as the people."""
import numpy as np

from ingredients import call
from registry import effect
from synth import BRIGHT, ROUND, chance, clock, fading, level, mix, noise, room, shape, struck, tone


@effect()
def dog():
    """a dog barks twice"""
    bark = lambda: mix(
        (0, call(0.16, [(0, 330), (0.04, 560), (0.16, 260)], 'uao', 0.01, size=0.85, rough=0.35)),
        (0, level(noise(0.05, 600, 3000) * fading(0.05, 0.012), 0.3)),
    )
    return room(mix((0, bark()), (0.28, bark(), 0.9)), 0.12)


@effect()
def cat():
    """a cat mews"""
    return room(call(0.7, [(0, 520), (0.2, 780), (0.45, 720), (0.7, 480)], 'iaau', 0.08, size=1.1, wobble=0.01), 0.1)


@effect()
def rooster():
    """a cock crows"""
    crow = ((0, 0.16, 600, 700), (0.19, 0.14, 760, 800), (0.35, 0.2, 900, 880), (0.57, 0.7, 1050, 560))
    return room(
        mix(
            *[
                (at, call(seconds, [(0, high * 0.8), (0.05, high), (seconds, low)], 'oai', size=0.95, rough=0.3, tilt=0.3))
                for at, seconds, high, low in crow
            ]
        ),
        0.15,
    )


@effect()
def hen():
    """a hen clucks"""
    cluck = lambda high, seconds: call(seconds, [(0, high * 0.8), (0.03, high), (seconds, high * 0.7)], 'oa', 0.01, rough=0.25)
    return mix((0, cluck(520, 0.08)), (0.15, cluck(540, 0.08)), (0.3, cluck(520, 0.08)), (0.45, cluck(860, 0.34)))


@effect()
def chick():
    """a chick peeps"""
    peep = lambda: shape(tone(0.09, [(0, 2600), (0.04, 3500), (0.09, 2700)], ROUND), (0.02, 1), (0.09, 0))
    return mix((0, peep()), (0.16, peep(), 0.8), (0.36, peep()))


@effect()
def duck():
    """a duck quacks"""
    quack = lambda: call(0.17, [(0, 270), (0.05, 300), (0.17, 220)], 'eae', 0.012, size=1.05, rough=0.6, tilt=0.1)
    return mix((0, quack()), (0.23, quack(), 0.9), (0.46, quack(), 0.7))


@effect()
def bird():
    """a bird sings"""
    tweet = lambda low, high, seconds: shape(
        tone(seconds, [(0, high), (seconds * 0.4, low), (seconds, high * 1.05)], (1, 0.1)), (0.02, 1), (seconds, 0)
    )
    return room(
        mix(
            (0, tweet(2500, 3400, 0.12)),
            (0.15, tweet(2500, 3400, 0.12)),
            (0.33, tweet(2900, 4100, 0.09)),
            (0.44, tweet(2900, 4100, 0.09)),
            (0.55, tweet(2300, 3100, 0.2)),
        ),
        0.2,
    )


@effect()
def crow():
    """a crow caws: nobody laughs"""
    caw = lambda: call(0.33, [(0, 400), (0.08, 470), (0.33, 350)], 'aa', 0.03, rough=0.9, tilt=0.2)
    return room(mix((0, caw()), (0.5, caw(), 0.85)), 0.2)


@effect()
def owl():
    """an owl hoots"""
    hoot = lambda seconds: shape(
        tone(seconds, [(0, 370), (seconds / 2, 400), (seconds, 360)], ROUND), (0.05, 1), (seconds * 0.7, 0.8), (seconds, 0)
    )
    return room(mix((0, hoot(0.2)), (0.3, hoot(0.5))), 0.25)


@effect()
def sheep():
    """a sheep bleats"""
    shake = 1 + 0.05 * np.sign(np.sin(2 * np.pi * 9 * clock(0.75)))
    return call(0.75, np.interp(clock(0.75), (0, 0.1, 0.75), (340, 390, 330)) * shake, 'eae', 0.05, size=0.95, rough=0.2)


@effect()
def cow():
    """a cow moos"""
    return call(1.0, [(0, 130), (0.3, 175), (0.8, 165), (1.0, 120)], 'muoo', 0.12, size=0.75, tilt=0.4)


@effect()
def pig():
    """a pig grunts"""
    grunt = lambda: call(0.16, [(0, 120), (0.06, 165), (0.16, 110)], 'oe', 0.02, size=0.8, rough=1, breath=0.4, tilt=0.2)
    return mix((0, grunt()), (0.22, grunt()), (0.5, call(0.3, [(0, 500), (0.12, 900), (0.3, 600)], 'ie', rough=0.4), 0.4))


@effect()
def horse():
    """a horse gallops"""
    hoof = lambda pitch: struck(0.08, (pitch, 1, 0.012), (pitch * 2.3, 0.6, 0.008))
    beats = [at + turn * 0.36 for turn in range(3) for at in (0, 0.1, 0.2)]
    return mix(*[(at, hoof((620, 760, 540)[place % 3]), (0.7, 0.8, 1)[place % 3]) for place, at in enumerate(beats)])


@effect()
def wolf():
    """a wolf howls"""
    return room(call(1.3, [(0, 300), (0.35, 560), (0.9, 540), (1.3, 360)], 'uoou', 0.15, size=0.8, wobble=0.02), 0.3, 0.6)


@effect()
def monkey():
    """a monkey chatters"""
    return mix(
        *[
            (place * 0.12, call(0.1, [(0, pitch), (0.05, pitch * 1.35), (0.1, pitch)], 'ua', 0.015, size=1.1))
            for place, pitch in enumerate((420, 470, 520, 600, 680, 620))
        ]
    )


@effect()
def mouse():
    """a mouse squeaks"""
    squeak = lambda high: shape(tone(0.08, [(0, high * 0.8), (0.03, high), (0.08, high * 0.85)], (1, 0.3)), (0.015, 1), (0.08, 0))
    return mix((0, squeak(3300)), (0.12, squeak(3600), 0.9), (0.21, squeak(3200), 0.7))


@effect()
def frog():
    """a frog croaks"""
    croak = lambda: shape(
        tone(0.22, [(0, 260), (0.22, 330)], BRIGHT) * (0.5 + 0.5 * np.sign(np.sin(2 * np.pi * 42 * clock(0.22)))),
        (0.03, 1),
        (0.22, 0),
    )
    return mix((0, croak()), (0.3, croak(), 0.9))


@effect()
def bee():
    """bees swarm"""
    wings = mix(
        *[
            (0, tone(1.1, pitch + 12 * np.sin(2 * np.pi * rate * clock(1.1) + pitch), BRIGHT))
            for pitch, rate in ((196, 3), (221, 4.1), (237, 2.3))
        ]
    )
    return shape(wings, (0.2, 0.8), (0.6, 1), (1.1, 0))


@effect()
def mosquito():
    """a mosquito comes near"""
    return shape(tone(0.9, [(0, 560), (0.45, 690), (0.9, 520)], BRIGHT[:5]), (0.4, 1), (0.9, 0))


@effect()
def cricket():
    """a cricket chirps in the night"""
    chirp = shape(tone(0.035, 4300), (0.01, 1), (0.035, 0))
    return mix(*[(at + place * 0.05, chirp, chance(0.8, 1)) for at in (0, 0.42, 0.84) for place in range(4)])


@effect()
def fish():
    """a fish flaps out of the water"""
    flap = lambda: mix(
        (0, noise(0.06, 500, 3500) * fading(0.06, 0.012)), (0.01, tone(0.06, [(0, 300), (0.06, 620)]) * fading(0.06, 0.02), 0.6)
    )
    return mix((0, flap()), (0.11, flap(), 0.8), (0.2, flap(), 0.9), (0.33, flap(), 0.6))
