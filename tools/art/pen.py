"""Writes SVG: elements are plain strings, put together by functions.

Gradients, clips and filters are defined where they are used: `define` gives back a reference, and `document` takes in
the definitions that its drawing refers to. Their ids come from their content, so the same drawing is the same file.
"""
import re
from zlib import crc32

_definitions = {}
_LONG = re.compile(r'\d+\.\d{3,}(?:e-\d+)?|\d+e-\d+')


def written(value):
    """A value as it stands in the file: lengths, those within a path too, have at most two decimals."""
    if isinstance(value, float):
        return f'{value:.2f}'.rstrip('0').rstrip('.')
    return _LONG.sub(lambda length: written(float(length[0])), str(value))


def tag(name, *children, **attributes):
    """One element. `stroke_width` is written `stroke-width`; what is None is left out."""
    head = name + ''.join(
        f' {key.replace("_", "-")}="{written(value)}"' for key, value in attributes.items() if value is not None
    )
    return f'<{head}>{"".join(children)}</{name}>' if children else f'<{head}/>'


def path(d, fill='none', **more):
    return tag('path', d=d, fill=fill, **more)


def stroke(d, colour, width, **more):
    return tag(
        'path',
        d=d,
        fill='none',
        stroke=colour,
        stroke_width=width,
        stroke_linecap='round',
        stroke_linejoin='round',
        **more,
    )


def circle(x, y, radius, fill, **more):
    return tag('circle', cx=x, cy=y, r=radius, fill=fill, **more)


def ellipse(x, y, rx, ry, fill, **more):
    return tag('ellipse', cx=x, cy=y, rx=rx, ry=ry, fill=fill, **more)


def rect(x, y, width, height, fill, radius=None, **more):
    return tag('rect', x=x, y=y, width=width, height=height, rx=radius, fill=fill, **more)


def group(*children, **attributes):
    return tag('g', *children, **attributes)


def place(drawing, x, y, scale=1, turn=0):
    """A drawing moved to x, y, and there scaled and turned."""
    moves = f'translate({written(x)} {written(y)})'
    if turn:
        moves += f' rotate({written(turn)})'
    if scale != 1:
        moves += f' scale({written(scale)})'
    return tag('g', drawing, transform=moves)


def polygon(points):
    """The path through points."""
    return 'M' + 'L'.join(f'{x:.1f} {y:.1f}' for x, y in points) + 'Z'


def define(name, *children, **attributes):
    """A definition, as the reference to it: `url(#…)`."""
    key = f'd{crc32(tag(name, *children, **attributes).encode()):08x}'
    _definitions.setdefault(key, tag(name, *children, id=key, **attributes))
    return f'url(#{key})'


def _stops(stops):
    """Each stop is (offset, colour) or (offset, colour, opacity)."""
    return [
        tag('stop', offset=offset, stop_color=colour, stop_opacity=opacity[0] if opacity else None)
        for offset, colour, *opacity in stops
    ]


def gradient(*stops, x1=0, y1=0, x2=0, y2=1, **more):
    """Top to bottom, unless told otherwise."""
    return define('linearGradient', *_stops(stops), x1=x1, y1=y1, x2=x2, y2=y2, **more)


def glow(*stops, **more):
    """From the middle outwards."""
    return define('radialGradient', *_stops(stops), **more)


def clip(drawing, *shapes):
    """What of a drawing lies within the shapes."""
    return tag('g', drawing, clip_path=define('clipPath', *shapes))


def shadow(drawing, drop, blur, opacity):
    soft = define(
        'filter',
        tag('feGaussianBlur', **{'in': 'SourceAlpha'}, stdDeviation=blur),
        tag('feOffset', dy=drop),
        tag('feComponentTransfer', tag('feFuncA', type='linear', slope=opacity)),
        tag('feMerge', tag('feMergeNode'), tag('feMergeNode', **{'in': 'SourceGraphic'})),
        x='-20%',
        y='-20%',
        width='140%',
        height='150%',
    )
    return tag('g', drawing, filter=soft)


def _used(drawing, found):
    for key in re.findall(r'url\(#(d[0-9a-f]{8})\)', drawing):
        if key not in found:
            _used(_definitions[key], found)
            found[key] = _definitions[key]
    return found


def document(width, height, *drawing, box=None):
    """A whole SVG file. Width and height are units of the screen; `box` is the drawing's own grid."""
    body = '\n'.join(drawing)
    used = '\n'.join(_used(body, {}).values())
    return (
        f'<svg xmlns="http://www.w3.org/2000/svg" width="{written(width)}" height="{written(height)}" '
        f'viewBox="{box or f"0 0 {written(width)} {written(height)}"}">\n'
        + (f'<defs>\n{used}\n</defs>\n' if used else '')
        + f'{body}\n</svg>\n'
    )
