#include "club/market/trade/MyClubRecruitTradeOptionUI.h"

#include "cards/tables/PlayerDefineClassTBL.h"
#include "cards/tables/PlayerDefineKindTBL.h"
#include "club/market/trade/MyClubRecruitTradeExpectItemUI.h"
#include "club/market/trade/MyClubRecruitTradeOptionItemUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitPoolUI.h"

COMPONENT(MyClubRecruitTradeOptionUI)

namespace {
using namespace MyClub::Utility;

template <class NameOfRow>
void ShowChances(UnitPoolUI& list, const MyClub::TradeOdds& odds, NameOfRow nameOf) {
    auto likeliest = std::ranges::max_element(odds, {}, &MyClub::TradeChance::prob);
    list.ClearItem();
    for (auto& chance : odds)
        list.AddItem<MyClubRecruitTradeExpectItemUI>()->Apply(nameOf(chance.TID), chance.prob, &chance == &*likeliest);
}
}  // namespace

void MyClubRecruitTradeOptionUI::Init() {
    for (auto& option : uiOptions) option->onClick = Bind(this, [this](int tid) { onOptionChange(tid); });
}

void MyClubRecruitTradeOptionUI::SetHasCards(bool value) {
    UIUtil::SetActive(go_Choose, value);
    UIUtil::SetActive(go_NoCard, !value);
}

void MyClubRecruitTradeOptionUI::Apply(const MyClub::RecruitTradeData& prepared) {
    trade = prepared;
    const bool isSpecial = trade.isSpecialTrade();
    for (int tid = 1; auto& option : uiOptions) {
        option->Apply(tid, tid == trade.currentOption, trade.isAbleOptionChange());
        ++tid;
    }
    UIUtil::SetActive(go_SpeicialGroup, isSpecial);
    classes = {};
    if (trade.isAbleTrade())
        classes = isSpecial ? GetSpecialTradeClassProb(trade.sources)
                            : GetNormalTradeClassProb(CalcTradePoint(trade.sources));
    UIUtil::SetActive(go_ExpectEmpty, classes.empty());
    UIUtil::SetActive(go_ExpectLayout, !classes.empty());
    if (!classes.empty()) ShowClasses();
}

void MyClubRecruitTradeOptionUI::ShowClasses() {
    ShowChances(*unit_ClassScroll, classes, [](int tid) { return PlayerDefineClassTBL::GetData(tid)->name; });
    for (int i = 0; auto& chance : classes)
        unit_ClassScroll->FindItem<MyClubRecruitTradeExpectItemUI>(i++)->onClick = Bind(this, [this, tid = chance.TID] {
            AppSound::PlayUISound(UIEffectSound::Select);
            SelectClass(tid);
        });
    const bool isThere = std::ranges::count(classes, curClassCardTID, &MyClub::TradeChance::TID);
    SelectClass(isThere ? curClassCardTID : classes[0].TID);
}

void MyClubRecruitTradeOptionUI::SelectClass(int classTID) {
    curClassCardTID = classTID;
    for (int i = 0; auto& chance : classes)
        unit_ClassScroll->FindItem<MyClubRecruitTradeExpectItemUI>(i++)->SetSelected(chance.TID == classTID);
    ShowKinds();
}

void MyClubRecruitTradeOptionUI::ShowKinds() {
    auto kinds = trade.isSpecialTrade() ? GetSpecialTradeKindProb(trade.sources, curClassCardTID)
                                        : GetNormalTradeKindProb(CalcTradePoint(trade.sources), curClassCardTID);
    ShowChances(*unit_KindScroll, kinds, [](int tid) { return PlayerDefineKindTBL::GetData(tid)->name; });
}
