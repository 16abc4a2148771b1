"""The parts of a racecourse view, each a function from a few numbers to SVG.

A view is WIDTH x HEIGHT units; its far things are drawn first.
"""
import random

from horse_shape import horse, path

WIDTH, HEIGHT = 1920, 1080


def blur(name, amount):
    return (
        f'<filter id="{name}" x="-50%" y="-50%" width="200%" height="200%">'
        f'<feGaussianBlur stdDeviation="{amount}"/></filter>'
    )


FILTERS = "<defs>" + blur("soft", 3) + blur("haze", 14) + blur("glow", 40) + blur("wide", 90) + "</defs>"


def gradient(name, stops, turn="x2='0' y2='1'"):
    """stops: (share of the way, colour[, opacity])"""
    marks = "".join(
        f'<stop offset="{at}" stop-color="{colour}" stop-opacity="{rest[0] if rest else 1}"/>'
        for at, colour, *rest in stops
    )
    return f'<defs><linearGradient id="{name}" x1="0" y1="0" {turn}>{marks}</linearGradient></defs>'


def block(x, y, width, height, colour, more=""):
    return f'<rect x="{x:.1f}" y="{y:.1f}" width="{width:.1f}" height="{height:.1f}" fill="{colour}" {more}/>'


def sky(colours, horizon):
    stops = [(i / (len(colours) - 1), colour) for i, colour in enumerate(colours)]
    return gradient("sky", stops) + block(0, 0, WIDTH, horizon + 4, "url(#sky)")


def sun(x, y, colour, size=46):
    return "".join(
        f'<circle cx="{x}" cy="{y}" r="{size * grow}" fill="{colour}" opacity="{strength}" filter="url(#{how})"/>'
        for grow, strength, how in ((9, 0.28, "wide"), (4, 0.45, "wide"), (1.9, 0.7, "glow"), (1, 1, "soft"))
    )


def stars(seed, below, count=150):
    dice = random.Random(seed)
    return "".join(
        f'<circle cx="{dice.uniform(0, WIDTH):.0f}" cy="{below * dice.random() ** 1.6:.0f}"'
        f' r="{dice.uniform(0.5, 1.7):.1f}" fill="#FFF" opacity="{dice.uniform(0.15, 0.8):.2f}"/>'
        for _ in range(count)
    )


def clouds(seed, top, bottom, colour, count=16, opacity=0.35):
    dice = random.Random(seed)
    return (
        '<g filter="url(#haze)">'
        + "".join(
            f'<ellipse cx="{dice.uniform(-100, WIDTH + 100):.0f}" cy="{dice.uniform(top, bottom):.0f}"'
            f' rx="{dice.uniform(120, 420):.0f}" ry="{dice.uniform(5, 17):.0f}" fill="{colour}"'
            f' opacity="{opacity * dice.uniform(0.4, 1):.2f}"/>'
            for _ in range(count)
        )
        + "</g>"
    )


def hills(seed, horizon, height, colour, rough=1.0):
    """A ridge by halving: each new point lies between its neighbours, shifted a little less each time."""
    dice, ridge, shift = random.Random(seed), [dice_height * height for dice_height in (0.5, 0.9, 0.6)], height * 0.42
    for _ in range(6):
        middles = [(a + b) / 2 + dice.uniform(-shift, shift) for a, b in zip(ridge, ridge[1:])]
        ridge = [point for pair in zip(ridge, middles) for point in pair] + [ridge[-1]]
        shift *= 0.5 * rough
    step = WIDTH / (len(ridge) - 1)
    return (
        f'<path d="M0 {horizon + 6}'
        + "".join(f"L{i * step:.0f} {horizon - max(4, up):.1f}" for i, up in enumerate(ridge))
        + f'L{WIDTH} {horizon + 6}Z" fill="{colour}"/>'
    )


def grandstand(x, horizon, width, height, colour, light, seed=4):
    """A stand whose roof leans out over rows of people."""
    dice = random.Random(seed)
    crowd = "".join(
        f'<circle cx="{x + width * (0.05 + 0.37 * row / 7 + 0.5 * dice.random() * (0.3 + row / 9)):.0f}"'
        f' cy="{horizon - height * (0.55 - 0.068 * row) + dice.uniform(-2, 2):.0f}" r="{dice.uniform(1, 2.4):.1f}"'
        f' fill="{light}" opacity="{dice.uniform(0.15, 0.75):.2f}"/>'
        for row in range(8)
        for _ in range(int(width / 9))
    )
    lamps = "".join(
        block(
            x + width * i / 9, horizon - height * (0.895 - 0.205 * i / 9) + height * 0.06, 22, 4, light, 'opacity=".9"'
        )
        for i in range(1, 9)
    )
    return (
        f'<path d="M0 0V-.92L.97 -.7V-.62L.42 -.6L1 0Z" fill="{colour}"'
        f' transform="translate({x} {horizon + 5}) scale({width} {height})"/>'
        f'{crowd}<g filter="url(#haze)">{lamps}</g>{lamps}'
    )


