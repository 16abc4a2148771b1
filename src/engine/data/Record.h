#pragma once

#include <QByteArray>
#include <QString>
#include <utility>

#include "engine/data/DataType.h"

namespace engine {

// Records are plain structs that are read from JSON and written as JSON:
//
//     struct Course {
//         int id = 0;
//         QString name;
//         QList<Lane> lanes;
//     };
//
// A field's name is its JSON key. A field is a bool, int, qint64, float, double, Decimal, QString, another
// record, a QList of these, or a QMap<QString, QString>. A std::optional field is written as null while it is
// unset. The record family's source file names its records once, see DescribeRecords.h:
//
//     DESCRIBE_RECORDS(Course, Lane)
//
// Reading never throws. Unknown keys are skipped. A field whose key is missing, null or of another kind keeps
// its initial value; nested records, lists and optional fields are always there after reading. Lists of
// records can be read and written as they are: ReadRecord<QList<Course>>(json).

bool ReadData(const QByteArray& json, const DataType& type, void* data, QString* error);
QByteArray WriteData(const DataType& type, const void* data);

/// Reads a record. False when the text isn't JSON or not an object (a list: not an array); `record` is then
/// left as it was and `error` says why.
template <class T>
bool TryReadRecord(const QByteArray& json, T& record, QString* error = nullptr) {
    T fresh{};
    if (!ReadData(json, DataTypeOf<T>::Get(), &fresh, error)) return false;
    record = std::move(fresh);
    return true;
}

/// Reads a record; an empty one when the text can't be read.
template <class T>
T ReadRecord(const QByteArray& json) {
    T record{};
    TryReadRecord(json, record);
    return record;
}

/// Writes all fields in their declared order as compact JSON.
template <class T>
QByteArray WriteRecord(const T& record) {
    return WriteData(DataTypeOf<T>::Get(), &record);
}

}  // namespace engine
