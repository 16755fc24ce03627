#include "protocol/quickmatch/MatchRoom.h"

#include "account/UserInfo.h"
#include "cards/items/ItemTBL.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "facts/quickmatch/QuickMatchUtility.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/match/VersusMatch.h"
#include "protocol/quickmatch/RoomSquads.h"

using DataCenter::QuickMatchManagerX;

namespace Net::GProtocol {
namespace {
QuickMatchManagerX& TheRoom() {
    QuickMatchManagerX::changed.Raise();
    return QuickMatchManagerX::Get();
}

// The player keeps his own cards, unless the room has him with another team.
QuickMatch::Team& SideOf(int accountID, int quickTeamTID) {
    auto& match = TheRoom().matchInfo;
    if (accountID != UserInfo::Inst().accountID()) {
        match.opTeam.roster = nullptr;
        return match.opTeam;
    }
    if (match.myTeam.quickTeamTID != quickTeamTID) QuickMatch::Utility::MakeRoster(quickTeamTID, match.myTeam.roster);
    return match.myTeam;
}

void ReadSide(const E_NETWORKMATCH_MATCH_ENTER& room, FieldType field) {
    const auto at = size_t(field);
    const auto& told = room.teams[at];
    QuickMatch::Team& side = SideOf(told.accountID, told.quickTeamTID);
    static_cast<QuickMatch::TeamSetInfo&>(side) = {.accountID = told.accountID,
                                                   .accountName = told.accountName,
                                                   .emblemTID = told.emblemTID,
                                                   .quickTeamTID = told.quickTeamTID,
                                                   .teamTID = told.teamTID,
                                                   .uniformTID = told.uniformTID,
                                                   .patchTID = told.patchTID,
                                                   .isMyClub = QuickMatch::Utility::IsMyClubRoster(told.quickTeamTID)};
    side.fieldType = field;
    side.starter = told.starter;
    side.pitchCount = told.pitchCount;
    OnRead_QUICKMATCH_PLIST({room.players[at], room.staff[at], room.decks[at], told.uniformEffect, told.patchEffect},
                            side);
}

// What wearing an item shows.
int LookOf(int itemTID, ItemEffectType kind) {
    auto item = ItemTBL::GetData(itemTID);
    return item && item->itemEffectType == kind ? int(item->itemEffectValue) : 0;
}
}  // namespace

Result OnSend_R_NETWORKMATCH_LOAD_USERLINEUP_DATA(int quickTeamTID, int pitcherOrder, int uniformTID,
                                                  const PlayerList& players) {
    return Request(R_NETWORKMATCH_LOAD_USERLINEUP_DATA{quickTeamTID, uniformTID, uint8_t(pitcherOrder), 0,
                                                       PackRoomLineup(players)});
}
Result OnSend_R_MATCHROOM_GAME_CHANGE(int innings, int stadiumTID, int weatherOptionTID, int timeOptionTID) {
    return Request(R_MATCHROOM_GAME_CHANGE{uint8_t(innings), stadiumTID, weatherOptionTID, timeOptionTID});
}
Result OnSend_R_MATCHROOM_USER_CHANGE(int quickTeamTID, int uniformTID, const PlayerList& players, int starter) {
    return Request(R_MATCHROOM_USER_CHANGE{quickTeamTID, uniformTID, 0, uint8_t(starter), PackRoomLineup(players)});
}
Result OnSend_R_MATCHROOM_HOME_AWAY_CHANGE() { return Request(R_MATCHROOM_HOME_AWAY_CHANGE()); }
Result OnSend_R_MATCHROOM_READY(bool isReady) { return Request(R_MATCHROOM_READY{isReady}); }
Result OnSend_R_MATCHROOM_EXPEL() { return Request(R_MATCHROOM_EXPEL()); }
Result OnSend_R_MATCHROOM_DESTROY() { return Request(R_MATCHROOM_DESTROY()); }

Result OnRecv_E_NETWORKMATCH_MATCH_ENTER(PacketRead& packet) {
    const auto room = ReadFields<E_NETWORKMATCH_MATCH_ENTER>(packet);
    auto& match = TheRoom().matchInfo;
    match.SetStadium(room.stadiumTID);
    match.SetWeatherSetting(room.weatherSetting);
    match.SetTimeSetting(room.timeSetting);
    match.createAccountID = room.creator;
    match.SetPlayRuleType(PlayTypeSettingTBL::ConvertPlayType(room.innings));
    for (auto field : {FieldType::Away, FieldType::Home}) ReadSide(room, field);
    TheRoom().prepareInfo = {};
    match.foundFor = QuickMatch::Mode::Max;
    return Result::OK();
}

Result OnRecv_E_MATCHROOM_GAME_CHANGE(PacketRead& packet) {
    const auto rules = ReadFields<E_MATCHROOM_GAME_CHANGE>(packet);
    auto& room = TheRoom();
    if (auto length = PlayTypeSettingTBL::GetData(PlayTypeSettingTBL::ConvertPlayType(rules.innings)))
        room.ChangeOptions(length->TID, rules.stadiumTID, rules.weatherOptionTID, rules.timeOptionTID);
    for (auto field : {FieldType::Away, FieldType::Home}) {
        QuickMatch::Team& side = room.matchInfo.GetTeam(field);
        side.pitchCount = rules.pitchCount;
        OnRead_QUICKMATCH_STAMINA(rules.players[size_t(field)], side);
    }
    return Result::OK();
}

Result OnRecv_E_MATCHROOM_USER_CHANGE(PacketRead& packet) {
    const auto told = ReadFields<E_MATCHROOM_USER_CHANGE>(packet);
    if (!TheRoom().GetTeam(told.accountID)) return Result::Failed();
    QuickMatch::Team& side = SideOf(told.accountID, told.quickTeamTID);
    side.quickTeamTID = told.quickTeamTID;
    side.teamTID = told.teamTID;
    side.starter = told.starter;
    side.isMyClub = QuickMatch::Utility::IsMyClubRoster(told.quickTeamTID);
    side.uniformTID = LookOf(told.uniformItemTID, ItemEffectType::Uniform);
    side.patchTID = LookOf(told.patchItemTID, ItemEffectType::UniformPatch);
    OnRead_QUICKMATCH_PLIST({told.players, told.staff, told.decks, told.uniformEffect, told.patchEffect}, side);
    return Result::OK();
}

Result OnRecv_E_MATCHROOM_READY(PacketRead& packet) {
    const auto told = ReadFields<E_MATCHROOM_READY>(packet);
    auto& room = TheRoom();
    const QuickMatch::Team* side = room.GetTeam(told.accountID);
    if (!side) return Result::Failed();
    (side->isHome() ? room.prepareInfo.isHomeReady : room.prepareInfo.isAwayReady) = told.isReady == 1;
    return Result::OK();
}

// Who has left by himself hears of it too, and has lost nothing.
Result OnRecv_E_MATCHROOM_DESTROY(PacketRead&) {
    const auto& room = TheRoom();
    const bool hasLeft = !room.matchInfo.isAblePlay() && !room.prepareInfo.isMatchingSearch && !room.isOpponentFound();
    ShowWaiting(false);
    LeaveMatchRoom();
    return hasLeft ? Result::Failed() : Result::OK();
}

// Who has set up a match against the computer by then keeps it.
void LeaveMatchRoom() {
    auto& room = TheRoom();
    room.prepareInfo = {};
    room.matchInfo.foundFor = QuickMatch::Mode::Max;
    if (room.matchInfo.playMode != QuickMatch::Mode::vsCom) {
        room.matchInfo.opTeam.Clear();
        room.matchInfo.SetMyField(FieldType::Home);
    }
    LeaveMatchServer();
}
}  // namespace Net::GProtocol

