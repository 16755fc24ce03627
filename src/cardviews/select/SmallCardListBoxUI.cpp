#include "cardviews/select/SmallCardListBoxUI.h"

#include <numeric>

#include "cards/utility/TextUtility.h"
#include "cardviews/card/CardUtility.h"
#include "cardviews/card/PlayerCard.h"
#include "cardviews/detail/PlayerDetailBoxUI.h"
#include "cardviews/lineup/CardFilter.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Dropdown.h"
#include "runtime/ui/Text.h"
#include "texts/CardDetail.h"
#include "texts/CardPicks.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/frames/PopupFrameUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(SmallCardListBoxItemUI)
COMPONENT(SmallCardListBoxUI)
POPUP(SmallCardListBoxUI, 88, Popup::Page, 920, UIResc(1004))

using LineupUI::InvenFilter;

namespace {
std::string TextOr(int stringID, const std::string& otherwise = {}) {
    return stringID > 0 ? AppString::GetString(stringID) : otherwise;
}

// Who can't be taken says why.
bool TellsWhyNot(const SmallCardListBoxUI::SetInfo& setInfo, const PlayerBase& card) {
    const int whyNot = setInfo.ObstacleTo(card).msgNo;
    if (whyNot) MessageBoxUI::Open(MsgType::Ok, whyNot);
    return whyNot;
}
}  // namespace

bool SmallCardListBoxUI::SetInfo::IsPicked(const PlayerBase& card) const {
    return std::ranges::any_of(selectList, [&](auto& picked) { return picked->cardUID == card.cardUID; });
}

SmallCardListBoxUI::SetInfo::Pick SmallCardListBoxUI::SetInfo::Tap(const Shared<PlayerBase>& card) {
    if (std::erase_if(selectList, [&](auto& picked) { return picked->cardUID == card->cardUID; }) > 0)
        return Pick::PutBack;
    bool isFull = int(selectList.size()) >= selectCount;
    if (isSelMove) {
        if (isFull && !selectList.empty()) selectList.pop_back();
    } else {
        if (onIsSelectable && !onIsSelectable(card)) return Pick::Vetoed;
        if (isFull) return Pick::Full;
    }
    selectList.push_back(card);
    return Pick::Taken;
}

PlayerList SmallCardListBoxUI::SetInfo::Listed() const {
    auto filter = InvenFilter(currentFilter);
    PlayerList cards = lstPlayerBase;
    std::erase_if(cards, [&](auto& card) {
        return !card ||
               (isUseFilter && !(LineupUI::PassesFilter(*card, filter) && (isMyPlayer || card->cardTradeable)));
    });
    // Of those who feel alike the best come first either way: they are the ones worth helping.
    bool byCondition = currentSort == sortByCondition;
    int way = isSortDesc ? -1 : 1, wayOfOverall = byCondition ? -1 : way;
    std::ranges::stable_sort(cards, {}, [&](const Shared<PlayerBase>& card) {
        int value = byCondition ? +card->conditionState() : LineupUI::SortValue(*card, filter, currentSort);
        return std::tuple(way * value, wayOfOverall * card->overall(), -card->cardTID());
    });
    return cards;
}

Ref<SmallCardListBoxUI> SmallCardListBoxUI::Open(SetInfo setInfo) {
    auto box = MainUI::Open<SmallCardListBoxUI>(UI::SmallCardListBoxUI);
    if (!box) return {};
    box->setInfo = std::move(setInfo);
    box->Apply();
    return box;
}

void SmallCardListBoxUI::Close() {
    if (auto box = MainUI::GetUI<SmallCardListBoxUI>(UI::SmallCardListBoxUI); box && box->isActive()) box->ClosePopup();
}

void SmallCardListBoxUI::Init() {
    auto listAgain = [this] { unitScroll->FillAgain(Bind(this, &SmallCardListBoxUI::ApplyScroll)); };
    Follow(this, listAgain, MyClubManager::cardsGrown);
}

// Whom he has just helped he means to keep, so he chooses anew among the others.
void SmallCardListBoxUI::OnLifted(const Shared<PlayerBase>& card) {
    std::erase(setInfo.lstPlayerBase, card);
    setInfo.selectList.clear();
    ApplyCount();
}

void SmallCardListBoxUI::Apply() {
    frameUI->SetTitle(TextOr(setInfo.titleNo));
    UIUtil::SetText(txtEmpty, TextOr(setInfo.emptyMsgNo));
    UIUtil::SetButtonName(button_Select, TextOr(setInfo.okNo, setInfo.okMgs));
    UIUtil::SetText(txtDesc, setInfo.descMsg);
    UIUtil::SetActive(txtDesc, !setInfo.isUseFilter);
    UIUtil::SetActive(go_FilterAndSort, setInfo.isUseFilter);
    isFilling = true;
    dropdown_Filter->SetOptions(LineupUI::FilterNames());
    dropdown_Filter->SetValue(setInfo.currentFilter);
    isFilling = false;
    ApplySort();
    ApplyCount();
    ApplyScroll();
}

