#pragma once

#include <QColor>
#include <QColorSpace>
#include <QColorTransform>
#include <QObject>

namespace engine {

/// What a 3D scene must be told to be cleared with, so that a colour shows:
/// `clearColor: ClearColour.For("skyblue")`.
class ClearColour : public QObject {
    Q_OBJECT

public:
    Q_INVOKABLE static QColor For(const QColor& colour) {
#if QT_VERSION < QT_VERSION_CHECK(6, 8, 0)
        return colour;
#else  // it is turned into linear light, though nothing turns it back
        return QColorSpace(QColorSpace::SRgbLinear).transformationToColorSpace(QColorSpace::SRgb).map(colour);
#endif
    }
};

}  // namespace engine
