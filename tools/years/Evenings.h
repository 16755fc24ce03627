#pragma once
#include "facts/ladder/LadderType.h"
#include "protocol/packets/TournamentPackets.h"
#include "runtime/base/Random.h"
#include "service/championship/Progress.h"
#include "service/ladder/Results.h"
#include "service/neighbours/NeighbourTBL.h"
#include "tools/years/Seasons.h"

namespace Years {
// What he plays beside his season.
struct WithEvenings : WithSeasons {
    using WithSeasons::WithSeasons;
    using LadderType = MyClub::LadderType;

    // Booked as such matches are, and won as often as a good player wins.
    void ClimbLadders(int action, int highlight) {
        Booked("ladders", [&] {
            for (auto [ladder, matches] : {std::pair(LadderType::Action, action), {LadderType::Highlight, highlight}})
                for (int i = 0; i < matches; ++i) server->Transact([&, ladder = ladder] { PlayOn(ladder); });
        });
        Ask<Net::A_VERSUS_ACTION_INFO>(Net::R_VERSUS_ACTION_INFO());
        Ask<Net::A_VERSUS_HIGHLIGHT_INFO>(Net::R_VERSUS_HIGHLIGHT_INFO());
    }

    // He opens them, and the computer plays them. They take the evening: its minutes pass.
    void HostCups(int cups) {
        constexpr int dearest = 4, comfortable = 50'000;
        for (int i = 0; i < cups; ++i) {
            LookAtCups();
            bool isOpen = false;
            Booked("cup fees", [&] {
                Ask<Net::A_CHAMP_CREATE>(Net::R_CHAMP_CREATE{.roomName = "Sunday Cup",
                                                             .inningTID = 1,
                                                             .entryTID = person.cupFee,
                                                             .costTID = gold() > comfortable ? dearest : person.cupFee,
                                                             .playerTypeTID = 2});
                isOpen = isOK();
            });
            if (!isOpen) return;
            for (int minutes = 0; minutes < 120 && isInCup(); ++minutes) PassMinuteOfCup();
            LookAtCups();
        }
    }

private:
    void PlayOn(LadderType ladder) {
        using namespace Service::Ladder;
        constexpr float winsOf = 0.58f;
        constexpr int firstPoints = 1000;
        auto& me = session();
        const int season = Now(me).number;
        if (!Find(me, account(), ladder, season)) Save(me, account(), ladder, season, {.points = firstPoints});
        auto& luck = Random::Stream("ladders of a life");
        auto rivals = Service::NeighbourTBL::GetDatas();
        Results::Played played{.ladder = ladder, .userSide = 0, .scores = {luck.Chance(winsOf) ? 5 : 2, 3}};
        played.opponent.userID = rivals[size_t(luck.Int(0, int(rivals.size())))].accountID;
        played.opponent.winPoint = Find(me, account(), ladder, season)->points;
        Results::Book(me, played);
    }

    void LookAtCups() { Ask<Net::A_CHAMP_DEFAULT_LIST>(Net::R_CHAMP_DEFAULT_LIST{1, 5}); }
    bool isInCup() {
        return store
            .Value<int>(
                "SELECT 1 FROM cupMember JOIN cup ON cup = cup.id WHERE account = ? AND NOT isGone AND state < ?",
                account(), +Championship::ChampState::End)
            .has_value();
    }
    void PassMinuteOfCup() {
        Clock::MoveDate(TimeSpan::Of(0, 1, 0));
        store.Run("UPDATE cupMember SET isReady = 1 WHERE account = ?", account());
        server->The<Service::Cups::Calendar>().EverySecond();
        Frames(1);
    }
};
}  // namespace Years