void SmallCardListBoxUI::ApplySort() {
    auto filter = InvenFilter(setInfo.currentFilter);
    sortKeys.resize(size_t(LineupUI::SortCount(filter)));
    std::iota(sortKeys.begin(), sortKeys.end(), 0);
    sortKeys.push_back(sortByCondition);

    std::vector<std::string> options;
    for (int key : sortKeys)
        options.push_back(Manage::Utility::GetStringFormat(
            setInfo.isSortDesc ? Texts::highestFirst : Texts::lowestFirst,
            key == sortByCondition ? TextOr(Texts::conditionOfCard) : LineupUI::SortName(filter, key)));
    auto chosen = std::ranges::find(sortKeys, setInfo.currentSort);
    isFilling = true;
    dropdown_Srot->SetOptions(options);
    dropdown_Srot->SetValue(chosen == sortKeys.end() ? 0 : int(chosen - sortKeys.begin()));
    isFilling = false;
}

void SmallCardListBoxUI::ApplyScroll() {
    constexpr size_t inRow = SmallCardListBoxItemUI::cardsInRow;
    scrollList = setInfo.Listed();
    Card::Utility::InActiveNewCardState(scrollList);
    UIUtil::SetActive(go_Empty, scrollList.empty());
    unitScroll->ShowList<SmallCardListBoxItemUI>(int((scrollList.size() + inRow - 1) / inRow),
                                                 Bind(this, &SmallCardListBoxUI::FillRow));
}

void SmallCardListBoxUI::FillRow(SmallCardListBoxItemUI& row, int index) {
    row.index = index;
    for (size_t at = size_t(index) * row.cardUIs.size(); auto& cardUI : row.cardUIs) {
        Shared<PlayerBase> card = at < scrollList.size() ? scrollList[at++] : nullptr;
        cardUI->SetPlayer(card, setInfo.isMyPlayer);
        cardUI->SetSelected(card && setInfo.IsPicked(*card));
        cardUI->SetBand(card ? TextOr(setInfo.ObstacleTo(*card).wordNo) : "");
        if (cardUI->onClickCard.Count() > 0) continue;
        cardUI->onClickCard.Set(Bind(this, &SmallCardListBoxUI::OnCardSelect));
        cardUI->onLongPress.Set(Bind(this, &SmallCardListBoxUI::OnLongClickCard));
    }
}

void SmallCardListBoxUI::RefreshRows() {
    for (auto& child : unitScroll->content()->object().children())
        if (auto row = child->Get<SmallCardListBoxItemUI>(); row && row->isActive()) FillRow(*row, row->index);
}

void SmallCardListBoxUI::ApplyCount() {
    constexpr int plain = 1, atZero = 5;  // colours of the skin
    int picked = int(setInfo.selectList.size());
    int count = setInfo.isLessCounting ? setInfo.selectCount - picked : picked;
    UIUtil::SetActive(txtCount, setInfo.isCountView);
    UIUtil::SetText(txtCount, TextOr(setInfo.countMsgNo), count);
    UIUtil::SetColor(txtCount, count < 1 ? atZero : plain);
    UIUtil::SetButtonEnabled(button_Select, picked > 0);
}

void SmallCardListBoxUI::OnCardSelect(const Shared<PlayerBase>& card) {
    using enum SetInfo::Pick;
    SetInfo::Pick pick = setInfo.Tap(card);
    if (pick == Full)
        MessageBoxUI::Open({.msgType = MsgType::Ok,
                            .msg = setInfo.errorMsg.empty() ? TextOr(setInfo.errorMsgNo) : setInfo.errorMsg,
                            .title = TextOr(setInfo.errorTitleNo)});
    if (pick == Full || pick == Vetoed) return;
    AppSound::PlayUISound(pick == Taken ? UIEffectSound::Select : UIEffectSound::UnSelect);
    RefreshRows();
    ApplyCount();
}

void SmallCardListBoxUI::OnLongClickCard(const Shared<PlayerBase>& card) {
    PlayerDetailBoxUI::Open(
        {.isMyPlayer = setInfo.isMyPlayer, .pBase = card, .onLifted = Bind(this, [this, card] { OnLifted(card); })});
}

void SmallCardListBoxUI::OnClickFilter(int index) {
    if (isFilling) return;
    setInfo.currentFilter = index;
    setInfo.currentSort = 0;
    ApplySort();
    ApplyScroll();
}

void SmallCardListBoxUI::OnClickSort(int index) {
    if (isFilling) return;
    setInfo.currentSort = sortKeys.at(size_t(index));
    ApplyScroll();
}

void SmallCardListBoxUI::OnClickOK() {
    if (setInfo.selectList.empty() || TellsWhyNot(setInfo, *setInfo.selectList.back())) return;
    setInfo.onOk(setInfo.selectList);
    ClosePopup();
    AppSound::PlayUISound(UIEffectSound::Ok);
}

void SmallCardListBoxUI::ClosePopup() {
    Card::Utility::MarkNewCardsSeen();
    SetActive(false);
    setInfo.onClose();
}
