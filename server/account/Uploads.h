#pragma once

#include "server/http/Answer.h"
#include "server/state/Database.h"

namespace server {

/// Pictures that players sent. One is gone as soon as its player or guild shows another.
class Uploads {
public:
    static constexpr int LongestSide = 512;  // no game shows more

    explicit Uploads(Database& database);

    /// Gives the picture's name among the server's files, for an avatar. Only its pixels are kept, upright:
    /// whatever else a file carries would go to everybody who sees it. Refuses what is no picture.
    QString Add(const QByteArray& file);
    std::optional<Answer> Read(const QString& name);

private:
    Database& m_database;
};

}  // namespace server
