#pragma once
#include <array>
#include <concepts>
#include <limits>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "foundation/tables/Columns.h"
#include "runtime/base/Enum.h"

// The cells of one line of a table, read in order. What can't be read throws an Error that names its place.
class Cells {
public:
    Cells() = default;
    Cells(std::string_view file, int line, std::string_view text) : file(file), rest(text), line(line) {}

    template <class... Fields>
    void Read(Fields&&... fields) {
        (Take(fields), ...);
    }
    // The same for COLUMNS: the names are for messages.
    template <class... Fields>
    void ReadNamed(std::string_view fieldNames, Fields&&... fields) {
        auto outer = std::exchange(names, fieldNames);
        auto outerField = std::exchange(field, 0);
        ((Take(fields), ++field), ...);
        names = outer;
        field = outerField;
    }

    bool isEnd() const { return ended; }
    std::string_view Next();                                    // as it stands
    [[noreturn]] void Fail(std::string_view reason) const;      // about the last cell
    [[noreturn]] void FailLine(std::string_view reason) const;  // about all of them

    // Reads a header line instead: each cell must begin with the name of its field.
    void CheckHeader() { isHeader = true; }
    bool readsHeader() const { return isHeader; }  // then every value is 0

    int version = 0;  // of the file, where it tells one

private:
    template <std::integral T>
    void Take(T& value) {
        constexpr uint64_t max = std::min<uint64_t>(std::numeric_limits<T>::max(), INT64_MAX);
        value = T(Integer(std::numeric_limits<T>::min(), int64_t(max)));
    }
    template <class E>
    requires std::is_enum_v<E>
    void Take(E& value) {
        if constexpr (NamedEnum<E>) {
            value = E(Member(InfoOf<E>()));
        } else {
            value = E(Integer(std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
        }
    }
    template <class T>
    requires requires(T& row, Cells& cells) { row.ReadColumns(cells); }
    void Take(T& row) { row.ReadColumns(*this); }
    template <class T, size_t n>
    void Take(std::array<T, n>& values) {
        for (T& value : values) Take(value);
    }
    template <class T>
    void Take(const std::span<T>& values) {
        for (T& value : values) Take(value);
    }
    template <class T>
    void Take(std::vector<T>& values) {
        while (!ended && !isHeader) Take(values.emplace_back());
    }
    void Take(float& value);
    void Take(double& value);
    void Take(bool& value);
    void Take(std::string& value) { value = Next(); }
    void Take(const IfOne& value) { value.flag = Integer(INT32_MIN, INT32_MAX) == 1; }
    void Take(const Skip& skip);

    int64_t Integer(int64_t min, int64_t max);
    int Member(const EnumInfo& info);
    std::string_view fieldName() const;
    [[noreturn]] void FailCell(std::string_view reason) const;

    std::string_view file, rest, cell, names;
    int line = 0, column = 0, field = 0;
    bool ended = false, isHeader = false;
};
