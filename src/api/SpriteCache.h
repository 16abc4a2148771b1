#pragma once

#include <QHash>
#include <QQueue>

#include "engine/controls/Sprite.h"

namespace Trovenna {

/// Pictures by address, as many as fit; the oldest one makes room.
class SpriteCache {
public:
    explicit SpriteCache(int size, int longestSide = 512) : m_size(size), m_longestSide(longestSide) {}

    int LongestSide() const { return m_longestSide; }  ///< of its pictures, in pixels

    engine::Sprite Find(const QString& address) const { return m_sprites.value(address); }

    void Add(const QString& address, const engine::Sprite& sprite) {
        if (m_sprites.contains(address)) return;  // two have waited for it
        if (m_order.size() >= m_size) m_sprites.remove(m_order.dequeue());
        m_order.enqueue(address);
        m_sprites.insert(address, sprite);
    }

private:
    int m_size;
    int m_longestSide;
    QHash<QString, engine::Sprite> m_sprites;
    QQueue<QString> m_order;
};

}  // namespace Trovenna
