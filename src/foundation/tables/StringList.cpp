#include "foundation/tables/StringList.h"

#include "foundation/tables/TableReader.h"
#include "runtime/base/Format.h"

bool StringList::Load(std::string_view file) {
    TableReader reader;
    if (!reader.Open(file)) return false;
    LoadData(reader);
    return true;
}

void StringList::LoadData(TableReader& reader) {
    try {
        for (Cells cells; reader.ReadLine(cells);) Add(cells);
    } catch (...) {
        Clear();
        throw;
    }
}

void StringList::Add(Cells& cells) {
    StringData& row = rows.emplace_back();
    cells.Read(row.stringID);
    SetReplaceName(row, 0, cells.Next());
    if (!dicData.Add(row.stringID, row)) cells.FailLine(Format("there is a text {0} already", row.stringID));
}

void StringList::SetReplaceName(StringData& row, int language, std::string_view text) {
    static constexpr std::string_view comma = "，";
    std::string& result = row.szString[size_t(language)];
    result.clear();
    while (!text.empty()) {
        if (text.starts_with("\\n")) {
            result += '\n';
            text.remove_prefix(2);
        } else if (text.starts_with(comma)) {
            result += ", ";
            text.remove_prefix(comma.size());
        } else {
            result += text.front();
            text.remove_prefix(1);
        }
    }
}

const std::string& StringList::GetString(int stringID, int language) const {
    static const std::string none;
    auto row = GetData(stringID);
    return row ? row->szString.at(size_t(language)) : none;
}

std::string StringList::ToString() const { return Format("{0}({1})", tblName, dicData.size()); }
