#pragma once

#include <boost/describe/bases.hpp>
#include <boost/describe/members.hpp>
#include <boost/mp11/algorithm.hpp>
#include <boost/pfr/core.hpp>
#include <boost/preprocessor/seq/for_each.hpp>
#include <boost/preprocessor/variadic/to_seq.hpp>
#include <utility>

#include "engine/data/DataType.h"

/// Makes records readable and writable. Stands once for each record, in the source file of its family,
/// outside of any namespace:
///
///     using namespace Trovenna;
///     DESCRIBE_RECORDS(Course, Record, RaceListData, RaceListResponse)
///
/// A record comes after those that it holds, as in the header. Its fields are found by themselves. Only a
/// record that extends another one lists its own, above this macro and in the record's namespace:
///
///     BOOST_DESCRIBE_STRUCT(WeaponData, (IItemData), (body_part, color))
#define DESCRIBE_RECORDS(...) \
    BOOST_PP_SEQ_FOR_EACH(TROVENNA_DESCRIBE_RECORD, , BOOST_PP_VARIADIC_TO_SEQ(__VA_ARGS__))
#define TROVENNA_DESCRIBE_RECORD(r, data, record)                                \
    template <>                                                                  \
    [[maybe_unused]] const engine::DataType& engine::DataTypeOf<record>::Get() { \
        static const DataType type = engine::detail::DescribeRecord<record>();   \
        return type;                                                             \
    }

namespace engine::detail {

// Never defined: only the names of its fields are asked for.
template <class T>
struct Example {
    const T record;
};
template <class T>
extern const Example<T> example;

// Clang takes the address of a field as a template argument only inside of a struct.
template <class T>
struct FieldAddress {
    const T* address;
};
template <class T>
FieldAddress(const T*) -> FieldAddress<T>;

// The compiler spells out the field: "const char* Spell() [... (& ...example<...>...record.Course::name)}]".
template <FieldAddress Field>
consteval const char* Spell() {
    return __PRETTY_FUNCTION__;
}

// A final underscore isn't part of the key: it is for keys that C++ reserves.
template <FieldAddress Field>
consteval std::string_view KeyOf() {
    std::string_view text = Spell<Field>();
    text = text.substr(0, text.find_last_not_of(")}]") + 1);
    text = text.substr(text.find_last_of(":.") + 1);
    if (text.ends_with('_')) text.remove_suffix(1);
    return text;
}

template <class Part>
void AddFields(const Part& part, std::vector<FieldPlace>& fields) {
    if constexpr (boost::describe::has_describe_members<Part>::value) {
        using namespace boost::describe;
        boost::mp11::mp_for_each<describe_bases<Part, mod_public>>(
            [&](auto base) { AddFields<typename decltype(base)::type>(part, fields); });
        boost::mp11::mp_for_each<describe_members<Part, mod_public>>(
            [&](auto member) { fields.push_back(FieldPlace(member.name, part.*member.pointer)); });
    } else {
        boost::pfr::for_each_field(part, [&](const auto& field, auto index) {
            fields.push_back(
                FieldPlace(KeyOf<FieldAddress{&boost::pfr::get<index>(example<Part>.record)}>(), field));
        });
    }
}

template <class T>
DataType DescribeRecord() {
    // Room for a record that is never made: only the places of its fields matter.
    alignas(T) static const std::byte room[sizeof(T)] = {};
    std::vector<FieldPlace> fields;
    AddFields(reinterpret_cast<const T&>(room), fields);
    return DataType::OfRecord(room, fields);
}

}  // namespace engine::detail
