#include "service/championship/MatchRoom.h"

#include "cards/tables/TeamListTBL.h"
#include "runtime/base/Random.h"
#include "service/account/Experience.h"
#include "service/account/Looks.h"
#include "service/matches/MatchRewardTBL.h"
#include "service/missions/Missions.h"

namespace Service::Cups {
using Duel::away, Duel::home, Duel::Side;

namespace {
Random& Luck() { return Random::Stream("cups"); }

Tally TallyOf(const Duel::Scorebook& book, Side side) {
    using enum BatterRecordType;
    Tally tally{book.score(side), book.CountOf(side, Homerun), 0,
                book.CountOf(Other(side), Duel::Pitching::PStrikeOut)};
    for (auto hit : {Hit1, Hit2, Hit3, Homerun}) tally.hits += book.CountOf(side, hit);
    return tally;
}

// A match that was level is decided all the same, so nothing is paid as a draw.
int ExpFor(int innings, bool hasWon) {
    auto reward = MatchRewardTBL::GetData(innings);
    return !reward ? 0 : hasWon ? reward->winExp : reward->loseExp;
}
}  // namespace

MatchRoom::MatchRoom(Server& server, int inningTID, Party top, Party bottom)
    : ClubRoom(PlayTypeSettingTBL::GetData(
                   PlayTypeSettingTBL::ConvertPlayType(ChampionshipInningOptionTBL::GetData(inningTID)->inning)),
               Luck()),
      server(server),
      parties{std::move(top), std::move(bottom)} {
    for (Party& party : parties) {
        party.name =
            server.store.Value<std::string>("SELECT name FROM account WHERE id = ?", party.account).value_or("");
        party.emblemTID = Looks::Worn(server.store, party.account, Looks::Kind::Emblem);
    }
    stadiumTID = TeamListTBL::GetData(parties[home].team.told.teamTID)->teamGround;
}

bool MatchRoom::IsAway(int64_t account) const {
    return std::ranges::any_of(parties, [=](auto& party) { return party.account == account && party.isAway; });
}

void MatchRoom::DescribeClubs(Net::E_NETWORKMATCH_MATCH_ENTER_MYCLUB& told) const {
    for (Side side : {away, home}) {
        const Party& party = parties[side];
        const Net::CHAMP_TEAM& team = party.team.told;
        auto& entry = told.teams[side];
        entry.userID = int(party.account);
        entry.teamName = party.name;
        entry.emblemTID = party.emblemTID;
        entry.teamTID = team.teamTID;
        entry.starter = uint8_t(starter);
        entry.pitchCount = pitchCount;
        // The look of each, and what it does: they have one number.
        entry.wear = {.uniformTID = team.uniform.effectTID,
                      .uniformEffectTID = team.uniform.effectTID,
                      .patchEffectTID = team.patch.effectTID};
        told.players[side] = party.team.Enter(starter, pitchCount);
        for (auto& member : team.staff) told.staff[side].push_back({member.kind, member.uniqueID, member.grade});
        for (auto& slot : party.team.decks) told.decks[side].push_back({slot.slotNumber, slot.isOpen, slot.deckTID});
    }
}

void MatchRoom::Begin(Duel::Room& room) {
    Net::BothSides<Duel::Squad> squads;
    for (Side side : {away, home})
        squads[side] = {int(parties[side].account), parties[side].team.Enter(starter, pitchCount), starter, pitchCount};
    const bool isTieBreaking = rule->playRuleType() == PlayRuleType::TieBreaking;
    room.Play({rule->startInning, rule->endInning, isTieBreaking, true}, squads,
              [this](const Duel::LiveMatch::Result& result) { OnEnd(result); });
}

void MatchRoom::OnEnd(const Duel::LiveMatch::Result& result) {
    const Outcome outcome{TallyOf(result.book, away), TallyOf(result.book, home)};
    for (Side side : {away, home}) {
        if (result.hasLeft[side]) continue;
        server.As(parties[side].account, [&](Session& player) {
            const bool hasWon = IsTopWinner(outcome) == (side == away);
            const int exp = ExpFor(rule->innings, hasWon);
            parties[side].pay = {Experience::Add(player, exp), {{Net::MATCH_REWARD::expForResult, exp}}};
            Missions::Count(player, MissionType::PlayInCup);
            Missions::Count(player, MissionType::WinInCup, hasWon);
        });
    }
    Book(outcome);
}
}  // namespace Service::Cups
