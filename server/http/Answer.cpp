/*
 * Builds the JSON answers for plain success and for refusals, and the words for a status. A
 * Refusal takes one of two record forms, depending on whether it has a code.
 */
#include "server/http/Answer.h"

#include "api/records/CommonRecords.h"

namespace server {

Answer Done() {
    return Accept(Trovenna::MessageResponse{200});
}

QByteArray Reason(int status) {
    switch (status) {
        case 200:
            return "OK";
        case 204:
            return "No Content";
        case 400:
            return "Bad Request";
        case 401:
            return "Unauthorized";
        case 403:
            return "Forbidden";
        case 404:
            return "Not Found";
        case 500:
            return "Internal Server Error";
        case 503:
            return "Service Unavailable";
        default:
            // Keeps the status line complete for a status not listed above: 418 gives "Status
            // 418".
            return "Status " + QByteArray::number(status);
    }
}

// The error text is derived from the status: 404 gives "Not Found".
Answer Refuse(int status, const QString& message) {
    const QString error = QString::fromLatin1(Reason(status));
    return {status, engine::WriteRecord(Trovenna::MessageResponse{status, message, error, status})};
}

// With a code, the body holds code and message, and the status goes only into the HTTP answer.
Answer Refuse(const Refusal& refusal) {
    if (refusal.code.isEmpty()) return Refuse(refusal.status, refusal.message);
    return {refusal.status, engine::WriteRecord(Trovenna::ErrorResponse{refusal.code, refusal.message})};
}

}  // namespace server
