#include "match/derby/DerbyTrial.h"

#include "cards/PlayerFactory.h"
#include "facts/season/events/HRDerby.h"
#include "facts/season/tables/SeasonHomerunDefineTBL.h"
#include "match/data/Exhibition.h"

namespace Match {
namespace {
Shared<PlayerBase> StrongestOf(const TeamInfo& team) {
    Shared<PlayerBase> strongest;
    for (auto& card : team.players) {
        const bool isStarting = card && !card->isPitcher() && card->batterIndex >= 0 && card->batterIndex < 9;
        if (isStarting && (!strongest || card->GetStat(PlayerStat::B_Power) > strongest->GetStat(PlayerStat::B_Power)))
            strongest = card;
    }
    return strongest;
}

void PutOnMound(TeamInfo& team, int cardTID) {
    auto pitcher = PlayerFactory::BuildNewCard(cardTID, PlayerPosition::SP, team.starter);
    for (auto& card : team.players)
        if (pitcher && card && card->pitcherIndex == team.starter) card = pitcher;
}
}  // namespace

Shared<DataManager> DescribeDerbyTrial(uint64_t seed) {
    Exhibition clubs = Exhibition::OfSeed(seed);
    clubs.module = PlayModuleType::HomerunDerby;
    clubs.isAwayUser = true;
    auto match = clubs.Describe();
    PutOnMound(*match->teamMgr.homeTeam(), SeasonHomerunDefineTBL::GetData(SeasonHomerunDefine::PitcherUID));

    constexpr int onlyRound = 1;
    match->hrDerby = MakeShared<HRDerby>(onlyRound);
    match->hrDerby->seed = seed;
    match->hrDerby->info.Reset(HRDerbyStatus::Playing);
    match->hrDerby->rounds.AddRound(onlyRound, 1, 1, 2);
    for (int number = 1; auto& team : {match->teamMgr.awayTeam(), match->teamMgr.homeTeam()}) {
        HRDerbyPlayer slugger(StrongestOf(*team), number++, team->teamTID, team->myTeam);
        match->hrDerby->rounds.SetPlayer(match->hrDerby->players.AddPlayer(slugger));
    }
    return match;
}
}  // namespace Match
