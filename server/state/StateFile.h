#pragma once

#include <QSqlDatabase>

namespace server {

/// The file behind the database, which fits one set of tables only. One with other tables is kept beside it
/// as FILE.LAYOUT.old, for the server that can read it. What becomes of the player's state is logged for
/// ./play.
class StateFile {
public:
    /// Another number for every other set of tables; the file has it as its user_version.
    static int Layout();

    /// Gives what this server can go on with: the file, a kept one that it takes back, or a new one. Throws
    /// std::runtime_error where the file is damaged, or can't be opened at all.
    static QSqlDatabase Open(const QString& file);
    static void Close(QSqlDatabase& connection);
};

}  // namespace server
