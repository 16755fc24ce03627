#include "foundation/tables/TableReader.h"

#include "runtime/asset/Assets.h"
#include "runtime/base/Format.h"

TableReader::TableReader(std::string_view name, std::string_view text) : name(name), rest(text) {
    if (rest.starts_with("\uFEFF")) rest.remove_prefix(3);
}

bool TableReader::Open(std::string_view file) {
    auto text = Assets::Find(Format("tables/{0}.csv", file));
    *this = text ? TableReader(file, *text) : TableReader();
    line = 2;  // the two head lines that people see were packed away
    return text.has_value();
}

bool TableReader::ReadLine(std::string_view& line) {
    size_t feed = std::min(rest.find('\n'), rest.size());
    size_t end = std::min(rest.substr(0, feed).find('\r'), feed);
    line = rest.substr(0, end);
    if (line.empty()) {
        rest = {};
        return false;
    }
    bool isPair = end + 1 == feed && feed < rest.size();
    rest.remove_prefix(std::min(end + (isPair ? 2 : 1), rest.size()));
    ++this->line;
    return true;
}

bool TableReader::ReadLine(Cells& cells) {
    std::string_view text;
    if (!ReadLine(text)) return false;
    cells = Cells(name, line, text);
    cells.version = version;
    return true;
}

bool TableReader::ReadVersion(int& version) {
    version = 0;
    if (!rest.starts_with("Ver.")) return false;
    std::string_view text;
    ReadLine(text);
    Cells(name, line, text.substr(4)).Read(version);
    this->version = version;
    return true;
}

size_t TableReader::CountLines() const {
    size_t lines = 1;
    for (char end : {'\n', '\r'})
        for (size_t at = 0; (at = rest.find(end, at)) != rest.npos; ++at) ++lines;
    return lines;
}
