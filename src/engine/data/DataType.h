#pragma once

#include <QList>
#include <QMap>
#include <QString>
#include <cstddef>
#include <limits>
#include <optional>
#include <string_view>
#include <vector>

#include "engine/data/Decimal.h"
#include "engine/data/UnixSeconds.h"

namespace engine {

/// What the reader and the writer of records know of a C++ type. One small table for each type lets a single
/// reader serve all of them, so that no JSON code is compiled for the single record.
struct DataType {
    enum class Kind { Bool, Int, Long, Float, Double, Decimal, Text, TextMap, Record, List, Optional };

    struct Field {
        std::string_view key;
        std::size_t offset;
        const DataType* type;
    };

    Kind kind;

    // Of a record. `hasOptionals`: it or a record inside it has a field that may be unset.
    std::vector<Field> fields = {};
    bool hasOptionals = false;

    // Of a list; an optional value counts as a list of at most one.
    std::size_t most = 1;
    const DataType& (*element)() = nullptr;
    void* (*append)(void* list) = nullptr;
    std::size_t (*count)(const void* list) = nullptr;
    const void* (*at)(const void* list, std::size_t index) = nullptr;

    static DataType OfRecord(const void* record, const std::vector<struct FieldPlace>& fields);
};

/// How many elements a list may have where few are usual. A text with more is refused while it is read: "{}"
/// is short, and what it becomes may be long.
template <class T>
inline constexpr std::size_t MostInList = std::numeric_limits<std::size_t>::max();

/// Finds the table of a type. That of a record is made by DESCRIBE_RECORDS, in the record family's source
/// file.
template <class T>
struct DataTypeOf {
    static const DataType& Get();
};

template <>
const DataType& DataTypeOf<bool>::Get();
template <>
const DataType& DataTypeOf<int>::Get();
template <>
const DataType& DataTypeOf<qint64>::Get();
template <>
const DataType& DataTypeOf<UnixSeconds>::Get();
template <>
const DataType& DataTypeOf<float>::Get();
template <>
const DataType& DataTypeOf<double>::Get();
template <>
const DataType& DataTypeOf<Decimal>::Get();
template <>
const DataType& DataTypeOf<QString>::Get();
template <>
const DataType& DataTypeOf<QMap<QString, QString>>::Get();

/// Where a field lies in a certain record.
struct FieldPlace {
    template <class T>
    FieldPlace(std::string_view key, const T& field) : key(key), place(&field), type(&DataTypeOf<T>::Get) {}

    std::string_view key;
    const void* place;
    const DataType& (*type)();
};

template <class T>
struct DataTypeOf<QList<T>> {
    static const DataType& Get() {
        static const DataType type{
            .kind = DataType::Kind::List,
            .most = MostInList<T>,
            .element = &DataTypeOf<T>::Get,
            .append = [](void* list) -> void* { return &static_cast<QList<T>*>(list)->emplaceBack(); },
            .count = [](const void* list) -> std::size_t {
                return static_cast<const QList<T>*>(list)->size();
            },
            .at = [](const void* list, std::size_t index) -> const void* {
                return &static_cast<const QList<T>*>(list)->at(index);
            },
        };
        return type;
    }
};

template <class T>
struct DataTypeOf<std::optional<T>> {
    static const DataType& Get() {
        static const DataType type{
            .kind = DataType::Kind::Optional,
            .hasOptionals = true,
            .element = &DataTypeOf<T>::Get,
            .append = [](void* value) -> void* { return &static_cast<std::optional<T>*>(value)->emplace(); },
            .count = [](const void* value) -> std::size_t {
                return static_cast<const std::optional<T>*>(value)->has_value();
            },
            .at = [](const void* value, std::size_t) -> const void* {
                return &**static_cast<const std::optional<T>*>(value);
            },
        };
        return type;
    }
};

}  // namespace engine
