#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

// Enums that know the names of their members, in both directions:
//     ENUM(Position, Pitcher, Catcher, First = 10)          outside of classes
//     NESTED_ENUM(Type, Ok, Cancel)                         inside of one
//     NameOf(Position::First)                               "First"
//     FromName<Position>("Catcher")                         Position::Catcher, or none
//     +Position::First                                      10
class EnumInfo {
public:
    struct Member {
        std::string name;
        int value;
    };

    // The list is the text between the brackets; the values are in the same order.
    EnumInfo(const char* name, std::string_view list, const int* values);

    const std::string& NameOf(int value) const;  // the first one of that value; empty when there is none
    std::optional<int> ValueOf(std::string_view name) const;

    std::string name;
    std::vector<Member> members;  // as declared

private:
    std::vector<uint32_t> byValue, byName;
};

// Counts up as the members of an enum do: each is one more than the one before it, unless it says otherwise.
struct EnumValue {
    EnumValue() : value(next++) {}
    EnumValue(int v) : value(v) { next = v + 1; }
    EnumValue(const EnumValue& other) : EnumValue(other.value) {}
    operator int() const { return value; }

    int value;
    static inline thread_local int next = 0;
};

#define ENUM_WITH_NAMES(Storage, Name, ...)                                                                  \
    enum class Name : int { __VA_ARGS__ };                                                                   \
    Storage const ::EnumInfo& InfoOf(Name*) {                                                                \
        static const ::EnumInfo& info = *[] {                                                                \
            ::EnumValue::next = 0;                                                                           \
            struct {                                                                                         \
                ::EnumValue __VA_ARGS__;                                                                     \
            } const values;                                                                                  \
            return new ::EnumInfo(#Name, #__VA_ARGS__, &reinterpret_cast<const ::EnumValue&>(values).value); \
        }();                                                                                                 \
        return info;                                                                                         \
    }
#define ENUM(Name, ...) ENUM_WITH_NAMES(inline, Name, __VA_ARGS__)
#define NESTED_ENUM(Name, ...) ENUM_WITH_NAMES(friend, Name, __VA_ARGS__)

template <class E>
concept NamedEnum = std::is_enum_v<E> && requires(E* e) {
    { InfoOf(e) } -> std::same_as<const EnumInfo&>;
};

template <NamedEnum E>
const EnumInfo& InfoOf() {
    return InfoOf(static_cast<E*>(nullptr));
}

template <NamedEnum E>
const std::string& NameOf(E value) {
    return InfoOf<E>().NameOf(int(value));
}

template <NamedEnum E>
std::optional<E> FromName(std::string_view name) {
    auto value = InfoOf<E>().ValueOf(name);
    return value ? std::optional(E(*value)) : std::nullopt;
}

template <class E>
requires(std::is_enum_v<E> && !std::is_convertible_v<E, int>) constexpr auto operator+(E value) {
    return std::underlying_type_t<E>(value);
}
