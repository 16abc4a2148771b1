/*
 * Reads typed settings through the virtual Get, with a fallback for values that don't convert.
 */
#include "engine/device/Storage.h"

namespace engine {

int Preferences::GetInt(const QString& key, int otherwise) const {
    bool ok = false;
    const int value = Get(key).toInt(&ok);
    return ok ? value : otherwise;
}

double Preferences::GetNumber(const QString& key, double otherwise) const {
    bool ok = false;
    const double value = Get(key).toDouble(&ok);
    return ok ? value : otherwise;
}

// Only a missing key gives `otherwise`; a stored empty text stays empty.
QString Preferences::GetText(const QString& key, const QString& otherwise) const {
    return Has(key) ? Get(key).toString() : otherwise;
}

}  // namespace engine
