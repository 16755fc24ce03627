#include "service/duel/QuickRoom.h"

#include "cards/tables/TeamListTBL.h"
#include "cards/tables/UniformListTBL.h"
#include "engine/tables/StadiumTBL.h"
#include "facts/quickmatch/QuickMatchCommonDefineTBL.h"
#include "facts/quickmatch/QuickMatchOptionTables.h"
#include "protocol/packets/InvitationPackets.h"
#include "protocol/packets/QuickMatchPackets.h"
#include "runtime/base/Random.h"
#include "service/account/Looks.h"
#include "service/account/Names.h"
#include "service/server/Handler.h"

namespace Service::Duel {
namespace {
constexpr double secondsToDescribe = 60;  // his game may be loading
constexpr double secondsOfGrace = 5;      // the games count down too, and go first

// A chosen option, or any when it stands for chance.
template <class Options>
Row<QuickMatchSkyOptionData> Settle(int optionTID) {
    auto option = Options::GetData(optionTID);
    return option && option->settingTID > 0 ? option : Options::GetRandom();
}
}  // namespace

QuickRoom::QuickRoom(Server& server, Kind kind, int64_t host, Row<PlayTypeSettingData> rule)
    : server(server), kind(kind), host(host) {
    auto usual = QuickMatchDefaultOptionTBL::GetData(kind);
    const bool isChosen = kind == AgainstFriend && usual;
    weatherSettingTID = Settle<QuickMatchWeatherOptionTBL>(isChosen ? usual->weatherOptionTID : 0)->settingTID;
    timeSettingTID = Settle<QuickMatchTimeOptionTBL>(isChosen ? usual->timeOptionTID : 0)->settingTID;
    SetRule(rule);
}

void QuickRoom::SetRule(Row<PlayTypeSettingData> wanted) {
    rule = wanted;
    pitchCount = Random::Stream("setup").Int(rule->minPitchCount, rule->maxPitchCount + 1);
    for (Party& party : parties)
        if (party.team) party.team->Tire(pitchCount);
}

// --- Until both are known ---

void QuickRoom::OnJoin(Room& room, Side his) {
    if (room.match) return void(parties[his].isComingBack = true);
    for (Side side : {away, home})
        if (const int account = room.seats[side].account; Neighbours::isOne(account)) {
            parties[side].team = QuickTeam::OfNeighbour(server.store, account);
            parties[side].team->Tire(pitchCount);
        }
    if (room.isFull()) room.TellBoth(Net::E_NETWORKMATCH_LOAD_USERLINEUP_DATA());
}

bool QuickRoom::IsPatient(Room& room) {
    const double now = server.seconds();
    if (isDescribed()) {
        for (Side side : {away, home}) GetNeighbourReady(room, side);
        const int toGetReady = QuickMatchCommonDefineTBL::GetData(QuickMatchCommonDefineData::MATCHING_WAITING_TIME);
        return kind == AgainstFriend || now - described < toGetReady + secondsOfGrace;
    }
    // The scene that answers this may still be loading, and a game without it drops what it hears.
    for (Side side : {away, home})
        if (room.isFull() && !parties[side].team)
            room.seats[side].game->Send(Net::E_NETWORKMATCH_LOAD_USERLINEUP_DATA());
    return now - room.opened < secondsToDescribe;
}

void QuickRoom::TellOff(Session& player) { player.Send(Net::E_QUICKMATCH_RANDOM_Q_CANCEL()); }

void QuickRoom::Enter(Room& room, Side side, const QuickTeam::Choice& choice) {
    if (room.match) return LetIn(room, side);
    if (!room.isFull() || parties[side].team) return;  // he was asked twice
    parties[side].team = BuildTeam(room, side, choice);
    if (!parties[away].team || !parties[home].team) return;
    PlayAtHome();
    described = server.seconds();
    room.TellBoth(Describe(room));
}

void QuickRoom::PlayAtHome() {
    if (auto team = TeamListTBL::GetData(parties[home].team->teamTID)) stadiumTID = team->teamGround;
    if (auto stadium = StadiumTBL::GetData(stadiumTID); !stadium || !stadium->isUsed)
        stadiumTID = StadiumTBL::GetFirstUsedData()->TID;
}

QuickTeam QuickRoom::BuildTeam(Room& room, Side side, const QuickTeam::Choice& choice) const {
    std::optional<QuickTeam> team;
    server.As(room.seats[side].account, [&](Session& player) { team = QuickTeam::Build(player, choice); });
    team->Tire(pitchCount);
    return *std::move(team);
}

Net::E_NETWORKMATCH_MATCH_ENTER QuickRoom::Describe(Room& room) const {
    Net::E_NETWORKMATCH_MATCH_ENTER told;
    told.innings = uint8_t(rule->innings);
    told.creator = int(host);
    told.stadiumTID = stadiumTID;
    told.weatherSetting = weatherSettingTID;
    told.timeSetting = timeSettingTID;
    for (Side side : {away, home}) {
        const QuickTeam& team = *parties[side].team;
        const int account = room.seats[side].account;
        told.teams[side] = {.accountID = account,
                            .accountName = Names::Of(server.store, account),
                            .quickTeamTID = team.quickTeamTID,
                            .teamTID = team.teamTID,
                            .uniformTID = team.uniformTID,
                            .uniformEffect = team.uniformEffectTID,
                            .patchTID = team.patchTID,
                            .patchEffect = team.patchTID,
                            .emblemTID = Looks::Worn(server.store, account, Looks::Kind::Emblem),
                            .starter = uint8_t(team.starter),
                            .pitchCount = pitchCount};
        told.players[side] = team.players;
        told.staff[side] = team.staff;
        told.decks[side] = team.decks;
    }
    return told;
}

// --- The way back ---

void QuickRoom::OfferWayBack(Session& player, const Room& room) const {
    using Offer = Net::E_QUICKMATCH_EXERCISE_INVITE;
    const auto& opponent = room.seats[Other(room.SideOf(player.account))];
    player.Send(Offer{kind, rule->TID, Names::Of(server.store, opponent.account),
                      opponent.hasGivenUp ? Offer::Won : Offer::BackToMatch});
}

void QuickRoom::LeadBack(Session& player, const Room& room) const {
    const auto [host, port] = server.AddressFor(player, SERVER_TYPE::ASERVER);
    player.Send(Net::E_MATCH_MATCHING{room.seats[room.SideOf(player.account)].secret, kind, {host}, port});
}

// Until his game's room stands and answers.
void QuickRoom::OnSecond(Room& room) {
    for (Side side : {away, home})
        if (Session* game = room.seats[side].game; game && parties[side].isComingBack)
            game->Send(Net::E_NETWORKMATCH_LOAD_USERLINEUP_DATA());
}

// He finds the room as he has left it: all is settled, and both are ready.
void QuickRoom::LetIn(Room& room, Side side) {
    if (!parties[side].isComingBack) return;
    parties[side].isComingBack = false;
    Session& game = *room.seats[side].game;
    game.Send(Describe(room));
    for (auto& seat : room.seats) game.Send(Net::E_MATCHROOM_READY{seat.account, true});
}

// --- Until both are ready ---

void QuickRoom::RequireTalk(Room& room, Side side) const {
    if (!isDescribed() || room.match) throw Refusal{E_MATCHROOM_NOT_FOUND_MATCH};
    if (parties[side].isReady) throw Refusal{E_MATCHROOM_NO_PERMISSION};
}

void QuickRoom::RequireHost(Room& room, Side side) const {
    if (room.match) throw Refusal{E_MATCHROOM_DESTROY_FAIL};
    if (room.seats[side].account != host) throw Refusal{E_MATCHROOM_NO_PERMISSION};
}

void QuickRoom::ChangeTeam(Room& room, Side side, const QuickTeam::Choice& choice) {
    RequireTalk(room, side);
    parties[side].team = BuildTeam(room, side, choice);
    const QuickTeam& team = *parties[side].team;
    auto uniform = UniformListTBL::GetData(team.uniformTID);
    room.TellBoth(Net::E_MATCHROOM_USER_CHANGE{.accountID = room.seats[side].account,
                                               .quickTeamTID = team.quickTeamTID,
                                               .teamTID = team.teamTID,
                                               .uniformItemTID = uniform ? uniform->itemTID : 0,
                                               .uniformEffect = team.uniformEffectTID,
                                               .patchItemTID = team.patchItemTID,
                                               .patchEffect = team.patchTID,
                                               .starter = uint8_t(team.starter),
                                               .players = team.players,
                                               .staff = team.staff,
                                               .decks = team.decks});
    if (side != home || isParkChosen) return;
    PlayAtHome();
    TellGame(room);
}

void QuickRoom::ChangeGame(Room& room, Side side, const Net::R_MATCHROOM_GAME_CHANGE& asked) {
    RequireHost(room, side);
    RequireTalk(room, side);
    auto wanted = PlayTypeSettingTBL::GetData(PlayTypeSettingTBL::ConvertPlayType(asked.innings));
    auto stadium = StadiumTBL::GetData(asked.stadiumTID);
    if (!wanted || !stadium || !stadium->isUsed) throw Refusal{E_QUICKMATCH_INVALID_PLAYTYPE};
    const bool isAnotherLength = wanted->TID != rule->TID;  // the guest was ready for something else
    if (isAnotherLength) SetRule(wanted);
    isParkChosen |= stadium->TID != stadiumTID;
    stadiumTID = stadium->TID;
    weatherSettingTID = Settle<QuickMatchWeatherOptionTBL>(asked.weatherOptionTID)->settingTID;
    timeSettingTID = Settle<QuickMatchTimeOptionTBL>(asked.timeOptionTID)->settingTID;
    TellGame(room);
    if (isAnotherLength && parties[Other(side)].isReady) SetReady(room, Other(side), false);
}

void QuickRoom::TellGame(Room& room) const {
    room.TellBoth(Net::E_MATCHROOM_GAME_CHANGE{uint8_t(rule->innings),
                                               stadiumTID,
                                               QuickMatchWeatherOptionTBL::GetDataBySettingTID(weatherSettingTID)->tID,
                                               QuickMatchTimeOptionTBL::GetDataBySettingTID(timeSettingTID)->tID,
                                               pitchCount,
                                               {parties[away].team->players, parties[home].team->players}});
}

void QuickRoom::ChangeSides(Room& room, Side side) {
    RequireHost(room, side);
    RequireTalk(room, side);
    if (parties[Other(side)].isReady) throw Refusal{E_MATCHROOM_HOME_AWAY_CHANGE_READY};
    std::swap(room.seats[home], room.seats[away]);
    std::swap(parties[home], parties[away]);
    if (!isParkChosen) PlayAtHome();
    room.TellBoth(Net::E_MATCHROOM_HOME_AWAY_CHANGE());
    room.TellBoth(Describe(room));
}

void QuickRoom::SetReady(Room& room, Side side, bool isReady) {
    if (!isDescribed() || room.match) throw Refusal{E_MATCHROOM_NOT_FOUND_MATCH};
    parties[side].isReady = isReady;
    room.TellBoth(Net::E_MATCHROOM_READY{room.seats[side].account, isReady});
    if (parties[home].isReady && parties[away].isReady) Begin(room);
}

// It takes him a moment. A friend waits until the other has chosen.
void QuickRoom::GetNeighbourReady(Room& room, Side side) {
    constexpr float least = 2, most = 6;  // seconds
    Party& party = parties[side];
    if (party.isReady || !Neighbours::isOne(room.seats[side].account)) return;
    if (kind == AgainstFriend && !parties[Other(side)].isReady)
        party.getsReady = 0;
    else if (!party.getsReady)
        party.getsReady = server.seconds() + Random::Stream("company").Float(least, most);
    else if (server.seconds() > party.getsReady)
        SetReady(room, side, true);
}

BothSides<Squad> QuickRoom::Squads(const Room& room) const {
    BothSides<Squad> squads;
    for (Side side : {away, home})
        squads[side] = {room.seats[side].account, parties[side].team->players, parties[side].team->starter, pitchCount,
                        Neighbours::isOne(room.seats[side].account)};
    return squads;
}

void QuickRoom::Prepare(Room& room) {
    room.Prepare({rule->startInning, rule->endInning, rule->playRuleType() == PlayRuleType::TieBreaking}, Squads(room),
                 [this, &room](const LiveMatch::Result& result) { Book(room, result); });
}

void QuickRoom::Begin(Room& room) {
    Prepare(room);
    Keep(room);
    room.Play();
}
}  // namespace Service::Duel
