#pragma once

#include <QString>

#include "engine/data/UnixSeconds.h"

// What the records of many families hold: who owns a horse, where it comes from, and the server's refusals.
//
// A record is the answer or the body of a request as it travels: its fields carry the JSON keys, and its name
// never leaves the client. An answer comes in an envelope named "...Response" with the server's result code
// and the data. Times are Unix times in milliseconds, but for those that are UnixSeconds.
namespace Trovenna {
using engine::UnixSeconds;

enum class GuildRole { GUEST, MASTER, MANAGER, MEMBER };

// Refusals

/// The body of a refused request; players read its message.
struct MessageResponse {
    int code = 0;
    QString message;
    QString error;
    int status = 0;
};

/// A refusal with one of the server's error codes, such as "E2001".
struct ErrorResponse {
    QString code;
    QString message;
};

// Players, guilds and horses in short

/// The player whose horse it is.
struct User {
    int id = 0;
    QString name;
    QString guild_tag;
    bool vip_pass = false;
};

/// A player as owner or renter.
struct Owner {
    QString avatar;
    QString description;
    QString email;
    QString vrx_id;
    QString name;
    QString public_address;
    QString guild_tag;
    int id = 0;
    int guild_id_of_owner = 0;
    bool vip_pass = false;
};

struct Guild {
    QString guild_tag;
    int id = 0;
    QString name;
    QString avatar;
};

/// The guild that created a race.
struct GuildCreateRaceDescriptionInfo {
    int id = 0;
    QString avatar;
    QString description;
    QString guild_tag;
    QString name;
    QString nick_name;
    QString sub_avatar;
};

struct HorseBloodLine {
    int id = 0;
    QString name;
    QString type;
    QString color_code;
    QString colorCode;
    QString code;
    QString color;
    QString attribute_code;

    /// The colour under whichever of its two keys the server filled.
    QString ColorCode() const { return colorCode.isEmpty() ? color_code : colorCode; }
};

struct Career {
    int total_number_of_races = 0;
    int win_count = 0;
    int lose_count = 0;
    int first_count = 0;
    int second_count = 0;
    int third_count = 0;
};

struct Msp {
    bool msp = false;
    UnixSeconds msp_expired_at;
};

}  // namespace Trovenna
