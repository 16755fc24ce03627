#include "match/screens/MatchGamePlayUI.h"

#include "runtime/object/Reflect.h"

COMPONENT(MatchGamePlayUI)

void MatchGamePlayUI::Init() {
    constexpr std::array<const char*, +MatchUI::Max> panels{
        "MatchStartUI", "StadiumInfoUI",   "CasterInfoUI",    "WeatherInfoUI", "RankerInfoUI", "PrevMatchUI",
        "TeamDeckUI",   "DefenseLineupUI", "OffenseLineupUI", "GameResultUI",  "GameTopUI",    "GameBottomUI"};
    NewBases(+MatchUI::Max);
    for (size_t slot = 0; slot < panels.size(); ++slot) LoadUI(slot, panels[slot]);
}
