#include "club/growth/enhance/EnhanceCardListBoxUI.h"

#include <algorithm>

#include "cards/Roster.h"
#include "cards/club/MyClubInfo.h"
#include "cardviews/card/CardUtility.h"
#include "cardviews/lineup/inven/InvenLineupCardSetUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Dropdown.h"
#include "texts/Enhance.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/frames/PopupFrameUI.h"
#include "ui/style/UILabel.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(EnhanceCardListBoxUI)
POPUP(EnhanceCardListBoxUI, 89, Popup::Page, 920, UIResc(10074))

namespace {
constexpr int cardsInListRow = 8;

bool IsListFilter(const EnhanceCardListBoxUI::SetInfo& setInfo, int index) {
    return index >= 1 && index <= (setInfo.isExpectFilter ? 1 : +RosterType::Max);
}

std::string TextOrNone(int stringID) { return stringID > 0 ? AppString::GetString(stringID) : std::string(); }
}  // namespace

PlayerList EnhanceCardListBoxUI::SetInfo::GetShownCards() const {
    auto cards = lstPlayerBase;
    if (isUseFilter && IsListFilter(*this, currentFilter))
        std::erase_if(cards, [this](auto& card) {
            return roster->GetIncludeRosterType(card->cardUID) != RosterType(currentFilter - 1);
        });
    std::ranges::stable_sort(cards, std::greater(), [](auto& card) {
        return std::tuple(card->overall(), card->cardTID(), card->myClubInfo ? card->myClubInfo->enhance.point : 0);
    });
    return cards;
}

Ref<EnhanceCardListBoxUI> EnhanceCardListBoxUI::Open(SetInfo setInfo) {
    auto box = MainUI::Open<EnhanceCardListBoxUI>(UI::EnhanceCardListBoxUI);
    if (!box) return {};
    box->setInfo = std::move(setInfo);
    box->Apply();
    return box;
}

void EnhanceCardListBoxUI::Close() {
    if (auto box = MainUI::GetUI<EnhanceCardListBoxUI>(UI::EnhanceCardListBoxUI)) box->ClosePopup();
}

void EnhanceCardListBoxUI::Apply() {
    frameUI->SetTitle(setInfo.titleNo);
    UIUtil::SetText(txtEmpty, TextOrNone(setInfo.emptyMsgNo));
    UIUtil::SetText(txtTooltip, TextOrNone(setInfo.tooltipMsgNo));
    UIUtil::SetText(txtDesc, setInfo.isUseFilter ? "" : setInfo.descMsg);
    UIUtil::SetButtonName(button_Select, setInfo.okNo > 0 ? AppString::GetString(setInfo.okNo) : setInfo.okMgs);

    std::vector<std::string> filters;
    for (int i = 0; i < setInfo.maxFilterCount; ++i) filters.push_back(GetFilterName(i));
    int filter = setInfo.currentFilter;  // new options may move the dropdown
    dropdown_Filter->SetOptions(filters);
    dropdown_Filter->SetValue(setInfo.currentFilter = filter);
    UIUtil::SetActive(dropdown_Filter, setInfo.isUseFilter);
    ApplyList();
    ApplyPick();
}

std::string EnhanceCardListBoxUI::GetFilterName(int index) const {
    return index == 0 || IsListFilter(setInfo, index) ? AppString::GetString(Texts::allCards + index) : "-";
}

void EnhanceCardListBoxUI::ApplyList() {
    scrollList = setInfo.GetShownCards();
    Card::Utility::InActiveNewCardState(scrollList);
    UIUtil::SetActive(go_Empty, scrollList.empty());
    unitScroll->ShowList<InvenLineupCardSetUI>((int(scrollList.size()) + cardsInListRow - 1) / cardsInListRow,
                                               Bind(this, &EnhanceCardListBoxUI::UpdateItems));
}

void EnhanceCardListBoxUI::UpdateItems(InvenLineupCardSetUI& row, int index) {
    row.Apply(scrollList, picked(), 0, index * cardsInListRow);
    row.onSelectPlayer = Bind(this, &EnhanceCardListBoxUI::OnCardSelect);
}

PlayerList EnhanceCardListBoxUI::picked() const {
    return setInfo.selectPlayer ? PlayerList{setInfo.selectPlayer} : PlayerList();
}

void EnhanceCardListBoxUI::ApplyPick() {
    auto cards = picked();
    for (int i = 0; i < unitScroll->count(); ++i) unitScroll->FindItem<InvenLineupCardSetUI>(i)->SetSelect(cards);
    UIUtil::SetButtonEnabled(button_Select, !cards.empty());

    UIUtil::SetActive(txtCount, setInfo.isCountView && setInfo.countMsgNo > 0);
    if (!txtCount->object().Active()) return;
    int count = setInfo.isLessCounting ? setInfo.selectCount - int(cards.size()) : int(cards.size());
    UIUtil::SetText(txtCount, setInfo.countMsgNo, count);
    txtCount->SetColorOption(count < 1 ? ColorUnit::State::Custom0 : ColorUnit::State::Normal);
}

void EnhanceCardListBoxUI::OnCardSelect(const Shared<PlayerBase>& card) {
    bool wasPicked = setInfo.selectPlayer && setInfo.selectPlayer->cardUID == card->cardUID;
    setInfo.selectPlayer = wasPicked ? nullptr : card;
    AppSound::PlayUISound(UIEffectSound::UnSelect);
    ApplyPick();
}

void EnhanceCardListBoxUI::OnClickFilter(int index) {
    if (setInfo.currentFilter != index) {
        setInfo.currentFilter = index;
        ApplyList();
    }
}

void EnhanceCardListBoxUI::OnClickOK() {
    setInfo.onOk(setInfo.selectPlayer);
    ClosePopup();
    AppSound::PlayUISound(UIEffectSound::Ok);
}

void EnhanceCardListBoxUI::ClosePopup() {
    Card::Utility::MarkNewCardsSeen();
    setInfo.onClose();
    SetActive(false);
}
