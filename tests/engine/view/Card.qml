import Trovenna.controls

ScreenView {}
