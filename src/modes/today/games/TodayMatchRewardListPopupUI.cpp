#include "modes/today/games/TodayMatchRewardListPopupUI.h"

#include "facts/today/TodayModeManager.h"
#include "facts/today/TodayModeTables.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/TodayGames.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"
#include "ui/widgets/UnitPoolUI.h"

COMPONENT(TodayMatchRewardListPopupUI)
COMPONENT(TodayMatchRewardLisItemUI)

void TodayMatchRewardListPopupUI::Open() {
    constexpr int window = 14021, depth = 950;
    MainUI::ActiveUI<TodayMatchRewardListPopupUI>(UI::TodayMatchRewardListPopupUI, UIResc(window), depth)->Apply();
}

void TodayMatchRewardListPopupUI::Close() { MainUI::InactiveUI(UI::TodayMatchRewardListPopupUI); }

bool TodayMatchRewardListPopupUI::Shuts() {
    Close();
    return true;
}

void TodayMatchRewardListPopupUI::Apply() {
    const int count = DataCenter::Inst::todayMgr->live.matchPredictMgr.predictCount();
    rows->ClearItem();
    for (auto& row : TodayModeLivePredictRewardTBL::GetDatas())
        rows->AddItem<TodayMatchRewardLisItemUI>()->Apply(row, row.predictHit_Result == count);
    UIUtil::SetText(label_predictCount, Texts::gamesCalled, count);
}

void TodayMatchRewardLisItemUI::Apply(const TodayModeLivePredictRewardData& row, bool isCurrent) {
    UIUtil::SetText(label_Mission, Texts::callsMadeToday, row.tID);
    UIUtil::SetText(label_ResultRate, Texts::percentMakeIt, row.resultRate);
    UIUtil::SetActive(sprite_Active, isCurrent);
    itemUI->Apply(row.rewardItemTID, row.rewardCount, UnitItemUI::NameType::NAMExCOUNT);
}
