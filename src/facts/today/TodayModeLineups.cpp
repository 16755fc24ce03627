/*
 * Fills the gaps in the live lineups of both clubs of a game. VerifyLiveLineup finds the match and
 * its details by game key and hands each side to Verify, which sees to the batters first and then
 * to the starting pitcher. Substitutes come from the club's usual lineup. One counts as used once
 * his person is in the roster, so each must be placed before the next is sought.
 */
#include "cards/tables/PlayerDefinePositionIdTBL.h"
#include "cards/tables/PlayerTBL.h"
#include "facts/today/TodayModeManager.h"
#include "facts/today/TodayModeTables.h"
#include "facts/today/TodayModeUtility.h"
#include "foundation/app/DataCenter.h"

using Today::TeamDetailInfo;
using Player = Today::TodayModePlayerData;

namespace {
using Usual = TodayModeLivePredictTeamLineUpData;

// The first batter of the club who doesn't play yet.
const Usual* FindSpare(TeamDetailInfo& side) {
    // Compares persons, not cards: another card of somebody who already plays is passed over too.
    for (auto& usual : TodayModeLivePredictTeamLineUpTBL::GetDatas(side.teamTID)) {
        auto card = PlayerTBL::GetData(usual.cardTID);
        if (card && PlayerDefinePositionIdTBL::IsBatter(usual.positionTID) &&
            !side.roster.GetPlayerByTID(card->playerTID))
            return &usual;
    }
    return nullptr;
}

PlayerPosition FreePosition(const Today::TodayModeLiveRoster& roster, PlayerPosition wanted) {
    if (!roster.ContainsPosition(wanted)) return wanted;
    // When the wanted position is taken, the search goes down from RF to C. DH is the answer when
    // all of these are taken, even if DH is too.
    for (int position = +PlayerPosition::RF; position >= +PlayerPosition::C; --position)
        if (!roster.ContainsPosition(PlayerPosition(position))) return PlayerPosition(position);
    return PlayerPosition::DH;
}

int FreeTurn(Today::TodayModeLiveRoster& roster, int wanted) {
    if (wanted <= Player::lastTurn && !roster.GetPlayerByTurn(wanted)) return wanted;
    // Looks for the lowest free turn. The loop stops at lastTurn without testing it, so that one
    // is returned even when it is taken.
    int turn = Player::firstTurn;
    while (turn < Player::lastTurn && roster.GetPlayerByTurn(turn)) ++turn;
    return turn;
}

void Add(TeamDetailInfo& side, int turn, PlayerPosition position, int cardTID) {
    Player player(side.teamTID, turn, 0, position);
    player.SetCard(cardTID);
    side.roster.Add(player);
}

void VerifyBatters(TeamDetailInfo& side) {
    // Counts the batting turns that nobody in the roster fills: with 9 turns and 7 batters listed,
    // 2 are left to add.
    int missing = Player::lastTurn - Player::firstTurn + 1;
    for (auto& player : side.roster.todayModePlayers) {
        if (player.isPitcher()) continue;
        --missing;
        // A batter without a card gets a substitute's, but keeps his own turn and position.
        if (auto* spare = player.cardTID ? nullptr : FindSpare(side)) player.SetCard(spare->cardTID);
    }
    // Adding waits until the walk over the roster is done, because Add changes that roster. A
    // substitute of order 2 asks for the turn two after the first. Without one the batter stays
    // missing.
    for (; missing > 0; --missing)
        if (auto* spare = FindSpare(side))
            Add(side, FreeTurn(side.roster, Player::firstTurn + spare->order),
                FreePosition(side.roster, spare->positionTID), spare->cardTID);
}

void Verify(TeamDetailInfo& side, const Today::TeamInfo& announced) {
    VerifyBatters(side);
    auto* pitcher = side.roster.GetPlayerByTurn(Player::startPitcherTurn);
    // A starter who has a card stays, even if another was announced.
    if (pitcher && pitcher->cardTID) return;
    // The announced pitcher comes before the club's usual one; with neither this is 0.
    const int cardTID =
        announced.startPitcherTID ? announced.startPitcherTID : TodayModeUtility::GetTempStartPitcherTID(side.teamTID);
    if (pitcher)
        pitcher->SetCard(cardTID);
    else
        Add(side, Player::startPitcherTurn, PlayerPosition::P, cardTID);
}
}  // namespace

void TodayModeUtility::VerifyLiveLineup(const std::string& gameKey) {
    auto& live = DataCenter::Inst::todayMgr->live;
    auto* match = live.matchMgr.Get(gameKey);
    auto* detail = live.matchDetailInfoMgr.Get(gameKey);
    // Both are needed: the details hold the rosters, the match the announced pitchers.
    if (!match || !detail) return;
    Verify(detail->away, match->away);
    Verify(detail->home, match->home);
}

int TodayModeUtility::GetTempStartPitcherTID(int teamTID) {
    // The first pitcher in the table's order, so the same one each time for a club.
    for (auto& usual : TodayModeLivePredictTeamLineUpTBL::GetDatas(teamTID))
        if (PlayerDefinePositionIdTBL::IsPitcher(usual.positionTID)) return usual.cardTID;
    return 0;
}
