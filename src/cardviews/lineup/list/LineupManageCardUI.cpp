#include "cardviews/lineup/list/LineupManageCardUI.h"

#include "cards/utility/TextUtility.h"
#include "cardviews/card/PlayerCard.h"
#include "cardviews/lineup/LineupPlace.h"
#include "cardviews/lineup/LineupSwap.h"
#include "runtime/object/Reflect.h"
#include "texts/Lineup.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(LineupManageTeamDeckItemUI)
COMPONENT(LineupManageCardUI)

void LineupManageTeamDeckItemUI::Apply(const PlayerBase& card) {
    auto& decks = card.getTeamDecks();
    for (size_t slot = 0; slot < lights.size(); ++slot)
        lights[slot]->SetActive(slot < decks.size() && decks[slot].data);
}

void LineupManageCardUI::Apply(const LineupUI::SetInfo& info, const Shared<PlayerBase>& card, bool isUseTeamDeck) {
    detail = {.isMyPlayer = info.isMyPlayer, .isUseTab = info.isDetailBoxTab, .teamTID = info.teamTID};
    hasTeamDeck = card && isUseTeamDeck && teamDeckItem;
    Show(card);
    SetActiveTeamDeck(false);
    UIUtil::SetActive(goPlace, bool(card));
    UIUtil::SetActive(unitTeam, card && info.teamTID > 0);
    UIUtil::SetActive(
        goStarter, card && card->isPitcher() && info.starterPitcher >= 0 && card->slotIndex() == info.starterPitcher);
    CheckInValid();
    if (!card) return;
    if (goPlace) ShowPlace();
    if (txtDifference) {
        auto& source = info.changeInfo.changeSrcPlayer;
        UIUtil::SetActive(txtDifference, bool(source));
        if (source)
            LineupUI::ShowGain(txtDifference, LineupUI::InPlaceOf(*source, card)->overall() - source->overall(),
                               *source, Texts::overallDifference);
    }
    if (unitTeam && info.teamTID > 0) unitTeam->Apply(info.teamTID);
}

void LineupManageCardUI::SetCard() {
    BaseLineupCardUI::SetCard();
    if (hasTeamDeck) teamDeckItem->Apply(*playerBase);
}

void LineupManageCardUI::ShowPlace() {
    int number = LineupUI::OrderNumber(*playerBase);
    UIUtil::SetActive(txtBattingNo, number > 0);
    UIUtil::SetText(txtBattingNo, ToText(number));
    UIUtil::SetText(txtPosition, LineupUI::PlaceName(*playerBase));
    txtPosition->SetColorOption(LineupUI::IsOutOfPosition(*playerBase) ? ColorUnit::State::Custom0
                                                                       : ColorUnit::State::Normal);
}

void LineupManageCardUI::SetPicked(bool value) {
    SetSelect(value);
    if (txtBattingNo) txtBattingNo->SetColorOption(value ? ColorUnit::State::Custom0 : ColorUnit::State::Normal);
}

void LineupManageCardUI::SetActiveTeamDeck(bool value) { UIUtil::SetActive(teamDeckItem, value && hasTeamDeck); }

void LineupManageCardUI::SetLimit(int overall, int kind) {
    limitOVR = overall;
    limitKind = kind;
    CheckInValid();
}

bool LineupManageCardUI::isWithinLimits() const {
    return !playerBase || (playerBase->overall() > limitOVR && playerBase->cardKindTID() > limitKind);
}

void LineupManageCardUI::CheckInValid() {
    cardUI->SetBand(isWithinLimits() ? "" : Manage::Utility::GetString(Texts::notAllowed));
}
