#pragma once
#include <optional>
#include <string>
#include <string_view>

// What a column of a table may hold, as its second line says: "int", "ref:String?", "float...".
class Column {
public:
    static constexpr std::string_view types =
        "id, int, long, byte, ushort, float, bool, text, enum, enum:A|B, ref:Table, sprite:Atlas, "
        "file:folder/{}.ending, and name for the last one";

    Column(std::string name, std::string_view type);  // throws an Error when there is no such type

    // What is wrong with a cell, as far as it shows without other files.
    std::optional<std::string> Wrong(std::string_view cell) const;
    // Nothing is meant: an empty cell, and for a reference 0 and -1 too.
    bool None(std::string_view cell) const;

    std::string name;
    std::string kind, of;   // "ref" and "String"
    bool optional = false;  // "?": may be empty
    bool repeats = false;   // "...": the last one, any number of times
};
