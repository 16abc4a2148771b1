#pragma once

#include <QString>
#include <algorithm>
#include <array>
#include <string_view>
#include <type_traits>
#include <utility>

// The names of an `enum class` at run time. They need no list of their own; the values must lie between 0 and
// 127.
namespace engine {
namespace detail {

// The compiler spells out a named value as "... Value = Trovenna::BodyPart::LEG; ...", any other as
// "(...)77".
template <auto Value>
consteval std::string_view NameOfValue() {
    std::string_view text = __PRETTY_FUNCTION__;
    text = text.substr(text.find("Value = ") + 8);
    text = text.substr(0, text.find_first_of(";]"));
    return text.starts_with('(') ? std::string_view() : text.substr(text.rfind(':') + 1);
}

template <class Enum, std::size_t... Value>
consteval auto NamesOf(std::index_sequence<Value...>) {
    return std::array{NameOfValue<static_cast<Enum>(Value)>()...};
}

template <class Enum>
inline constexpr auto kNames = NamesOf<Enum>(std::make_index_sequence<128>());

}  // namespace detail

/// How many values have a name.
template <class Enum>
consteval std::size_t EnumSize() {
    return std::ranges::count_if(detail::kNames<Enum>, [](std::string_view name) { return !name.empty(); });
}

/// BodyPart::LEG gives "LEG"; a value without a name gives an empty text.
template <class Enum>
    requires std::is_enum_v<Enum>
QString EnumName(Enum value) {
    const auto index = static_cast<std::size_t>(value);
    if (index >= detail::kNames<Enum>.size()) return {};
    const std::string_view name = detail::kNames<Enum>[index];
    return QString::fromLatin1(name.data(), name.size());
}

/// The value with exactly this name, case included; the enumeration's value 0 for any other text.
template <class Enum>
Enum EnumFromName(const QString& name) {
    for (std::size_t value = 0; value < detail::kNames<Enum>.size(); ++value) {
        const std::string_view known = detail::kNames<Enum>[value];
        if (!known.empty() && name == QLatin1String(known.data(), known.size()))
            return static_cast<Enum>(value);
    }
    return Enum{};
}

}  // namespace engine
