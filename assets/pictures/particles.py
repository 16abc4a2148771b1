"""Single particles of the 3D effects: white, the effects tint them."""
import math


def svg(body, size=64):
    return f'<svg xmlns="http://www.w3.org/2000/svg" width="{size}" height="{size}" viewBox="-32 -32 64 64">{body}</svg>'


def fade(stops):
    rows = "".join(f'<stop offset="{at}" stop-color="#fff" stop-opacity="{light}"/>' for at, light in stops)
    return f'<radialGradient id="fade" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="32">{rows}</radialGradient>'


def dot(stops):
    return svg(f'{fade(stops)}<circle r="32" fill="url(#fade)"/>')


def puff():
    """A cloud of dust or mist: some soft balls in one."""
    balls = [(0, 0, 20), (-11, 5, 13), (12, 3, 14), (-3, -11, 13), (5, 11, 12), (-9, -7, 10), (11, -9, 11)]
    return svg(
        fade([(0, 0.42), (0.6, 0.2), (1, 0)])
        + "".join(f'<g transform="translate({x} {y}) scale({r / 32})"><circle r="32" fill="url(#fade)"/></g>' for x, y, r in balls)
    )


def flake():
    arm = '<path d="M0 0V-25M0-12l-7-6M0-12l7-6M0-19l-5-4M0-19l5-4" stroke="#fff" stroke-width="3.4" stroke-linecap="round" fill="none"/>'
    return svg("".join(f'<g transform="rotate({60 * i})">{arm}</g>' for i in range(6)))


def spark():
    points = " ".join(
        f"{r * math.sin(i * math.pi / 4):.1f},{-r * math.cos(i * math.pi / 4):.1f}" for i, r in enumerate([31, 5] * 4)
    )
    return svg(f'{fade([(0, 0.9), (0.25, 0.35), (0.7, 0)])}<circle r="32" fill="url(#fade)"/><polygon points="{points}" fill="#fff"/>')


PARTICLES = {
    "glow": dot([(0, 1), (0.25, 0.7), (1, 0)]),
    "puff": puff(),
    "flake": flake(),
    "spark": spark(),
    "paper": svg('<rect x="-28" y="-16" width="56" height="32" fill="#fff"/>'),
}
