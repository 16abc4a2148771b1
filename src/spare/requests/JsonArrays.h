#pragma once

#include <QJsonDocument>

#include "engine/data/Json.h"
#include "engine/data/Record.h"

/// A list as the one member "Items" of an object.
namespace Trovenna::JsonArrays {

template <class T>
QByteArray ToJson(const QList<T>& items, bool indented = false) {
    const QByteArray json = "{\"Items\":" + engine::WriteRecord(items) + '}';
    return indented ? QJsonDocument::fromJson(json).toJson() : json;
}

template <class T>
QList<T> FromJson(const QByteArray& json) {
    return engine::ReadRecord<QList<T>>(engine::Json::Parse(json)["Items"].Write());
}

}  // namespace Trovenna::JsonArrays
