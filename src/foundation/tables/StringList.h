#pragma once
#include <array>
#include <deque>
#include <string>
#include <string_view>

#include "foundation/tables/RowMap.h"

class Cells;
class TableReader;

// A text in each language; one that has none is empty. Tables fill the first language.
struct StringData {
    static constexpr int languages = 5;

    int stringID = 0;
    std::array<std::string, languages> szString;
};

// The texts of the game by their ids.
class StringList {
public:
    explicit StringList(std::string tblName) : tblName(std::move(tblName)) {}

    // Adds a file's texts; false when there is none. An id that is there already is a mistake, and empties the list.
    bool Load(std::string_view file);
    void LoadData(TableReader& reader);
    void Clear() { dicData.Clear(); }

    // In tables, "\n" is a line break and a full-width comma a comma.
    static void SetReplaceName(StringData& row, int language, std::string_view text);

    Row<StringData> GetData(int stringID) const { return dicData.Find(stringID); }
    const std::string& GetString(int stringID, int language = 0) const;  // empty when there is none
    std::string ToString() const;

private:
    void Add(Cells& cells);

    std::string tblName;
    std::deque<StringData> rows;  // stay as long as the game runs
    RowMap<StringData> dicData;
};
