#include "cardviews/lineup/LineupOfferUI.h"

#include "cards/PlayerBase.h"
#include "cardviews/lineup/LineupPlace.h"
#include "facts/club/LineupOptimizer.h"
#include "facts/club/MyClubManager.h"
#include "facts/season/SeasonUtility.h"
#include "foundation/app/DataCenter.h"
#include "presentation/sound/AppSound.h"
#include "protocol/club/Lineup.h"
#include "runtime/object/Reflect.h"
#include "texts/Packs.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"

COMPONENT(LineupOfferUI)

void LineupOfferUI::OnCreated() {
    Follow(this, &LineupOfferUI::Refresh, MyClubManager::cardsChanged, MyClubManager::cardsGrown);
}

void LineupOfferUI::Apply(std::vector<Shared<PlayerBase>> cards) {
    newCards = std::move(cards);
    card = newCards.size() == 1 ? newCards.front() : nullptr;
    Refresh();
}

bool LineupOfferUI::isOffering() const { return isActive() && button_PutIn->Active(); }

LineupUI::Swap LineupOfferUI::SwapOf(const Shared<PlayerBase>& newCard, const Roster& roster) const {
    if (roster.GetIncludeRosterType(newCard->cardUID) != RosterType::Inven) return {};
    return LineupUI::SwapFor(newCard, roster, keepsRoles);
}

void LineupOfferUI::ChooseBest(const Roster& roster) {
    if (card && roster.GetIncludeRosterType(card->cardUID) != RosterType::Lineup) card = nullptr;
    for (int most = 0; auto& newCard : newCards) {
        const LineupUI::Swap its = SwapOf(newCard, roster);
        if (!its.isOffered || its.gain <= most || !its.deckChange.empty()) continue;
        most = its.gain;
        card = newCard;
    }
}

void LineupOfferUI::Refresh() {
    if (newCards.empty()) return;
    const Roster& roster = *DataCenter::Inst::myClubMgr->roster;
    if (newCards.size() > 1) ChooseBest(roster);
    const bool isInLineup = card && roster.GetIncludeRosterType(card->cardUID) == RosterType::Lineup;
    swap = card ? SwapOf(card, roster) : LineupUI::Swap();
    for (auto& text : {text_Name, text_Gain}) UIUtil::SetActive(text, swap.rival || isInLineup);
    UIUtil::SetActive(button_PutIn, swap.isOffered);
    if (card) UIUtil::SetText(text_Name, card->name());
    if (swap.rival)
        LineupUI::ShowSwap(text_Gain, swap);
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
