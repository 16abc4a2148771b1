#pragma once

#include "server/http/Answer.h"
#include "server/state/Database.h"

namespace server {

/// Pictures that players sent.
class Uploads {
public:
    explicit Uploads(Database& database) : m_database(database) {}

    /// Gives the picture's name among the server's files; refuses what is no picture, and one that would
    /// take those who see it more than its pixels are worth.
    QString Add(const QByteArray& picture);
    std::optional<Answer> Read(const QString& name);

private:
    Database& m_database;
};

}  // namespace server
