#pragma once
#include "club/market/trade/RecruitTradeData.h"
#include "ui/UIBase.h"

class MyClubRecruitTradeOptionItemUI;
class UnitPoolUI;

// What may come of a trade, by class and then by kind, and what the player can ask for.
class MyClubRecruitTradeOptionUI : public UIBase {
public:
    void Init() override;
    void Apply(const MyClub::RecruitTradeData& prepared);
    void SetHasCards(bool value);               // without any it says where cards come from
    void ResetClass() { curClassCardTID = 0; }  // other cards are given

    Action<int> onOptionChange;  // 0 for none

private:
    void ShowClasses();
    void SelectClass(int classTID);
    void ShowKinds();

    std::vector<Ref<MyClubRecruitTradeOptionItemUI>> uiOptions;
    Ref<SceneObject> go_SpeicialGroup, go_ExpectEmpty, go_ExpectLayout, go_Choose, go_NoCard;
    Ref<UnitPoolUI> unit_ClassScroll, unit_KindScroll;
    MyClub::RecruitTradeData trade;  // as it is shown
    MyClub::TradeOdds classes;
    int curClassCardTID = 0;

    FIELDS(UIBase, uiOptions, go_SpeicialGroup, go_ExpectEmpty, go_ExpectLayout, go_Choose, go_NoCard, unit_ClassScroll,
           unit_KindScroll)
};
