"""The words that a model is written in. Start with `turned`, `box`, `plate` and `at`."""
from functools import partial
from math import cos, pi, sin

from .details import *
from .model import around, at, both, faded, part
from .palette import *
from .shapes import (arc, ball, band, box, circle, curve, grooved, plate, polygon, rectangle, ring, slab, soften, star,
                     tube, turned, wavy)
