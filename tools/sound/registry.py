"""Collects the functions that make a clip; a function's name is the clip's name, its first line says what is heard."""
import sys

EFFECTS = {}
LOOPS = {}


def refuse_second(function):
    """Levels that play the first one would sound otherwise."""
    for first, *_ in [*EFFECTS.values(), *LOOPS.values()]:
        if first.__name__ == function.__name__:
            sys.exit(f'{function.__module__} makes a clip {first.__name__}, but so does {first.__module__}: give the new one another name.')


def effect(loud=-18, longest=1.5):
    """Marks a function that gives an effect's samples.

    `loud` is its loudness in LUFS, lower for what is heard all the time; what rings on after `longest` seconds fades out.
    """

    def keep(function):
        refuse_second(function)
        EFFECTS[function.__name__] = (function, loud, longest)
        return function

    return keep


def loop(loud=-23):
    """Marks a function that gives the samples of an endless piece, its last echoes included, and its length in seconds."""

    def keep(function):
        refuse_second(function)
        LOOPS[function.__name__] = (function, loud)
        return function

    return keep
