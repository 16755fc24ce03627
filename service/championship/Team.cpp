#include "service/championship/Team.h"

#include "cards/PlayerFactory.h"
#include "cards/Roster.h"
#include "cards/club/Development.h"
#include "cards/utility/StatUtility.h"
#include "facts/championship/LimitRules.h"
#include "service/club/Club.h"
#include "service/matches/Entries.h"
#include "service/neighbours/Lives.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/shop/Items.h"

namespace Service::Cups {
namespace {
using ::Championship::RosterType;
using Net::CHAMP_CARD;

Shared<PlayerBase> Build(const CHAMP_CARD& made) {
    auto card = PlayerFactory::BuildNewCard(made.cardTID, made.cardTID);
    if (!card) throw Refusal{E_CHAMP_NOT_FOUND_USER_LINEUP};
    card->SetIndex(made.slotIndex);
    card->SetPosition(PlayerPosition(int(made.position)));
    MyClub::Develop(*card, {0, 0, made.trainingStats, made.skillTIDs, made.enhanceCount, 0});
    card->ApplyCondition(made.conditionTID, made.conditionSteps, int(Day::Now().dayOfWeek()));
    return card;
}

CHAMP_CARD Copy(const Cards::Owned& owned) {
    CHAMP_CARD card{.cardTID = owned.tid,
                    .conditionTID = owned.design()->conditionTID,
                    .conditionSteps = uint8_t(owned.conditionSteps),
                    .enhanceCount = uint8_t(owned.growth.enhanceCount),
                    .position = uint8_t(owned.place.position),
                    .slotIndex = uint8_t(owned.place.slot)};
    card.trainingStats = owned.growth.trainingStats;
    card.skillTIDs = owned.growth.skillTIDs;
    return card;
}

// A team that the room offers: whoever takes part can have its players.
class Preset {
public:
    Preset(const ChampionshipPlayerTypeOptionData& type, int teamTID) {
        for (auto& team : ChampionshipSetUpTeamTBL::GetDatas(type.rosterTID))
            if (team.teamTID == teamTID) rosterTID = team.rosterTID;
        if (!rosterTID) throw Refusal{E_CHAMP_NOT_FOUND_USER_LINEUP};
        for (auto& row : ChampionshipSetUpTeamLineupTBL::GetDatas(rosterTID))
            lineup.push_back({.cardTID = row.cardTID,
                              .conditionTID = row.conditionTID,
                              .position = uint8_t(row.position),
                              .slotIndex = uint8_t(row.slotIndex),
                              .skillTIDs = row.skillTIDs});
        if (type.rosterType != RosterType::SystemCard) return;
        for (auto& row : ChampionshipMakeUpPlayerListTBL::GetDatas(rosterTID))
            others.push_back({.cardTID = row.cardTID, .conditionTID = row.conditionTID, .skillTIDs = row.skillTIDs});
    }

    CHAMP_CARD Find(int cardTID) const {
        for (auto* cards : {&lineup, &others})
            if (auto card = std::ranges::find(*cards, cardTID, &CHAMP_CARD::cardTID); card != cards->end())
                return *card;
        throw Refusal{E_CHAMP_NOT_FOUND_USER_LINEUP};
    }

