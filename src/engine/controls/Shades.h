#pragma once

#include <QColor>
#include <QObject>

namespace engine {

/// What a text means by "green", "yellow" and "red": shades that suit the game and can be read on its dark
/// grounds.
class Shades : public QObject {
    Q_OBJECT
    Q_PROPERTY(QColor green READ Green CONSTANT)
    Q_PROPERTY(QColor yellow READ Yellow CONSTANT)
    Q_PROPERTY(QColor red READ Red CONSTANT)

public:
    static QColor Green() { return 0x35C08A; }
    static QColor Yellow() { return 0xF5BC4B; }
    static QColor Red() { return 0xF0625D; }
};

}  // namespace engine
