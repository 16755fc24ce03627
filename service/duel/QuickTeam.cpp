#include "service/duel/QuickTeam.h"

#include <set>

#include "cards/PlayerBase.h"
#include "cards/PlayerFactory.h"
#include "cards/items/ItemTBL.h"
#include "cards/tables/PlayerStatTBL.h"
#include "cards/tables/TeamListTBL.h"
#include "cards/teamdeck/TeamDeckRules.h"
#include "cards/utility/StatUtility.h"
#include "facts/club/LineupRules.h"
#include "facts/quickmatch/QuickMatchTeamTBL.h"
#include "facts/quickmatch/QuickMatchTeamTables.h"
#include "runtime/base/Random.h"
#include "service/club/Club.h"
#include "service/matches/Entries.h"
#include "service/neighbours/Lives.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"

namespace Service::Duel {
namespace {
constexpr int startingPitchers = 5;  // starters

// The entry that stands for a club of one's own.
const QuickMatchTeamData& TheClub() {
    return *std::ranges::find_if(QuickMatchTeamTBL::GetDatas(), [](auto& team) { return team.isMyClub; });
}

int UsualUniform(int teamTID) {
    auto team = TeamListTBL::GetData(teamTID);
    return team ? team->teamUniform : 0;
}

// The league's uniforms are free to all who play with its teams.
bool IsUniformOf(int quickTeamTID, int uniformTID) {
    auto uniforms = QuickMatchTeamUniformListTBL::GetData(quickTeamTID);
    return uniforms && std::ranges::any_of(uniforms->uniformItemTID, [&](int itemTID) {
               auto item = ItemTBL::GetData(itemTID);
               return item && item->itemEffectValue == uniformTID;
           });
}

// A deck that this lineup doesn't fulfil stays at home.
std::vector<Net::MATCH_TEAMDECK> Fulfilled(std::vector<Net::MATCH_TEAMDECK> decks, const PlayerList& cards) {
    std::erase_if(decks, [members = TeamDeck::MembersOf(cards)](auto& slot) {
        auto deck = TeamDeckListTBL::GetData(slot.deckTID);
        return !deck || !TeamDeck::Evaluate(*deck, members).isSatisfied;
    });
    return decks;
}
}  // namespace

QuickTeam QuickTeam::Build(Session& player, const Choice& choice) {
    auto row = QuickMatchTeamTBL::GetData(choice.quickTeamTID);
    if (!row || choice.starter < 0 || choice.starter >= startingPitchers) throw Refusal{E_MATCHROOM_INVALID_TEAM};
    QuickTeam team;
    team.quickTeamTID = row->TID;
    team.starter = choice.starter;
    row->isMyClub ? team.TakeClub(player, choice) : team.TakeLeagueTeam(*row, choice);
    if (!Matches::IsLineup(team.cards)) throw Refusal{E_MATCHROOM_INVALID_TEAM};
    if (row->isMyClub) team.decks = Fulfilled(team.decks, team.cards);
    return team;
}

QuickTeam QuickTeam::OfNeighbour(Store& store, int account) {
    const auto club = Neighbours::ClubOf(store, account);
    QuickTeam team;
    team.quickTeamTID = TheClub().TID;
    team.teamTID = club.teamTID;
    team.uniformTID = UsualUniform(club.teamTID);
    team.starter = Random::Stream("company").Int(0, startingPitchers);
    team.staff = club.staff;
    team.decks = club.decks;
    for (auto& owned : club.lineup)
        team.Add(owned.ToPlayer(), Matches::Enter(owned),
                 {owned.uid, uint8_t(owned.place.position), uint8_t(owned.place.slot)});
    return team;
}

QuickTeam QuickTeam::Described(const Net::E_NETWORKMATCH_MATCH_ENTER& room, size_t side) {
    const auto& told = room.teams[side];
    QuickTeam team;
    team.quickTeamTID = told.quickTeamTID;
    team.teamTID = told.teamTID;
    team.uniformTID = told.uniformTID;
    team.uniformEffectTID = told.uniformEffect;
    team.patchTID = told.patchEffect;
    team.starter = told.starter;
    team.players = room.players[side];
    team.staff = room.staff[side];
    team.decks = room.decks[side];
    return team;
}

int QuickTeam::OverallOf(Session& player, int quickTeamTID) {
    if (quickTeamTID == TheClub().TID) return Club::Overall(player, player.account);
    int sum = 0, count = 0;
    for (auto& entry : QuickMatchTeamLineupTBL::GetDatas(quickTeamTID))
        if (auto ratings = PlayerStatTBL::GetData(entry.cardTID)) {
            sum += ratings->overall;
            ++count;
        }
    return count ? sum / count : 0;
}

void QuickTeam::TakeClub(Session& player, const Choice& choice) {
    teamTID = Club::Require(player).teamTID;
    for (auto& place : choice.lineup.cards) {
        auto owned = Cards::Find(player, place.cardUID);
        Add(owned.ToPlayer(), Matches::Enter(owned), place);
    }
    auto gear = Matches::GearOf(player);
    uniformEffectTID = gear.uniformTID;
    patchTID = gear.patchTID;
    patchItemTID = gear.patchItemTID;
    uniformTID = gear.uniformTID ? gear.uniformTID : UsualUniform(teamTID);
    staff = gear.staff;
    decks = gear.decks;
}

void QuickTeam::TakeLeagueTeam(const QuickMatchTeamData& row, const Choice& choice) {
    teamTID = row.teamTID;
    std::set<int> players;
    for (auto& entry : QuickMatchTeamLineupTBL::GetDatas(row.TID)) players.insert(entry.cardTID);
    for (auto& place : choice.lineup.cards) {
        auto card = players.contains(place.cardUID) ? PlayerFactory::BuildNewCard(place.cardUID, place.cardUID)
                                                    : Shared<PlayerBase>();
        if (!card) throw Refusal{E_MATCHROOM_INVALID_TEAM};
        Manage::Utility::SetPlayerBaseCondition(card, QuickMatchPlayerinfoTBL::GetConditionTID(place.cardUID));
        Add(card, Matches::Enter(*card), place);
    }
    uniformTID = IsUniformOf(row.TID, choice.uniformTID) ? choice.uniformTID : UsualUniform(teamTID);
    if (auto usual = QuickMatchTeamDeckTBL::GetData(teamTID))
        for (int slot = 1; int deckTID : usual->teamDeckTIDs) decks.push_back({slot++, true, deckTID});
}

void QuickTeam::Add(const Shared<PlayerBase>& card, Net::MATCH_PLAYER entry, const Net::ROOM_LINEUP::Card& place) {
    card->SetIndex(place.slotIndex);
    card->SetPosition(card->isPitcher() ? LineupRules::RoleOf(place.slotIndex) : PlayerPosition(place.position));
    entry.places = Matches::Enter(*card).places;
    cards.push_back(card);
    players.push_back(entry);
}

void QuickTeam::Tire(int pitchCount) {
    for (size_t i = 0; i < cards.size(); ++i) {
        const bool starts = cards[i]->isPitcher() && cards[i]->slotIndex() < startingPitchers;
        cards[i]->fatigue = 0;
        if (cards[i]->isPitcher()) Manage::Utility::CalcStamina(cards[i], starts ? pitchCount : 0);
        players[i].usedStamina = uint8_t(cards[i]->useStamina);
        players[i].fatigue = uint8_t(cards[i]->fatigue);
    }
}
}  // namespace Service::Duel
