#include "modes/quickmatch/records/QuickMatchRecordUI.h"

#include <ranges>

#include "facts/quickmatch/QuickMatchCommonDefineTBL.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "foundation/app/DataCenter.h"
#include "foundation/resources/UIResc.h"
#include "modes/quickmatch/records/QuickMatchRecordItemUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/MatchResults.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"
#include "ui/widgets/cards/UnitRecordUI.h"

COMPONENT(QuickMatchRecordUI)
POPUP(QuickMatchRecordUI, 42, Popup::Page, 920, UIResc(12030))

using DataCenter::QuickMatchManagerX;

void QuickMatchRecordUI::Open() {
    auto box = MainUI::Open<QuickMatchRecordUI>(UI::QuickMatchRecordUI);
    if (!box) return;
    box->toggle_mode.at(size_t(QuickMatchManagerX::Get().matchInfo.playMode))->SetOn(true);
    box->OnSelectTab(true);
}

void QuickMatchRecordUI::Close() { MainUI::InactiveUI(UI::QuickMatchRecordUI); }

void QuickMatchRecordUI::Init() {
    uiScrollRect->Init();
    Follow(
        this, [this] { OnSelectTab(true); }, QuickMatchManagerX::recordsChanged);
}

void QuickMatchRecordUI::OnSelectTab(bool isOn) {
    auto chosen = std::ranges::find_if(toggle_mode, [](auto& tab) { return tab->isOn(); });
    if (!isOn || chosen == toggle_mode.end()) return;
    auto mode = QuickMatch::Mode(chosen - toggle_mode.begin());
    ApplyTitle(mode);
    ApplyHistory(mode);
}

void QuickMatchRecordUI::ApplyTitle(QuickMatch::Mode mode) {
    auto& info = QuickMatchManagerX::Get().recordInfo;
    auto& record = info.record[size_t(mode)];
    UIUtil::SetText(text_WDL, Texts::winsDrawsLosses, record.win, record.draw, record.lose);
    if (record.win > 0)
        UIUtil::SetText(text_WDLrate, "{0:.000}", float(record.win) / float(record.win + record.lose));
    else
        UIUtil::SetText(text_WDLrate, Texts::noWinsYet);
    recBatter->Apply(&info.batterRecord[size_t(mode)]);
    recPitcher->Apply(&info.pitcherRecord[size_t(mode)]);
}

void QuickMatchRecordUI::ApplyHistory(QuickMatch::Mode mode) {
    auto& games = QuickMatchManagerX::Get().recordInfo.record[size_t(mode)].lstHistory;
    int shown = QuickMatchCommonDefineTBL::GetData(QuickMatchCommonDefineData::GAMERESULT_REGISTER_COUNT);
    uiScrollRect->RemoveAll();
    for (auto& game : games | std::views::take(shown))
        uiScrollRect->AddItem<QuickMatchRecordItemUI>()->Apply(game, mode);
    uiScrollRect->ResetPosition();
    UIUtil::SetActive(go_Empty, games.empty());
}
