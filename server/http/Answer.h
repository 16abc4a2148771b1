#pragma once

#include <QByteArray>
#include <QString>

#include "engine/data/Record.h"

namespace server {

struct Answer {
    int status = 200;
    QByteArray body;
    QByteArray type = "application/json";
};

/// An answer that went well.
template <class Record>
Answer Accept(const Record& record) {
    return {200, engine::WriteRecord(record)};
}

/// An answer that went well and has nothing to tell.
Answer Done();

/// The words that stand for a status.
QByteArray Reason(int status);

/// A refusal in the form whose message the game shows to the player.
Answer Refuse(int status, const QString& message);

/// What an endpoint throws to refuse from deep inside.
struct Refusal {
    int status;
    QString message;
    QString code;  // what has one is told with it, in place of the status
};

Answer Refuse(const Refusal& refusal);

}  // namespace server
