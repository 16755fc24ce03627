#pragma once
#include "account/Account.h"
#include "cardviews/lineup/LineupUI.h"

namespace MyClub {
class TeamEquip;
class TeamHeadCoach;
}  // namespace MyClub

namespace LineupUI {
using LadderRecords = std::array<float, +MyClubVersusRec::Max>;

// The player's club in its season, to look at.
struct SeasonViewSetInfo {
    SeasonViewSetInfo() { Reset(); }
    void Reset();

    const Shared<Roster>& teamRoster() const { return manageInfo->teamRoster; }
    const User::Account& account() const;
    int userEmblemTID() const;
    const MyClub::TeamHeadCoach& teamHeadCoach() const;
    const MyClub::TeamEquip& teamEquip() const;

    Shared<SetInfo> manageInfo = MakeShared<SetInfo>();
    Action<> onMoveLineup, onClose;
};

// Anybody's club on the ladders, to look at.
struct LadderViewSetInfo {
    void Reset();  // keeps the decks, the two effects, useRecord and onMoveLineup

    const Shared<Roster>& teamRoster() const { return manageInfo->teamRoster; }

    User::Account account;
    Shared<SetInfo> manageInfo = MakeShared<SetInfo>();
    int userEmblemTID = 0, headCoachTID = 0;
    std::vector<int> teamDeckTIDs;
    int uniformTID = 0, patchTID = 0, uniformEffTID = 0, patchEffTID = 0;
    bool useRecord = false;
    LadderRecords actionRec{}, highlightRec{};
    Action<> onClose, onMoveLineup;
};
}  // namespace LineupUI
