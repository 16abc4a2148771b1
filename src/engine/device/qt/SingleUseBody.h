#pragma once

#include <QIODevice>

namespace engine {

/// The body of a request that must not be sent twice. When a connection breaks before the answer, Qt starts
/// the request again by itself; a server that had already done what was asked would do it once more. A body
/// that can't be rewound makes Qt report the broken connection instead.
class SingleUseBody : public QIODevice {
public:
    explicit SingleUseBody(const QByteArray& content) : m_content(content) { open(ReadOnly | Unbuffered); }

    qint64 size() const override { return m_content.size(); }
    bool reset() override { return false; }

protected:
    qint64 readData(char* to, qint64 maxSize) override;
    qint64 writeData(const char*, qint64) override { return -1; }

private:
    QByteArray m_content;
};

}  // namespace engine
