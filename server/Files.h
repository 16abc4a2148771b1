#pragma once

#include <QHash>
#include <QStringList>

#include "server/http/Answer.h"

namespace server {

/// The pictures and bundles that the server hands out. Only what was found at the start can be asked for.
class Files {
public:
    explicit Files(const QString& folder);

    /// The whole address of a file, for the records that name one. A whole address stays as it is.
    QString AddressOf(const QString& name) const;
    const QString& ServerAddress() const { return m_server; }
    void SetServerAddress(const QString& address) { m_server = address; }

    bool Has(const QString& name) const { return m_paths.contains(name); }
    std::optional<Answer> Read(const QString& name) const;
    QStringList NamesIn(const QString& folder) const;

private:
    QHash<QString, QString> m_paths;  // by catalogue name, such as "pictures/courses/TOKYO.jpg"
    QString m_server;
};

}  // namespace server
