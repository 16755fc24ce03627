#include "cardviews/lineup/manage/LineupManageTeamDeckUI.h"

#include "cards/teamdeck/TeamDeckListTBL.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/teamdeck/BuffStatItemUI.h"
#include "facts/decks/TeamDeckUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Lineup.h"
#include "texts/MatchOpening.h"
#include "texts/TeamManage.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/pictures/CardImages.h"
#include "ui/widgets/cards/UnitTeamDeckUI.h"

COMPONENT(LineupManageTeamDeckSlotUI)
COMPONENT(LineupManageTeamDeckUI)

namespace {
void TellDeckIsLost() {
    using namespace Manage::Utility;
    MessageBoxUI::Open(MsgType::Ok, GetStringFormat(Texts::deckTakenOff, GetString(Texts::oneOfYourTeamDecks)));
}
const int tellsOfLostDecks = TeamDeckUtility::onDeckLost().Add(TellDeckIsLost);
}  // namespace

void LineupManageTeamDeckSlotUI::Apply(const TeamDeckData& slot) {
    using Manage::Utility::GetString;
    if (slot != teamDeckInfo) Refresh();
    teamDeckInfo = slot;
    auto deck = slot.tblData();
    unitTeamDeck->Apply(slot.slotNum, deck, slot.isRequirementLock, slot.isContentsLock);
    UIUtil::SetActive(txtContent, slot.isContentsLock);
    UIUtil::SetActive(txtSlotName, !slot.isContentsLock);
    UIUtil::SetActive(txtSlotDesc, !slot.isContentsLock);
    UIUtil::SetText(txtSlotName,
                    deck ? deck->name : GetString(slot.isRequirementLock ? Texts::lockedSlot : Texts::emptySlot));
    UIUtil::SetText(txtSlotDesc, deck ? TeamDeckUtility::GetAppliedStringWithForm(deck->conditions)
                                      : GetString(Texts::noBonusInForce));

    goDetail->SetActive(bool(deck));
    if (deck)
        TeamDeckUtility::SetSlotImage(imgDetail, TeamDeck::SlotResourceType::Bottom, slot.slotNum);
    else
        TeamDeckUtility::SetDefaultSlotImage(imgDetail, TeamDeck::SlotResourceType::Bottom);
}

void LineupManageTeamDeckSlotUI::Refresh() { goStats->SetActive(false); }

void LineupManageTeamDeckSlotUI::OnClickDetailBox() {
    auto deck = teamDeckInfo.tblData();
    if (!deck) return;
    goStats->SetActive(!goStats->Active());
    if (goStats->Active()) buffStatItem->Apply(deck->statUnit() ? *deck->statUnit() : StatUnit());
}

void LineupManageTeamDeckUI::Apply(std::span<const TeamDeckData> slots) {
    for (size_t i = 0; i < teamDeckSlot.size(); ++i)
        teamDeckSlot[i]->Apply(i < slots.size() ? slots[i] : TeamDeckData{.slotNum = int(i) + 1});
}

void LineupManageTeamDeckUI::Refresh() {
    for (auto& slot : teamDeckSlot) slot->Refresh();
    togSubject->SetOn(false);
}

bool LineupManageTeamDeckUI::GetSelectSubject() const { return togSubject->isOn(); }

void LineupManageTeamDeckUI::OnApplyNoSelect(bool canSetUp) { btnSetup->SetInteractable(canSetUp); }

void LineupManageTeamDeckUI::OnClickSubject(bool isOn) {
    goCheckText->SetActive(isOn);
    onClickSubject(isOn);
}
