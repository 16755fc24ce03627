#include "cardviews/lineup/LineupSwap.h"

#include <ranges>

#include "cards/PlayerBase.h"
#include "cards/Roster.h"
#include "cards/growth/GrowthRules.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/lineup/LineupPlace.h"
#include "facts/club/BuffManager.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/equipment/TeamOption.h"
#include "foundation/app/DataCenter.h"
#include "texts/AuctionPages.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"

namespace LineupUI {
namespace {
// Over all their main ratings, while the deck is in force.
int BonusOf(const TeamDeckListTBLData& deck, const PlayerList& cards) {
    const StatUnit* bonus = deck.statUnit();
    int sum = 0;
    for (auto& card : cards) {
        if (!bonus || !TeamDeck::GainsFrom(deck, TeamDeck::MemberOf(card.get()))) continue;
        for (PlayerStat rating : MyClub::Growth::MainStats(card->isPitcher())) sum += bonus->Get(rating);
    }
    return sum;
}

// Nobody plays on two cards, so that his other one is the first to go.
PlayerList RivalsOf(const PlayerBase& newCard, const Roster& roster, bool keepsRoles) {
    auto isHe = [&](const PlayerBase& own) { return own.playerTID() == newCard.playerTID(); };
    PlayerList rivals = roster.GetPlayers(isHe, RosterType::Lineup);
    if (!rivals.empty()) return rivals;
    rivals = PlayersAt(roster, newCard.mainPosition());
    if (keepsRoles && newCard.isPitcher())
        std::erase_if(rivals, [&](auto& own) { return own->position() != newCard.mainPosition(); });
    return rivals;
}

// What his ratings bring stands against what the others lose of their bonus.
void WeighDecks(Swap& swap, const Shared<PlayerBase>& newCard, const Roster& roster) {
    PlayerList lineup = roster.GetMainRosterPlayers();
    std::ranges::replace(lineup, swap.rival, newCard);
    const auto members = TeamDeck::MembersOf(lineup);
    std::erase(lineup, newCard);
    int loss = 0;
    for (auto* deck : BuffManager::Decks().LostWith(members)) {
        loss += BonusOf(*deck->tblData, lineup);
        if (swap.deckChange.empty())
            swap.deckChange = Manage::Utility::GetStringFormat(Texts::deckIsLost, deck->name());
    }
    swap.isTeamWeaker = loss > newCard->totalStat() - swap.rival->totalStat();
}
}  // namespace

Shared<PlayerBase> InPlaceOf(const PlayerBase& own, const Shared<PlayerBase>& newCard) {
    const MyClubManager& club = *DataCenter::Inst::myClubMgr;
    const bool plays = newCard->IsIncludeToRoster(+RosterType::Lineup);
    if (plays || !club.roster->FindCard(own.cardUID)) return newCard;
    auto there = newCard->MyClubPlayerClone();
    there->rosterNO = newCard->rosterNO;
    there->SetPosition(own.position());
    there->SetIndex(own.slotIndex());
    club.teamOption->ReSettingBuffs({there});
    there->MyClubAddStat(MyClub::PlayerStatus::TeamDeck,
                         BuffManager::Decks().BonusAfterChange(own.cardUID, TeamDeck::MemberOf(newCard.get())));
    return there;
}

// He can't join the lineup while the farm has him on another card.
Swap SwapFor(const Shared<PlayerBase>& newCard, const Roster& roster, bool keepsRoles) {
    const bool isOnFarm = roster.IsDuplicate(RosterType::Storage, newCard->playerTID());
    Swap best;
    for (auto& own : RivalsOf(*newCard, roster, keepsRoles)) {
        const auto there = InPlaceOf(*own, newCard);
        Swap its{.rival = own, .gain = there->overall() - own->overall()};
        its.isOffered = its.gain > 0 && !isOnFarm;
        if (its.isOffered) WeighDecks(its, there, roster);
        if (its.isOffered && its.deckChange.empty()) return its;
        if (!best.rival || (its.isOffered && !best.isOffered)) best = std::move(its);
    }
    return best;
}

void ShowSwap(const Ref<UILabel>& label, const Swap& swap, Names decks) {
    using enum ColorUnit::State;
    if (swap.deckChange.empty()) return ShowGain(label, swap.gain, *swap.rival, Texts::overallAgainstOwn);
    const int text = decks == Names::Short ? Texts::gainWeakensDeck
                     : swap.isTeamWeaker   ? Texts::gainCostsDeck
                                           : Texts::gainChangesDeck;
    UIUtil::SetText(label, text, swap.gain, swap.deckChange);
    label->SetColorOption(swap.isTeamWeaker ? Custom1 : Custom0);
}
}  // namespace LineupUI
