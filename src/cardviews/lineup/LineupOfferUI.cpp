#include "cardviews/lineup/LineupOfferUI.h"

#include <ranges>

#include "cards/PlayerBase.h"
#include "cards/growth/GrowthRules.h"
#include "cards/teamdeck/LineupChangeSubject.h"
#include "cards/teamdeck/TeamDeckGradeTBL.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/lineup/LineupPlace.h"
#include "facts/club/BuffManager.h"
#include "facts/club/LineupOptimizer.h"
#include "facts/club/MyClubManager.h"
#include "facts/season/SeasonUtility.h"
#include "foundation/app/DataCenter.h"
#include "presentation/sound/AppSound.h"
#include "protocol/club/Lineup.h"
#include "runtime/object/Reflect.h"
#include "texts/AuctionPages.h"
#include "texts/Packs.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"

COMPONENT(LineupOfferUI)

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
}  // namespace

void LineupOfferUI::OnCreated() {
    lineupObserver = LineupChangeSubject::Inst().AddObserver(Bind(this, &LineupOfferUI::Refresh));
}

void LineupOfferUI::OnRemoved() { LineupChangeSubject::Inst().RemoveObserver(lineupObserver); }

void LineupOfferUI::Apply(std::vector<Shared<PlayerBase>> cards) {
    newCards = std::move(cards);
    card = newCards.size() == 1 ? newCards.front() : nullptr;
    Refresh();
}

bool LineupOfferUI::isOffering() const { return isActive() && button_PutIn->Active(); }

// Nobody plays on two cards, so that his other one is the first to go.
PlayerList LineupOfferUI::RivalsOf(const PlayerBase& newCard, const Roster& roster) const {
    if (roster.GetIncludeRosterType(newCard.cardUID) != RosterType::Inven) return {};
    auto isHe = [&](const PlayerBase& own) { return own.playerTID() == newCard.playerTID(); };
    PlayerList rivals = roster.GetPlayers(isHe, RosterType::Lineup);
    if (!rivals.empty()) return rivals;
    rivals = LineupUI::PlayersAt(roster, newCard.mainPosition());
    if (keepsRoles && newCard.isPitcher())
        std::erase_if(rivals, [&](auto& own) { return own->position() != newCard.mainPosition(); });
    return rivals;
}

// What his ratings bring stands against what the others lose of their bonus.
void LineupOfferUI::WeighDecks(Swap& swap, const Shared<PlayerBase>& newCard, const Roster& roster) {
    using Manage::Utility::GetStringFormat;
    PlayerList lineup = roster.GetMainRosterPlayers();
    std::ranges::replace(lineup, swap.rival, newCard);
    const auto members = TeamDeck::MembersOf(lineup);
    std::erase(lineup, newCard);
    int loss = 0;
    for (auto* deck : BuffManager::Decks().LostWith(members)) {
        const auto lower = TeamDeck::BestGrade(deck->uiGroup(), members);
        loss += BonusOf(*deck->tblData, lineup) - (lower ? BonusOf(*lower, lineup) : 0);
        if (!swap.deckChange.empty()) continue;
        const auto grade = lower ? TeamDeckGradeTBL::GetData(lower->grade) : Row<TeamDeckGradeTBLData>();
        swap.deckChange = grade ? GetStringFormat(Texts::deckBecomes, deck->name(), grade->gradeName)
                                : GetStringFormat(Texts::deckIsLost, deck->name());
    }
    swap.isTeamWeaker = loss > newCard->totalStat() - swap.rival->totalStat();
}

// For the weakest whom no deck needs. He can't join the lineup while the farm has him on another card.
LineupOfferUI::Swap LineupOfferUI::SwapFor(const Shared<PlayerBase>& newCard, const Roster& roster) const {
    const PlayerList rivals = RivalsOf(*newCard, roster);
    if (rivals.empty()) return {};
    Swap swap{.rival = rivals.front()};
    if (roster.IsDuplicate(RosterType::Storage, newCard->playerTID())) return swap;
    for (auto& own : rivals) {
        const int gain = newCard->overall() - own->overall();
        if (gain <= 0) break;
        Swap its{own, gain};
        WeighDecks(its, newCard, roster);
        if (its.deckChange.empty()) return its;
        if (swap.gain == 0) swap = std::move(its);
    }
    return swap;
}

void LineupOfferUI::ChooseBest(const Roster& roster) {
    if (card && roster.GetIncludeRosterType(card->cardUID) != RosterType::Lineup) card = nullptr;
    const PlayerList lineup = roster.GetMainRosterPlayers();
    if (lineup.empty()) return;
    auto overall = [](auto& own) { return own->overall(); };
    const int weakest = std::ranges::min(lineup | std::views::transform(overall));
    for (int most = 0; auto& newCard : newCards) {
        if (newCard->overall() - weakest <= most) continue;  // most of a big inventory is out at once
        const Swap its = SwapFor(newCard, roster);
        if (its.gain <= most || !its.deckChange.empty()) continue;
        most = its.gain;
        card = newCard;
    }
}

void LineupOfferUI::Refresh() {
    if (newCards.empty()) return;
    const Roster& roster = *DataCenter::Inst::myClubMgr->roster;
    if (newCards.size() > 1) ChooseBest(roster);
    const bool isInLineup = card && roster.GetIncludeRosterType(card->cardUID) == RosterType::Lineup;
    swap = card ? SwapFor(card, roster) : Swap();
    for (auto& text : {text_Name, text_Gain}) UIUtil::SetActive(text, swap.rival || isInLineup);
    UIUtil::SetActive(button_PutIn, swap.gain > 0);
    if (card) UIUtil::SetText(text_Name, card->name());
    if (!swap.deckChange.empty()) {
        UIUtil::SetText(text_Gain, swap.isTeamWeaker ? Texts::gainCostsDeck : Texts::gainChangesDeck, swap.gain,
                        swap.deckChange);
        text_Gain->SetColorOption(swap.isTeamWeaker ? ColorUnit::State::Custom1 : ColorUnit::State::Custom0);
    } else if (swap.rival)
        LineupUI::ShowGain(text_Gain, *card, *swap.rival, Texts::overallAgainstOwn);
    else if (isInLineup)
        UIUtil::SetText(text_Gain, Texts::playsForYou, LineupUI::PlaceName(*card));
}

// Whoever comes for the fifth starter may be an ace.
void LineupOfferUI::PutIntoRotation() const {
    const Roster& roster = *DataCenter::Inst::myClubMgr->roster;
    std::vector<int> farm;
    for (auto& own : roster.GetSubRosterPlayers()) farm.push_back(own->cardUID);
    Net::GProtocol::OnSend_R_MYCLUB_LINEUP_AUTOSETTING(
        LineupOptimizer::PutIn(card, swap.rival, roster.GetMainRosterPlayers(), MyClub::Utility::NextStarter()), farm);
}

void LineupOfferUI::OnClickPutIn() {
    using namespace Net::GProtocol;
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (swap.rival->position() == PlayerPosition::SP)
        PutIntoRotation();
    else
        OnSend_R_MYCLUB_LINEUP_REGIST_FROM_INVEN(swap.rival->cardUID, card->cardUID);
    onPutIn(*card);
}