namespace {
using namespace Net::GProtocol;
using DataGlobalProtocol::Receiver;

template <class Body>
Net::Result OnRecvAnswer(PacketRead& packet) {
    Body answer;
    return DataGlobalProtocol::OrShowFailure(Net::Answer(packet, answer));
}
template <class Body>
Receiver Hears() {
    return Receiver(Body::id, OnRecvAnswer<Body>);
}

const Receiver answers[] = {Hears<Net::A_NETWORKMATCH_LOAD_USERLINEUP_DATA>(),
                            Hears<Net::A_MATCHROOM_GAME_CHANGE>(),
                            Hears<Net::A_MATCHROOM_USER_CHANGE>(),
                            Hears<Net::A_MATCHROOM_HOME_AWAY_CHANGE>(),
                            Hears<Net::A_MATCHROOM_READY>(),
                            Hears<Net::A_MATCHROOM_EXPEL>(),
                            Hears<Net::A_MATCHROOM_DESTROY>()};

// The room's scene answers with the lineup.
Net::Result OnRecv_E_NETWORKMATCH_LOAD_USERLINEUP_DATA(PacketRead&) { return Net::Result::OK(); }

// Its end is told after it.
Net::Result OnRecv_E_MATCHROOM_EXPEL(PacketRead&) { return Net::Result::OK(); }

const Receiver events[] = {{Net::E_NETWORKMATCH_LOAD_USERLINEUP_DATA::id, OnRecv_E_NETWORKMATCH_LOAD_USERLINEUP_DATA},
                           {Net::E_MATCHROOM_GAME_CHANGE::id, OnRecv_E_MATCHROOM_GAME_CHANGE},
                           {Net::E_MATCHROOM_USER_CHANGE::id, OnRecv_E_MATCHROOM_USER_CHANGE},
                           {Net::E_MATCHROOM_READY::id, OnRecv_E_MATCHROOM_READY},
                           {Net::E_MATCHROOM_EXPEL::id, OnRecv_E_MATCHROOM_EXPEL},
                           {Net::E_MATCHROOM_DESTROY::id, OnRecv_E_MATCHROOM_DESTROY}};
}  // namespace
