#pragma once
#include <concepts>
#include <string>
#include <string_view>

#include "runtime/base/Format.h"

namespace Tavo::DB {
// Builds the text of a statement. Only whole numbers can be put into it, so no text from outside ever gets in.
class DataBaseWriter {
public:
    template <std::integral... Values>
    DataBaseWriter& Line(std::string_view text, Values... values) {
        builder += sizeof...(Values) ? Format(text, values...) : std::string(text);
        return *this;
    }
    DataBaseWriter& Delete(size_t count) {  // from its end
        builder.resize(builder.size() - std::min(count, builder.size()));
        return *this;
    }
    void Reset() { builder.clear(); }
    void Reset(int key) {
        execKey = key;
        Reset();
    }
    const std::string& ToCommand() const { return builder; }

    int execKey = 0;

private:
    std::string builder;
};
}  // namespace Tavo::DB
