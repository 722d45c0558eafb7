"""Every module here puts its effects into the registry when it is loaded."""
from effects import animals, body, game, house, magic, nature, street, tools, voices  # noqa: F401