def floodlight(x, ground, height, colour, light, size=1.0):
    head, w = ground - height, 34 * size
    lamps = "".join(
        f'<circle cx="{x - w + 2 * w * (i + 0.5) / 4:.0f}" cy="{head + row * 13 * size:.0f}" r="{4.6 * size}"'
        ' fill="#FFFDF0"/>'
        for i in range(4)
        for row in range(3)
    )
    shine = (
        f'<defs><radialGradient id="shine"><stop offset="0" stop-color="{light}" stop-opacity=".55"/><stop offset=".25"'
        f' stop-color="{light}" stop-opacity=".2"/><stop offset="1" stop-color="{light}"'
        ' stop-opacity="0"/></radialGradient></defs>'
    )
    return (
        f'{shine}<circle cx="{x}" cy="{head + 12 * size}" r="{260 * size}" fill="url(#shine)"/>'
        + f'<path d="M{x - 3 * size} {head}H{x + 3 * size}L{x + 6 * size} {ground}H{x - 6 * size}Z" fill="{colour}"/>'
        + block(x - w, head - 8 * size, 2 * w, 42 * size, colour)
        + f'<g filter="url(#soft)">{lamps}</g>{lamps}'
    )


def track(horizon, far, near, bands=9):
    """Mown stripes that grow towards the viewer."""
    depth = HEIGHT - horizon
    edges = [horizon + depth * (i / bands) ** 2.1 for i in range(bands + 1)]
    stripes = "".join(
        block(0, top, WIDTH, low - top + 1, "#FFF" if i % 2 else "#000", 'opacity=".035"')
        for i, (top, low) in enumerate(zip(edges, edges[1:]))
    )
    return gradient("track", [(0, far), (1, near)]) + block(0, horizon, WIDTH, depth, "url(#track)") + stripes


def rail(y, size, colour, opacity=1.0, how=""):
    """A running rail on slanted posts."""
    gap = 190 * size
    posts = "".join(
        f"M{x * gap + 40 * size:.0f} {y:.0f}q{-4 * size:.0f} {30 * size:.0f} {-16 * size:.0f} {62 * size:.0f}"
        for x in range(-1, int(WIDTH / gap) + 2)
    )
    return (
        f'<g opacity="{opacity}" {how}><path d="{posts}" fill="none" stroke="{colour}" stroke-width="{5 * size:.1f}"'
        f' opacity=".7"/><path d="M-20 {y}H{WIDTH + 20}" stroke="{colour}" stroke-width="{11 * size:.1f}"/><path'
        f' d="M-20 {y + 3.5 * size}H{WIDTH + 20}" stroke="#000" stroke-width="{3.5 * size:.1f}" opacity=".3"/></g>'
    )


def runners(places, colour, rim, dust, seed=2):
    """Horses at (x, y of the ground, size, moment), lit from behind, with their shadows and the dust they raise."""
    dice, shadows, clouds_, bodies = random.Random(seed), [], [], []
    for x, ground, size, moment in places:
        shadows.append(
            f'<ellipse cx="{x - 20 * size:.0f}" cy="{ground}" rx="{95 * size:.0f}" ry="{6 * size:.0f}" fill="#000"'
            ' opacity=".5"/>'
        )
        for _ in range(34):
            back = dice.random()  # the dust rises and thins out behind the horse
            clouds_.append(
                f'<ellipse cx="{x + (20 - 230 * back) * size:.0f}"'
                f' cy="{ground - dice.uniform(0, 6 + 26 * back) * size:.0f}"'
                f' rx="{dice.uniform(8, 16 + 26 * back) * size:.0f}" ry="{dice.uniform(3, 5 + 9 * back) * size:.0f}"'
                f' fill="{dust}" opacity="{dice.uniform(0.05, 0.24) * (1.1 - back):.2f}"/>'
            )
        parts = horse(moment)
        y = ground - size * (
            max(part[:, 1].max() for part in parts) + (5 if moment % 4 == 0 else 0)
        )  # in the air when stretched out
        bodies.append(
            f'<path d="{path(parts, x, y, size)}" fill="{rim}"'
            f' transform="translate({1.1 * size:.1f} {-1.5 * size:.1f})"/><path d="{path(parts, x, y, size)}"'
            f' fill="{colour}"/>'
        )
    return (
        f'<g filter="url(#soft)">{"".join(shadows)}</g><g filter="url(#haze)">{"".join(clouds_)}</g>{"".join(bodies)}'
    )


def shade(strength=0.55):
    """Darker towards the edges, so that panels and texts stand out."""
    return (
        '<defs><radialGradient id="edge" cx=".5" cy=".5" r=".78"><stop offset=".5" stop-opacity="0"/><stop offset="1"'
        f' stop-color="#050A14" stop-opacity="{strength}"/></radialGradient></defs>'
        + block(0, 0, WIDTH, HEIGHT, "url(#edge)")
    )


def view(*parts):
    return f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {WIDTH} {HEIGHT}">{FILTERS}{"".join(parts)}</svg>'
