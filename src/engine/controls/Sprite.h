#pragma once

#include <QImage>
#include <QString>
#include <memory>

namespace engine {

/// A picture to show in the interface, or none. Copies share the picture.
class Sprite {
public:
    Sprite() = default;
    static Sprite FromAsset(const QString& path);  ///< below assets/, such as "icons/back.png"
    static Sprite FromImage(const QImage& image);  ///< downloaded or drawn

    explicit operator bool() const { return m_data != nullptr; }
    QString Address() const { return m_data ? m_data->address : QString(); }  ///< where a view finds it
    QImage Picture() const;
    friend bool operator==(const Sprite& a, const Sprite& b) { return a.Address() == b.Address(); }

    /// The picture behind an address that FromImage made, while a sprite still holds it.
    static QImage Find(const QString& id);
    static QImage PictureAt(const QString& address);  ///< of any sprite

private:
    struct Data {
        ~Data();
        QString address;
        QString id;
        QImage image;
    };
    std::shared_ptr<const Data> m_data;
};

}  // namespace engine
