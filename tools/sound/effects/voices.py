"""Voices without words."""
from ingredients import laughter, shout
from registry import effect, loop
from score import play
from synth import chance, level, mix, noise, room, shape, voice


@effect()
def xiao():
    """a pupil laughs"""
    return laughter([430, 470, 440, 410, 370])


@effect()
def laughBoys():
    """boys laugh together"""
    return mix(
        (0, laughter([300, 330, 320, 290, 270, 250])),
        (0.07, laughter([380, 400, 370, 350, 320], 'e'), 0.6),
        (0.13, laughter([250, 270, 262, 240, 225], 'o'), 0.6),
    )


@effect()
def laughGirls():
    """girls giggle"""
    return mix(
        (0, laughter([560, 620, 640, 600, 560, 520], 'i', 0.12)), (0.09, laughter([500, 540, 560, 530, 490], 'e', 0.13), 0.7)
    )


@effect()
def laughSly():
    """a sly chuckle"""
    return laughter([190, 205, 220, 200, 180], 'e', 0.2, 0.85)


@effect()
def ku():
    """a pupil cries"""
    sob = lambda high, seconds: shape(
        voice(seconds, [(0, high * 0.85), (0.12, high), (seconds, high * 0.7)], 'uaa', wobble=0.04),
        (0.06, 1),
        (seconds * 0.7, 0.7),
        (seconds, 0),
    )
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
    return mix(
        (0, shout(0.55, [(0, 430), (0.15, 600), (0.55, 480)], 'iea')),
        (0.03, shout(0.5, [(0, 340), (0.15, 470), (0.5, 380)], 'iea'), 0.6),
    )


@effect()
def angry():
    """a grown-up scolds"""
    bark = lambda pitch, vowels: shape(
        voice(0.15, [(0, pitch), (0.05, pitch * 1.2), (0.15, pitch * 0.9)], vowels, 0.88, rough=0.3),
        (0.015, 1),
        (0.1, 0.8),
        (0.15, 0),
    )
    return room(
        mix(
            *[
                (place * 0.16, bark(pitch, vowels))
                for place, (pitch, vowels) in enumerate(((290, 'ia'), (330, 'ae'), (300, 'ou'), (370, 'ea'), (340, 'aa')))
            ]
        ),
        0.1,
    )


@loop(-20)
def chatter():
    """pupils who never stop chatting"""
    syllables = 24
    talk = lambda base, size: mix(
        *[
            (
                place * 0.13 + chance(0, 0.03),
                shape(
                    voice(
                        0.12,
                        [(0, base * chance(0.9, 1.25)), (0.12, base)],
                        'aeiou'[int(chance(0, 5))] + 'aeiou'[int(chance(0, 5))],
                        size,
                    ),
                    (0.02, 1),
                    (0.12, 0),
                ),
                chance(0.5, 1),
            )
            for place in range(syllables)
        ]
    )
    return mix((0, talk(330, 1)), (0.06, talk(420, 1.08), 0.7), (0.1, talk(250, 0.9), 0.6)), syllables * 0.13


@effect(longest=2.3)
def singing():
    """a pupil sings a line"""
    line = ((0, 392, 'a'), (0.25, 440, 'a'), (0.5, 523, 'o'), (0.75, 587, 'a'), (1.0, 659, 'i'), (1.5, 523, 'a'))
    sung = mix(
        *[
            (
                at,
                shape(
                    voice(length, pitch, 'm' + vowel + vowel + vowel, wobble=0.02), (0.04, 1), (length * 0.75, 0.8), (length, 0)
                ),
            )
            for (at, pitch, vowel), length in zip(line, (0.27, 0.27, 0.27, 0.27, 0.52, 0.7))
        ]
    )
    return mix((0, level(room(sung, 0.25))), (0, play('guitar', '[CEG]2[CEG]2[EGc]2[EGc]2[CEGc]3', 0.25), 0.5))
