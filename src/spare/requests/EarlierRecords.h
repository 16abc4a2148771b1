#pragma once

#include <QString>

// The records of the earlier request layer. Its answers say by their own code whether all went well: 0.
namespace Trovenna {

namespace RESTCode {
inline constexpr int CODE_INVALID_TOKEN = 97;
inline constexpr int CODE_CLIENT_OUTDATED = 98;
}  // namespace RESTCode

struct HttpResultData {
    QString ToString() const;  ///< its JSON
};

struct HttpResultObject {
    int code = 0;
    QString msg;
    HttpResultData data;

    QString ToString() const;
};

struct UserDataResultObject {
    QString message;
};

struct UserResultObject {
    int code = 0;
    QString msg;
    UserDataResultObject data;
};

/// Marks a request with its address.
struct HttpRESTAtribute {
    QString URL;
};

// Shapes and names of that time that no request carries any more.

struct ResponeBaseData {
    int code = 0;
};

struct EventResult {
    bool Success = false;
    int Code = 0;
    QString Message;
};

struct ReqTest {
    int gate = 0;
    int horse_id = 0;
};

namespace DefinesRaceType {
inline constexpr QLatin1String RACESCHEDULE("SCHEDULING");
inline constexpr QLatin1String RACEOPEN("OPEN");
inline constexpr QLatin1String RACERESULT("RESULT");
}  // namespace DefinesRaceType

}  // namespace Trovenna
