#include "lobby/shop/packs/LineupOfferUI.h"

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

COMPONENT(Shop::LineupOfferUI)

namespace Shop {
// Nobody plays on two cards, so that his other one is the first to go.
static Shared<PlayerBase> RivalOf(const PlayerBase& card, const Roster& roster) {
    auto isHe = [&](const PlayerBase& own) { return own.playerTID() == card.playerTID(); };
    const PlayerList others = roster.GetPlayers(isHe, RosterType::Lineup);
    return others.empty() ? LineupUI::WeakestAt(roster, card.mainPosition()) : others.front();
}

void LineupOfferUI::OnCreated() {
    lineupObserver = LineupChangeSubject::Inst().AddObserver(Bind(this, &LineupOfferUI::Refresh));
}

void LineupOfferUI::OnRemoved() { LineupChangeSubject::Inst().RemoveObserver(lineupObserver); }

void LineupOfferUI::Apply(const Shared<PlayerBase>& newCard) {
    card = newCard;
    Refresh();
}

void LineupOfferUI::Refresh() {
    if (!card) return;
    const Roster& roster = *DataCenter::Inst::myClubMgr->roster;
    const RosterType place = roster.GetIncludeRosterType(card->cardUID);
    rival = place == RosterType::Inven ? RivalOf(*card, roster) : nullptr;
    UIUtil::SetActive(text_Gain, rival || place == RosterType::Lineup);
    if (rival)
        LineupUI::ShowGain(text_Gain, *card, *rival, Texts::overallAgainstOwn);
    else if (place == RosterType::Lineup)
        UIUtil::SetText(text_Gain, Texts::playsForYou, LineupUI::PlaceName(*card));
    const bool isBetter = rival && card->overall() > rival->overall();
    const bool isOnFarm = roster.IsDuplicate(RosterType::Storage, card->playerTID());
    UIUtil::SetActive(button_PutIn, isBetter && !isOnFarm);
}

void LineupOfferUI::OnClickPutIn() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    Net::GProtocol::OnSend_R_MYCLUB_LINEUP_REGIST_FROM_INVEN(rival->cardUID, card->cardUID);
}
}  // namespace Shop
