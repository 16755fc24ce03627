#pragma once
#include "cards/Roster.h"
#include "cards/tables/TeamListTBL.h"
#include "facts/quickmatch/QuickMatchUtility.h"
#include "protocol/packets/LadderMatchPackets.h"

// What a match server tells the player and his rival of each other. He is the visitor.
inline Net::E_NETWORKMATCH_MATCH_ENTER_MYCLUB TwoClubs(int player, int rival) {
    Net::E_NETWORKMATCH_MATCH_ENTER_MYCLUB told{.innings = 0, .stadiumTID = 200001, .weatherTID = 1, .timeTID = 1};
    told.inning = 9;
    for (size_t side : {0, 1}) {
        auto& team = told.teams[side];
        team.userID = side ? rival : player;
        team.teamName = side ? "Oskar" : "Kim";
        team.teamTID = TeamListTBL::GetDatas()[side].teamTID;
        team.ladderRank = 3;
        team.winPoint = 1250;
        team.pitchCount = 40;
        Shared<Roster> roster;
        QuickMatch::Utility::MakeRoster(int(side) + 3, roster);
        for (auto& card : roster->GetMainRosterPlayers())
            told.players[side].push_back({.cardUID = card->cardUID,
                                          .cardTID = card->cardTID(),
                                          .places = {uint8_t(card->pitcherPosition), uint8_t(card->pitcherIndex),
                                                     uint8_t(card->batterPosition), uint8_t(card->batterIndex)}});
    }
    return told;
}
