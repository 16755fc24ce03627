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
POPUP(TodayMatchRewardListPopupUI, 58, Popup::Page, 950, UIResc(14021))

void TodayMatchRewardListPopupUI::Open() {
    MainUI::Open<TodayMatchRewardListPopupUI>(UI::TodayMatchRewardListPopupUI)->Apply();
}

void TodayMatchRewardListPopupUI::Close() { MainUI::InactiveUI(UI::TodayMatchRewardListPopupUI); }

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
