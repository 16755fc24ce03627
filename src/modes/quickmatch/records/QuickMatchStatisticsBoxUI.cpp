#include "modes/quickmatch/records/QuickMatchStatisticsBoxUI.h"

#include "facts/quickmatch/QuickMatchManagerX.h"
#include "facts/quickmatch/QuickMatchStatisticsTBL.h"
#include "foundation/app/DataCenter.h"
#include "foundation/resources/UIResc.h"
#include "modes/quickmatch/records/QuickMatchStatisticsItemUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/MatchResults.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(QuickMatchStatisticsBoxUI)
POPUP(QuickMatchStatisticsBoxUI, 39, Popup::Page, 920, UIResc(12028))

void QuickMatchStatisticsBoxUI::Open(DateTime refreshTime) {
    auto box = MainUI::Open<QuickMatchStatisticsBoxUI>(UI::QuickMatchStatisticsBoxUI);
    if (!box) return;
    box->refreshTime = refreshTime;
    box->toggle_Total->SetOn(true);
    box->Apply();
}

void QuickMatchStatisticsBoxUI::Close() { MainUI::InactiveUI(UI::QuickMatchStatisticsBoxUI); }

void QuickMatchStatisticsBoxUI::Init() { uiScrollRect->Init(); }

void QuickMatchStatisticsBoxUI::Apply() {
    auto& info = DataCenter::QuickMatchManagerX::Get().statisticInfo;
    auto& statistic = toggle_Total->isOn() ? info.total : info.my;
    uiScrollRect->RemoveAll();
    for (int type = 0; statistic && type < QuickMatchStatisticsTBL::GetMaxIndex(); ++type)
        uiScrollRect->AddItem<QuickMatchStatisticsItemUI>()->Apply(QuickMatch::StatisticType(type), *statistic);
    uiScrollRect->ResetPosition();
    UIUtil::SetActive(go_Empty, !statistic);
    ShowRefreshDate();
}

void QuickMatchStatisticsBoxUI::ShowRefreshDate() {
    constexpr int firstRealYear = 1000;
    if (!toggle_Total->isOn()) return UIUtil::SetText(text_RefreshDate, Texts::countedAfterEachMatch);
    if (refreshTime.year() < firstRealYear) return UIUtil::SetText(text_RefreshDate, "");
    UIUtil::SetText(text_RefreshDate, Texts::countedAsOf, refreshTime.year() % 100, refreshTime.Text("MM"),
                    refreshTime.Text("dd"), refreshTime.Text("HH"));
}

void QuickMatchStatisticsBoxUI::OnTab(bool isOn) {
    if (!isOn) return;
    AppSound::PlayUISound(UIEffectSound::Select);
    Apply();
}
