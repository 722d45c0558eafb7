"""Loudness as the ear weighs it (ITU-R BS.1770) and the highest point of the wave."""
import numpy as np
from scipy.signal import lfilter, resample_poly


def _weighted(signal, rate):
    """The standard's two filters: a shelf for the head, a cut of the lowest tones."""
    k = np.tan(np.pi * 1681.974450955533 / rate)
    high, q = 10 ** (3.999843853973347 / 20), 0.7071752369554196
    band = high**0.4996667741545416
    shelf = [high + band * k / q + k * k, 2 * (k * k - high), high - band * k / q + k * k]
    signal = lfilter(shelf, [1 + k / q + k * k, 2 * (k * k - 1), 1 - k / q + k * k], signal)
    k, q = np.tan(np.pi * 38.13547087602444 / rate), 0.5003270373238773
    base = 1 + k / q + k * k
    return lfilter([1, -2, 1], [1, 2 * (k * k - 1) / base, (1 - k / q + k * k) / base], signal)


def _blocks(signal, rate, seconds):
    size = int(seconds * rate)
    power = np.concatenate([[0], np.cumsum(_weighted(signal, rate) ** 2)])
    if len(signal) <= size:
        return np.array([power[-1] / size])
    return np.array([(power[start + size] - power[start]) / size for start in range(0, len(signal) - size, size // 4)])


def _lufs(power):
    return -0.691 + 10 * np.log10(max(power, 1e-12))


def music_loudness(signal, rate):
    """Integrated loudness: pauses and very quiet passages do not count."""
    blocks = _blocks(signal, rate, 0.4)
    blocks = blocks[blocks > 10 ** ((-70 + 0.691) / 10)]
    return _lufs(blocks[blocks > blocks.mean() / 10].mean())


def effect_loudness(signal, rate):
    """The loudest fifth of a second, about as long as the ear adds up."""
    return _lufs(_blocks(signal, rate, 0.2).max())


def true_peak(signal):
    """In dB of full scale, between the samples too."""
    return 20 * np.log10(max(np.abs(resample_poly(signal, 4, 1)).max(), 1e-6))
