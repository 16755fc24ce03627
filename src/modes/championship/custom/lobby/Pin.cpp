#include "modes/championship/custom/lobby/Pin.h"

#include <charconv>

#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "runtime/base/Format.h"
#include "runtime/ui/InputField.h"

namespace Championship {
void KeepDigits(InputField& field, const std::string& typed) {
    if (typed.starts_with('-') || typed.starts_with('.')) field.SetText(std::string_view(typed).substr(1));
}

int ReadNumber(const std::string& typed) {
    int number = 0;
    const char* end = typed.data() + typed.size();
    auto read = std::from_chars(typed.data(), end, number);
    return read.ec == std::errc() && read.ptr == end ? number : 0;
}

bool ReadPin(const std::string& typed, int& pin) {
    pin = ReadNumber(typed);
    return int(typed.size()) == ChampionshipDefineTBL::GetData(ChampionshipDefineData::RoomPinLimit) && pin > 0;
}

std::string ToPin(int pin) { return Format("{0:D4}", pin); }
}  // namespace Championship
