/*
 * Tests a room's name from the cheapest question to the slang table and reports the first fault
 * found, so a name with several faults shows only one.
 */
#include "facts/championship/RoomNameRules.h"

#include "cards/rules/NameRules.h"
#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "foundation/tables/CommonSlangTBL.h"
#include "runtime/base/Utf.h"

namespace Championship {
using enum ChampionshipDefineData;

size_t mostCharactersOfRoomName() { return size_t(2 * ChampionshipDefineTBL::GetData(RoomNameCountMax)); }

NameFault FaultOfRoomName(const std::string& name) {
    using namespace Manage::Utility;
    const int shortest = ChampionshipDefineTBL::GetData(RoomNameCountMin),
              longest = ChampionshipDefineTBL::GetData(RoomNameCountMax);
    // A name of nothing but hyphens has no length and counts as missing.
    if (!GetTextLength(name) || IsBlank(name)) return NameFault::IsMissing;
    // True from IsCheckTextLength means a wrong length. The count of characters bounds the
    // hyphens, which that length leaves out.
    if (IsCheckTextLength(name, shortest, longest) || Utf::Count(name) > mostCharactersOfRoomName())
        return NameFault::HasWrongLength;
    if (IsCheckSpecialTextWithoutBlank(name) || HasControls(name)) return NameFault::HasWrongLetters;
    return CommonSlangTBL::IsContain(name) ? NameFault::IsRude : NameFault::None;
}
}  // namespace Championship
