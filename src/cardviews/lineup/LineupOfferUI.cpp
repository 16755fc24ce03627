#include "cardviews/lineup/LineupOfferUI.h"

#include "cards/PlayerBase.h"
#include "cards/teamdeck/LineupChangeSubject.h"
#include "cardviews/lineup/LineupPlace.h"
#include "facts/club/MyClubManager.h"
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
// Nobody plays on two cards, so that his other one is the first to go.
Shared<PlayerBase> RivalOf(const PlayerBase& card, const Roster& roster) {
    if (roster.GetIncludeRosterType(card.cardUID) != RosterType::Inven) return nullptr;
    auto isHe = [&](const PlayerBase& own) { return own.playerTID() == card.playerTID(); };
    const PlayerList others = roster.GetPlayers(isHe, RosterType::Lineup);
    return others.empty() ? LineupUI::WeakestAt(roster, card.mainPosition()) : others.front();
}

// 0 for who wouldn't better the lineup, or can't join it because the farm has him on another card.
int GainOf(const PlayerBase& card, const Roster& roster) {
    const auto rival = RivalOf(card, roster);
    if (!rival || roster.IsDuplicate(RosterType::Storage, card.playerTID())) return 0;
    return std::max(0, card.overall() - rival->overall());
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

void LineupOfferUI::ChooseBest(const Roster& roster) {
    auto gain = [&](auto& newCard) { return GainOf(*newCard, roster); };
    const auto best = std::ranges::max_element(newCards, {}, gain);
    if (gain(*best) > 0)
        card = *best;
    else if (card && roster.GetIncludeRosterType(card->cardUID) != RosterType::Lineup)
        card = nullptr;
}

void LineupOfferUI::Refresh() {
    if (newCards.empty()) return;
    const Roster& roster = *DataCenter::Inst::myClubMgr->roster;
    if (newCards.size() > 1) ChooseBest(roster);
    const bool isInLineup = card && roster.GetIncludeRosterType(card->cardUID) == RosterType::Lineup;
    rival = card ? RivalOf(*card, roster) : nullptr;
    for (auto& text : {text_Name, text_Gain}) UIUtil::SetActive(text, rival || isInLineup);
    UIUtil::SetActive(button_PutIn, card && GainOf(*card, roster) > 0);
    if (card) UIUtil::SetText(text_Name, card->name());
    if (rival)
        LineupUI::ShowGain(text_Gain, *card, *rival, Texts::overallAgainstOwn);
    else if (isInLineup)
        UIUtil::SetText(text_Gain, Texts::playsForYou, LineupUI::PlaceName(*card));
}

void LineupOfferUI::OnClickPutIn() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    Net::GProtocol::OnSend_R_MYCLUB_LINEUP_REGIST_FROM_INVEN(rival->cardUID, card->cardUID);
    onPutIn(*card);
}
