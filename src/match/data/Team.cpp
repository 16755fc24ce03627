/*
 * Keeps one side of a running match: the players, whom it owns, and three tables of plain pointers
 * to them, by fielding position, batting slot and pitcher slot. Initialize makes the players from
 * a TeamInfo, and each man's lineupData says where he is entered. ChangePlayer later alters tables
 * and lineupData together, by a substitution or a trade of positions, and puts the change on the
 * list of the current act. Both have to agree, because men are looked up in the tables while the
 * rules of a change are decided by lineupData.
 */
#include "match/data/Team.h"

#include "account/NeighbourRules.h"
#include "engine/core/Instance.h"
#include "match/data/GameInfo.h"
#include "match/flow/GameManager.h"
#include "match/records/GameRecorder.h"
#include "match/rules/GameAct.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/change/Change.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"

namespace Match {
namespace {
// Skips empty slots, and gives null when nobody there has the card.
Player* FindCardAmong(std::span<Player* const> slots, int cardTID) {
    auto found = std::ranges::find_if(slots, [&](Player* player) { return player && player->cardTID() == cardTID; });
    return found == slots.end() ? nullptr : *found;
}

void SwapActorRoles(Player& a, Player& b) {
    const E_PLAYER_POSITION roleOfA = a.actorPosition();
    a.SetActorPosition(b.actorPosition());
    b.SetActorPosition(roleOfA);
}

// The head coach works with those in the order: a substitute gets what he gave the man who leaves.
void PassOnCoaching(Player& out, Player& in) {
    StatUnit *given = out.playerBase->myClubCoachStatus(), *gets = in.playerBase->myClubCoachStatus();
    if (given && gets) gets->AddTo(*given);
}
}  // namespace

// Nobody would say of a neighbour that he is away, though it is this machine that plays for him.
bool Team::isPlayedByPerson() const {
    return matchPlayerState == MatchPlayerStatus::Play || User::Neighbour::isOne(userCode);
}

void Team::Initialize(Shared<TeamInfo> info) {
    if (!info) throw Error("the match lacks one of its teams");
    Initialize_Tutorial(std::move(info));
    // Overrides what Initialize_Tutorial has just chosen, so both sides begin as
    // ControlType::Player here.
    controlType = ControlType::Player;
    // This destroys the former players, so the tables have to be emptied before anybody is placed.
    // Otherwise Place would find a dangling pointer and take the position for occupied.
    players.clear();
    defender = {};
    batters = {};
    pitchers = {};
    for (auto& card : teamInfo->players)
        if (card) LocatePosition(*players.emplace_back(std::make_unique<Player>(card)));
    curBattingOrder = 0;
    CheckLineup();
}

void Team::Initialize_Tutorial(Shared<TeamInfo> info) {
    // Set first, because isMyTeam() reads it below.
    teamInfo = std::move(info);
    userCode = teamInfo->userCode;
    controlType = isMyTeam() ? ControlType::Player : ControlType::AI;
    matchPlayerState = MatchPlayerStatus::Init;
}

void Team::CheckLineup() const {
    auto lacks = [&](const std::string& what) {
        return Error(Format("the lineup of {0} (team {1}) has {2}", teamInfo->teamName, teamInfo->teamTID, what));
    };
    if (!pitcher()) throw lacks(Format("no pitcher in slot {0}, who is to start", teamInfo->starter));
    for (int slot = 0; slot < battingOrderCount; ++slot)
        if (!FindBatterByIndex(slot)) throw lacks(Format("no batter in slot {0}", slot));
    // Runs from catcher to right fielder. The pitcher was checked above, and the designated hitter
    // isn't asked for, as he has no entry in this table.
    for (int position = +PlayerPosition::C; position <= +PlayerPosition::RF; ++position)
        if (!defender[size_t(position)]) throw lacks(Format("no fielder at {0}", NameOf(PlayerPosition(position))));
}

void Team::LocatePosition(Player& player) {
    player.isHomeTeam = fieldType() == FieldType::Home;
    player.uniformTID = teamInfo->uniformTID();
    Place(player);
}

void Team::Place(Player& player) {
    auto field = [&](PlayerPosition position) {
        if (GetDefender(position)) Log::Error(Format("[Team] Exist Position : {0}", NameOf(position)));
        SetDefender(position, player);
    };
    // An index of -1 turns into a huge number as size_t, so one comparison rejects both a man
    // without a slot and a slot beyond the table.
    if (size_t(player.batterIdx()) < batters.size()) {
        batters[size_t(player.batterIdx())] = &player;
        if (IsFielderPosition(player.batterPos())) field(player.batterPos());
    }
    if (size_t(player.pitcherIdx()) < pitchers.size()) {
        pitchers[size_t(player.pitcherIdx())] = &player;
        // Of all pitchers, only the starter goes to the mound. If a position is already taken,
        // that is logged and the later man gets it.
        if (player.pitcherIdx() == teamInfo->starter) field(PlayerPosition::P);
    }
}

// The designated hitter and the bench have no place in the field.
void Team::SetDefender(PlayerPosition position, Player& player) {
    if (position == PlayerPosition::P || IsFielderPosition(position)) defender[size_t(position)] = &player;
}

void Team::ReLocatePositions(const TeamInfo& info) {
    defender = {};
    batters = {};
    pitchers = {};
    for (auto& player : players) {
        auto card = info.FindPlayer(player->cardTID());
        // A man whom the info doesn't know stays in players but gets no slot, so FindPlayer no
        // longer finds him.
        if (!card) continue;
        player->lineupData = LineupData(*card);
        Place(*player);
    }
    // The lineup is back at its beginning, so the changes listed so far no longer describe it.
    gameMgr.gameAct->change.Clear();
}

void Team::MoveToCardPlaces(std::span<Player* const> moved) {
    auto leave = [&](std::span<Player*> slots) {
        for (Player*& player : slots)
            if (std::ranges::find(moved, player) != moved.end()) player = nullptr;
    };
    // Everybody leaves before anybody is placed. If two men trade slots and each moved in turn,
    // the second would wipe out the first one's new entry while leaving his own old slot.
    leave(defender), leave(batters), leave(pitchers);
    for (Player* player : moved) {
        player->ResetLineupData();
        LocatePosition(*player);
    }
}

void Team::LateUpdate() {
    for (auto& player : players) player->LateUpdate();
}

bool Team::isAI() const { return controlType == ControlType::AI && gameMgr.gameInfo->mainClient; }

Player* Team::FindBatter(int cardTID) const { return FindCardAmong(batters, cardTID); }

Player* Team::FindPitcher(int cardTID) const { return FindCardAmong(pitchers, cardTID); }

Player* Team::FindPlayer(int cardTID) const {
    Player* batter = FindBatter(cardTID);
    return batter ? batter : FindPitcher(cardTID);
}

void Team::OnNextBatter() {
    if (curBatter() && curBatter()->isBatter()) Engine::Instance::SetActorActive(ePP_BATTER, false);
}

bool Team::ChangePlayer(int outCardTID, int inCardTID) {
    Player *out = FindPlayer(outCardTID), *in = FindPlayer(inCardTID);
    // Refuses unknown cards, a man who is on the bench already, and two men with the same lineup
    // place. Nothing has been altered yet.
    if (!out || !in || out->isLineupSubPlayer() || out->lineupData == in->lineupData) return false;

    // In an all-star game a lineup pitcher comes in as a substitute too, not as a partner for a
    // trade.
    const bool isSubstitute = in->isLineupSubPlayer() || (gameMgr.gameInfo->isAllStar && in->isLineupPitcher());
    if (isSubstitute)
        Substitute(*out, *in);
    else if (out->batterIdx() >= 0 && in->batterIdx() >= 0)
        TradePositions(*out, *in);
    else
        return false;  // a starter of another day has no position to trade

    using enum ChangeInfo::ChangeType;
    gameMgr.gameAct->change.AddData(*this, {in, out, isSubstitute ? PlayerChange : PositionChange});
    in->playerAttribute->RefreshAttributes();
    return true;
}

void Team::Substitute(Player& out, Player& in) {
    // The tables are written by the places that both men had before, so this has to precede the
    // swap of lineupData. If slot 4 goes out for slot 11, the new man is entered at 4 and the old
    // one at 11; then their data is swapped to match.
    if (out.batterIdx() >= 0) {
        batters[size_t(out.batterIdx())] = &in;
        if (in.batterIdx() >= 0) batters[size_t(in.batterIdx())] = &out;
        PassOnCoaching(out, in);
    }
    SetDefender(out.isLineupPitcher() ? PlayerPosition::P : out.batterPos(), in);
    if (IsFielderPosition(in.batterPos())) SetDefender(in.batterPos(), out);

    if (out.isLineupPitcher() && in.isLineupPitcher()) {
        LineupData::SwapPitcher(out.lineupData, in.lineupData);
        isPitcherChange = true;
    } else {
        LineupData::SwapPlayer(out.lineupData, in.lineupData);
    }
    SwapActorRoles(out, in);
    in.BookPosition();
    RecordSubstitution(out, in);
}

void Team::RecordSubstitution(Player& out, Player& in) {
    // With a designated hitter, a change concerns either batting or pitching, and one report is
    // enough. Without one the pitcher bats as well, so batting is always reported and pitching is
    // added if the mound is concerned.
    if (gameMgr.gameInfo->isWithDH) return GameRecorder::OnChangePlayer(&in, &out, !in.isLineupPitcher());
    GameRecorder::OnChangePlayer(&in, &out, true);
    // Substitute has already updated the defence, so pitcher() is the new man if the mound has
    // changed hands.
    if (in.isPitcher() || out.isLineupPitcher() || pitcher() == &in || pitcher() == &out)
        GameRecorder::OnChangePlayer(&in, &out, false);
}

// Batting slots stay as they are; only the field changes. If a catcher trades with the designated
// hitter, the hitter is entered as catcher and the second SetDefender does nothing. Both calls
// read the old positions, so they come before the lineup swap.
void Team::TradePositions(Player& out, Player& in) {
    SetDefender(out.batterPos(), in);
    SetDefender(in.batterPos(), out);
    SwapActorRoles(out, in);
    LineupData::SwapDefensePosition(out.lineupData, in.lineupData);
    for (Player* player : {&out, &in}) player->BookPosition();
}
}  // namespace Match