    int rosterTID = 0;
    std::vector<CHAMP_CARD> lineup, others;
};

void TakeClub(Session& player, Team& team, const Team::Wish& lineup) {
    team.told.teamTID = Club::Require(player).teamTID;
    for (auto& owned : Cards::In(player, ::RosterType::Lineup)) team.told.cards.push_back(Copy(owned));
    if (!lineup.empty()) {
        std::vector<CHAMP_CARD> wished;
        for (auto& place : lineup) {
            wished.push_back(Copy(Cards::Find(player, place.cardUID)));
            wished.back().position = place.position;
            wished.back().slotIndex = place.slotIndex;
        }
        team.told.cards = wished;
    }
    const Net::MYCLUB_INFO club = Club::Info(player).value();
    auto worn = [&](int itemUID) {
        const auto item = itemUID ? Items::Find(player, itemUID) : Items::Owned();
        return Net::CHAMP_EQUIPMENT{item.tid, item.effectTID, item.expireSec};
    };
    team.told.uniform = worn(club.uniformUID);
    team.told.patch = worn(club.patchUID);
    for (auto& member : club.staff)
        if (member.expireTime > 0) team.told.staff.push_back(member);
    team.decks = club.teamDecks;
}

PlayerList CardsOf(const Team& team) {
    PlayerList cards;
    for (auto& card : team.told.cards) cards.push_back(Build(card));
    return cards;
}

void CheckLineup(const Team& team) {
    if (!Matches::IsLineup(CardsOf(team))) throw Refusal{E_CHAMP_NOT_FOUND_USER_LINEUP};
}
}  // namespace

Team Team::Build(Session& player, const ChampionshipPlayerTypeOptionData& type, int teamTID, const Wish& lineup) {
    Team team;
    if (type.rosterType == RosterType::MyClubTeam) {
        TakeClub(player, team, lineup);
    } else {
        const Preset preset(type, teamTID);
        team.told.teamTID = teamTID;
        if (lineup.empty()) team.told.cards = preset.lineup;
        for (auto& place : lineup) {
            auto& card = team.told.cards.emplace_back(preset.Find(place.cardTID));
            card.position = place.position;
            card.slotIndex = place.slotIndex;
        }
    }
    CheckLineup(team);
    return team;
}

Team Team::OfNeighbour(const ChampionshipPlayerTypeOptionData& type, int account, int64_t when) {
    Team team;
    if (type.rosterType == RosterType::MyClubTeam) {
        const auto& club = Neighbours::ClubOf(account, when);
        team.told.teamTID = club.teamTID;
        for (auto& owned : club.lineup) team.told.cards.push_back(Copy(owned));
        constexpr int untilThen = 30 * 24 * 3600;
        for (auto& member : club.staff) team.told.staff.push_back({member.kind, member.TID, member.grade, untilThen});
        for (auto& deck : club.decks) team.decks.push_back({deck.slotNumber, true, deck.deckTID});
    } else {
        const auto offered = ChampionshipSetUpTeamTBL::GetTeamList(type.rosterTID);
        team.told.teamTID = offered.at(size_t(account) % offered.size())->teamTID;  // everybody has his favourite
        team.told.cards = Preset(type, team.told.teamTID).lineup;
    }
    return team;
}

bool Team::Keeps(const ChampionshipLineupConditionData& limit) const {
    return ::Championship::LimitRules::IsKept(limit, ::Championship::Limit::Type(limit.conditionType), CardsOf(*this));
}

Net::CHAMP_SWAP Team::Swap(const Net::CHAMP_SWAP& asked, Trade trade) {
    constexpr auto lineup = ::RosterType::Lineup;
    Roster roster;
    for (auto& card : told.cards)
        roster.BuildToLineup(card.cardTID, card.cardTID, card.slotIndex, PlayerPosition(int(card.position)));
    const bool isDone = trade == Trade::Positions ? roster.SwapPositionByTID(asked.srcTID, asked.dstTID)
                                                  : roster.SwapPlayerByTID(asked.srcTID, lineup, asked.dstTID, lineup);
    if (!isDone) throw Refusal{E_CHAMP_NOT_FOUND_USER_LINEUP};
    for (auto& card : told.cards) {
        const auto moved = roster.FindCardByTID(card.cardTID);
        card.position = uint8_t(moved->position());
        card.slotIndex = uint8_t(moved->slotIndex());
    }
    CheckLineup(*this);
    const auto source = roster.FindCardByTID(asked.srcTID), other = roster.FindCardByTID(asked.dstTID);
    return {asked.srcTID,
            asked.dstTID,
            uint8_t(source->position()),
            uint8_t(other->position()),
            uint8_t(source->slotIndex()),
            uint8_t(other->slotIndex())};
}

std::vector<Net::MATCH_PLAYER> Team::Enter(int starter, int pitchCount) const {
    std::vector<Net::MATCH_PLAYER> players;
    for (auto& made : told.cards) {
        const auto card = Cups::Build(made);
        Net::MATCH_PLAYER& player = players.emplace_back(Matches::Enter(*card));
        player.trainingStats = made.trainingStats;
        player.skillTIDs = made.skillTIDs;
        player.enhance = made.enhanceCount;
        card->fatigue = 0;
        Manage::Utility::CalcStamina(card, player.places.pitcherSlot == starter ? pitchCount : 0);
        player.usedStamina = uint8_t(card->useStamina);
        player.fatigue = uint8_t(card->fatigue);
    }
    return players;
}
}  // namespace Service::Cups
