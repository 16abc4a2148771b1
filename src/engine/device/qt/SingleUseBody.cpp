/*
 * Hands out the content from the current position on, and 0 bytes at its end.
 */
#include "engine/device/qt/SingleUseBody.h"

#include <algorithm>

namespace engine {

qint64 SingleUseBody::readData(char* to, qint64 maxSize) {
    const qint64 size = std::min(maxSize, m_content.size() - pos());
    std::copy_n(m_content.constData() + pos(), size, to);
    return size;
}

}  // namespace engine
