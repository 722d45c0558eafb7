"""Small sounds that several effects are made of."""
from synth import BRIGHT, breeze, chance, fading, level, mix, noise, room, shape, struck, tone, voice


def chime(pitch, seconds=0.9, half=0.12):
    """A small clean bell."""
    return struck(seconds, (pitch, 1, half), (pitch * 2.76, 0.35, half / 3), (pitch * 5.4, 0.12, half / 6))


def coin(pitch=1760, seconds=0.5):
    return struck(seconds, (pitch, 0.7, 0.07), (pitch * 1.5, 0.6, 0.05), (pitch * 2.41, 0.4, 0.03), (pitch * 3.3, 0.2, 0.02))


def puff(seconds=0.12, pitch=900):
    return shape(breeze(seconds, [(0, pitch), (seconds, pitch * 2)], 0.7), (0.02, 1), (seconds, 0))


def boom_of(pitch=80, seconds=0.9):
    """A comic explosion, round enough for small loudspeakers."""
    thump = tone(seconds, [(0, pitch * 2.6), (0.12, pitch * 1.3), (seconds, pitch)], BRIGHT[:5]) * fading(seconds, 0.1)
    cloud = breeze(seconds, [(0, 1600), (0.2, 600), (seconds, 220)], 1.1)
    return mix((0, level(thump, 0.8)), (0, level(shape(cloud, (0.006, 1), (0.12, 0.6), (seconds, 0)))))


def crackle(seconds, count):
    return mix(
        (seconds - 0.02, noise(0.02) * 0),
        *[(at, noise(0.02, 1800, 9000) * fading(0.02, 0.004), chance(0.3, 1)) for at in chance(0, seconds - 0.03, count)]
    )


def syllable(pitch, vowels='a', seconds=0.14, breathy=0.5, size=1.0, fall=0.88):
    """One "ha": a breath, then a vowel that falls a little."""
    cry = voice(seconds, [(0, pitch), (0.03, pitch * 1.08), (seconds, pitch * fall)], vowels, size)
    return mix(
        (0, level(shape(noise(0.05, 900, 5000), (0.02, 1), (0.05, 0)), 0.25 * breathy)),
        (0.025, shape(cry, (0.02, 1), (seconds * 0.6, 0.7), (seconds, 0))),
    )


def laughter(pitches, vowels='a', step=0.16, size=1.0):
    return room(
        mix(
            *[
                (place * step, syllable(pitch, vowels, step * 0.92, size=size), 1 - 0.06 * place)
                for place, pitch in enumerate(pitches)
            ]
        ),
        0.1,
    )


def shout(seconds, pitch, vowels, **colour):
    """A vowel with a soft start and end."""
    return room(shape(voice(seconds, pitch, vowels, **colour), (0.03, 1), (seconds * 0.65, 0.85), (seconds, 0)), 0.1)


def blow_of(seconds=0.28, pitch=150):
    body = tone(seconds, [(0, pitch * 1.8), (0.06, pitch), (seconds, pitch * 0.7)], (1, 0.6, 0.3, 0.15)) * fading(seconds, 0.035)
    return mix((0, level(body)), (0, level(noise(0.08, 400, 3800) * fading(0.08, 0.012), 0.7)))


def call(seconds, pitch, vowels, rise=0.02, **colour):
    return shape(voice(seconds, pitch, vowels, **colour), (rise, 1), (seconds * 0.7, 0.8), (seconds, 0))


def drop(pitch, seconds=0.09):
    """One bubble or drop: a tone that jumps up."""
    rise = tone(seconds, [(0, pitch), (seconds * 0.7, pitch * 1.9), (seconds, pitch * 2)]) * fading(seconds, seconds / 4)
    return shape(rise, (0.003, 1), (seconds * 0.7, 1), (seconds, 0))


def hit(seconds, low, high, half):
    return noise(seconds, low, high) * fading(seconds, half)


def glass_of(seconds=0.4, pitch=2600):
    return struck(seconds, (pitch, 1, 0.05), (pitch * 1.63, 0.6, 0.035), (pitch * 2.5, 0.4, 0.02), (pitch * 3.4, 0.3, 0.012))
