"""Collects the functions that make a clip; a function's name is the clip's name, its first line says what is heard."""

EFFECTS = {}
LOOPS = {}


def effect(loud=-18, longest=1.5):
    """Marks a function that gives an effect's samples.

    `loud` is its loudness in LUFS, lower for what is heard all the time; what rings on after `longest` seconds fades out.
    """

    def keep(function):
        EFFECTS[function.__name__] = (function, loud, longest)
        return function

    return keep


def loop(loud=-23):
    """Marks a function that gives the samples of an endless piece, its last echoes included, and its length in seconds."""

    def keep(function):
        LOOPS[function.__name__] = (function, loud)
        return function

    return keep
