#pragma once
#include "foundation/tables/Table.h"

// Writes a row as its file has it: ReadColumns shows this the fields in the order of the columns.
class RowWriter {
public:
    template <class... Fields>
    void Read(Fields&&... fields) {
        (Write(fields), ...);
    }
    template <class... Fields>
    void ReadNamed(std::string_view, Fields&&... fields) {
        (Write(fields), ...);
    }
    void EndLine() { text.back() = '\n'; }

    std::string text;

private:
    template <class T>
    void Write(T& value) {
        if constexpr (std::is_same_v<T, Skip>)
            for (int i = 0; i < value.count; ++i) text += "0,";
        else if constexpr (std::is_same_v<T, IfOne>)
            Write(value.flag);
        else if constexpr (std::is_same_v<T, std::string>)
            text += value + ',';
        else if constexpr (std::is_enum_v<T>)
            text += std::to_string(int(value)) + ',';
        else if constexpr (std::is_arithmetic_v<T>)
            text += std::to_string(value) + ',';
        else if constexpr (requires { value.ReadColumns(*this); })
            value.ReadColumns(*this);
        else
            for (auto& one : value) Write(one);
    }
};

// Gives a table these rows alone. A test so names the fields it means, and a new column breaks none:
//     LoadRows<ShopTagTBL>({{.TID = 1, .name = "Hot"}});
template <class Table>
void LoadRows(std::vector<typename Table::Data> rows) {
    RowWriter writer;
    for (auto& row : rows) {
        row.ReadColumns(writer);
        writer.EndLine();
    }
    Table::Inst().LoadText(writer.text);
}
