#include "engine/core/Option.h"

#include "runtime/asset/Assets.h"
#include "runtime/base/Number.h"

namespace Tavo::Mechanism {
void Option::Initialize() {
    flags.reset();
    if (auto text = Assets::Find("Mechanism_Option_Flag/Option_Flag.txt")) LoadData(*text);
}

void Option::LoadData(std::string_view text) {
    for (size_t start = 0; start < text.size();) {
        const size_t end = std::min(text.find('\n', start), text.size());
        std::string_view line = text.substr(start, end - start);
        start = end + 1;
        if (line.ends_with('\r')) line.remove_suffix(1);
        if (line.empty()) return;
        const auto number = ToInt(line);
        const Flag flag = number ? Flag(*number) : FromName<Flag>(line).value_or(Flag::Max);
        if (size_t(flag) < flags.size()) SetFlag(flag);
    }
}
}  // namespace Tavo::Mechanism
