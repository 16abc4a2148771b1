/*
 * Rewrites a JSON answer so that its names and amounts become as wide as a window must bear.
 * AtItsLongest parses the answer and hands the root object to WithLongFields, which replaces the
 * fields it knows and passes the others to Lengthened. Lengthened goes into arrays and objects and
 * calls WithLongFields again, so nested records are reached at any depth. Anything unknown, and
 * any amount of zero, comes through unchanged.
 */
#include "gallery/Longest.h"

#include <QHash>
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

namespace {

// W is among the widest letters in proportional fonts, so a name made of it takes about as much
// room as its length allows.
QString WideName(int letters) {
    return QString(letters, u'W');
}

// Maps a field's key to its replacement, wherever in the answer the key occurs. The table is built
// once, on the first call, and then shared.
const QHash<QString, QJsonValue>& LongestOfFields() {
    constexpr double Money = 123'456'789.12345;
    static const QHash<QString, QJsonValue> fields{{"guild_tag", WideName(3)},
                                                   {"guild_name", WideName(20)},
                                                   {"horse_name", WideName(20)},
                                                   {"package_code", WideName(25)},
                                                   {"guild_master", WideName(30)},
                                                   {"owner_name", WideName(30)},
                                                   {"renter_name", WideName(30)},
                                                   {"user_name", WideName(30)},
                                                   {"amount", Money},
                                                   {"coin_num", Money},
                                                   {"orva_donate", Money},
                                                   {"seko_donate", Money},
                                                   {"talin_donate", Money},
                                                   {"prize_orva", Money},
                                                   {"prize_talin", Money},
                                                   {"entry_fee", 123'456'789},
                                                   {"total_prize", 1'234'567.12345},
                                                   {"total_number_of_races", 12'345},
                                                   {"total_race", 12'345},
                                                   {"win_count", 1234},
                                                   {"lose_count", 11'111},
                                                   {"first_count", 1234},
                                                   {"second_count", 1023},
                                                   {"third_count", 987},
                                                   {"quantity", 1'234'567},
                                                   {"rank_index", 12'345}};
    return fields;
}

/// Courses, classes and kinds of weather have names too, but those never change.
int LongestNameOf(const QJsonObject& owner) {
    // The fee is tested first, so an object with both a fee and a guild tag gets 60 letters. Only
    // the presence of the key counts, not its value.
    if (owner.contains("entry_fee")) return 60;
    if (owner.contains("avatar") || owner.contains("guild_tag")) return 20;
    return 0;
}

// Declared ahead because the two functions call each other.
QJsonValue Lengthened(const QJsonValue& value);

QJsonObject WithLongFields(const QJsonObject& object) {
    QJsonObject result;
    for (auto field = object.begin(); field != object.end(); ++field) {
        // Objects, arrays and booleans also count as empty here, since they convert to 0 and an
        // empty string. They therefore go to Lengthened and are never replaced as a whole, even
        // under a listed key.
        const bool isEmpty = field->toDouble() == 0 && field->toString().isEmpty();
        // A name is replaced even when it is empty. In {"name":"Ana","guild_tag":"ACE","amount":0}
        // the name becomes 20 letters, the tag becomes WWW, and the amount stays 0.
        if (const int letters = field.key() == "name" ? LongestNameOf(object) : 0)
            result[field.key()] = WideName(letters);
        else
            result[field.key()] =
                isEmpty ? Lengthened(*field) : LongestOfFields().value(field.key(), Lengthened(*field));
    }
    return result;
}

QJsonValue Lengthened(const QJsonValue& value) {
    if (value.isObject()) return WithLongFields(value.toObject());
    if (!value.isArray()) return value;
    QJsonArray result;
    for (const QJsonValue& one : value.toArray()) result << Lengthened(one);
    return result;
}

}  // namespace

QByteArray AtItsLongest(const QByteArray& answer) {
    const QJsonDocument read = QJsonDocument::fromJson(answer);
    // An answer that can't be parsed, or whose root is an array, is returned byte for byte.
    return read.isObject() ? QJsonDocument(WithLongFields(read.object())).toJson() : answer;
}
