#pragma once
#include "service/server/Session.h"

// Letters with something in them.
namespace Service::Mail {
// As CommonMailTypeTBL titles them.
enum class From {
    League = 1,
    Sponsors,
    Friends,
    InPlaceOfLook = 20,
    PennantRace,
    SeasonAwards,
    PostSeason,
    FirstTitle,
    Ladder
};

void Send(Session& player, From from, int itemTID, int64_t count);  // it waits for 30 days
}  // namespace Service::Mail
