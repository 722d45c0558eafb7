"""Building blocks of every effect: curves, tones, struck things, noise, voices and a small room."""
import zlib

import numpy as np
from scipy.signal import butter, fftconvolve, sosfilt

RATE = 32000

# Harmonics of simple wave forms: hollow like a clarinet, bright like a trumpet, round like a flute.
SINE = (1,)
HOLLOW = (1, 0, 0.3, 0, 0.14, 0, 0.08)
BRIGHT = (1, 0.7, 0.5, 0.36, 0.26, 0.18, 0.13, 0.09, 0.06)
ROUND = (1, 0.25, 0.08)

# The three resonances of a child's mouth for each vowel; "m" is a closed mouth.
VOWELS = {
    'a': (950, 1500, 3100),
    'e': (600, 2300, 3200),
    'i': (380, 2900, 3600),
    'o': (560, 980, 3000),
    'u': (400, 800, 2800),
    'm': (280, 1200, 2600),
}

_dice = np.random.default_rng(0)


def seed(name):
    """Starts the random numbers afresh, so that a clip comes out the same on every run."""
    global _dice
    _dice = np.random.default_rng(zlib.crc32(name.encode()))


def chance(low, high, size=None):
    return _dice.uniform(low, high, size)


def samples(seconds):
    return int(round(seconds * RATE))


def clock(seconds):
    return np.arange(samples(seconds)) / RATE


def curve(seconds, points):
    """A value over time: a number, or a list of (second, value) joined by straight lines."""
    if isinstance(points, np.ndarray):
        return points
    if isinstance(points, (int, float)):
        return np.full(samples(seconds), float(points))
    times, values = zip(*points)
    return np.interp(clock(seconds), times, values)


def tone(seconds, pitch, harmonics=SINE):
    """A steady sound; harmonics too high for the sample rate are left out."""
    pitch = curve(seconds, pitch)
    phase = 2 * np.pi * np.cumsum(pitch) / RATE
    wave = np.zeros(len(pitch))
    for number, gain in enumerate(harmonics, 1):
        if gain:
            wave += gain * np.sin(number * phase) * (number * pitch < RATE * 0.45)
    return wave


def fading(seconds, half):
    """Halves every `half` seconds."""
    return 0.5 ** (clock(seconds) / half)


def struck(seconds, *modes):
    """A thing that was hit: (pitch, loudness, seconds to half) of each of its ringing modes."""
    return sum(gain * tone(seconds, pitch) * fading(seconds, half) for pitch, gain, half in modes)


def noise(seconds, low=100, high=14000):
    return between(_dice.standard_normal(samples(seconds)), low, high)


def between(signal, low=60, high=14000):
    """Keeps the band from low to high."""
    return sosfilt(butter(2, (low, min(high, RATE * 0.48)), 'bandpass', fs=RATE, output='sos'), signal)


def breeze(seconds, centre, octaves=0.5):
    """Noise whose middle pitch follows a curve: whooshes, wind, zips."""
    size = 512
    count = samples(seconds)
    raw = np.concatenate([_dice.standard_normal(count + 2 * size)])
    middle = np.concatenate([curve(seconds, centre), np.full(2 * size, curve(seconds, centre)[-1])])
    pitches = np.maximum(np.fft.rfftfreq(size, 1 / RATE), 20)
    window = np.hanning(size + 1)[:-1]
    out = np.zeros(count + 2 * size)
    for start in range(0, count + size, size // 4):
        band = np.exp(-0.5 * (np.log2(pitches / middle[start]) / octaves) ** 2)
        frame = np.fft.irfft(np.fft.rfft(raw[start : start + size] * window) * band)
        out[start : start + size] += frame * window
    return out[size // 2 : size // 2 + count]


def shape(signal, *points):
    """Loudness over time, in (second, gain); silent before the first point and after the last."""
    return signal * curve(len(signal) / RATE, [(0, 0) if points[0][0] else points[0], *points])


def mix(*parts):
    """Lays (second, signal[, gain]) on top of each other."""
    parts = [(samples(part[0]), part[1], part[2] if len(part) > 2 else 1) for part in parts]
    out = np.zeros(max(start + len(signal) for start, signal, _ in parts))
    for start, signal, gain in parts:
        out[start : start + len(signal)] += signal * gain
    return out


def level(signal, peak=1):
    """Scales to a known peak, so that mixed parts keep their balance."""
    return signal * peak / (np.max(np.abs(signal)) or 1)


def room(signal, wet=0.25, seconds=0.35):
    """The echo of a small room, so that dry tones do not sound like a test signal."""
    echo = noise(seconds, 300, 6000) * fading(seconds, seconds / 9)
    wet_signal = level(fftconvolve(signal, echo), np.max(np.abs(signal)) * wet)
    return mix((0, signal), (0.012, wet_signal))


def voice(seconds, pitch, vowels, size=1.0, breath=0.06, rough=0.0, wobble=0.015, tilt=0.7):
    """A cartoon voice: harmonics of a pitch curve, coloured by vowels [(second, letter)].

    `size` above 1 makes a smaller mouth; `rough` adds the rattle of a growl.
    """
    count = samples(seconds)
    time = clock(seconds)
    pitch = curve(seconds, pitch) * (1 + wobble * np.sin(2 * np.pi * 5.6 * time + 1))
    flutter = np.interp(time, np.linspace(0, seconds, max(3, int(seconds * 30))), chance(-1, 1, max(3, int(seconds * 30))))
    pitch = pitch * (1 + 0.006 * flutter + rough * 0.03 * flutter)
    if isinstance(vowels, str):
        vowels = [(seconds * place / max(1, len(vowels) - 1), letter) for place, letter in enumerate(vowels)]
    formants = [curve(seconds, [(at, VOWELS[letter][number] * size) for at, letter in vowels]) for number in range(3)]

    def mouth(hertz):
        bands = zip(formants, (1, 0.7, 0.42), (90, 130, 200))
        return 0.02 + sum(gain / np.sqrt(1 + ((hertz - formant) / width) ** 2) for formant, gain, width in bands)

    phase = 2 * np.pi * np.cumsum(pitch) / RATE
    out = np.zeros(count)
    for number in range(1, int(9000 / max(60, pitch.min())) + 1):
        hertz = number * pitch
        out += np.sin(number * phase + number * number * 0.7) * mouth(hertz) * (200 / (200 + hertz)) ** tilt * (hertz < 12000)
    if rough:
        out *= 1 - rough * 0.5 * (1 + np.sin(phase / 2 + 2 * flutter))
    return level(out) + breath * level(noise(seconds, 700, 5000))
