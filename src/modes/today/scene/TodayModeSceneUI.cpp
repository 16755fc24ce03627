#include "modes/today/scene/TodayModeSceneUI.h"

#include "runtime/object/Reflect.h"
#include "texts/TodayGames.h"
#include "ui/frames/TabFrameUI.h"

COMPONENT(TodayModeSceneUI)

using TodayPlace = TodayModeSubSceneType;

int TodayModeSceneUI::GetPath(UIType type) {
    constexpr int templates[] = {14001, 0, 0, 0, 14027, 14025, 14002, 14004, 14010, 14006, 14008, 14009};
    static_assert(std::size(templates) == +UIType::Max);
    return size_t(+type) < std::size(templates) ? templates[+type] : 0;
}

void TodayModeSceneUI::Init() {
    constexpr int gamesNo = 50010000, playerNo = 50020000;
    NewBases(+UIType::Max);
    auto onClick = Bind(this, &TodayModeSceneUI::OnClickTab);
    tabFrameUI->Init();
    tabFrameUI->SetTab(0, {.titleStringTID = Texts::tabWhoWins,
                           .index = +TodayPlace::LivePrediction,
                           .contentsID = gamesNo,
                           .onClickIndex = onClick});
    tabFrameUI->SetTab(1, {.titleStringTID = Texts::tabPlayerOfTheDay,
                           .index = +TodayPlace::Player1Pick,
                           .contentsID = playerNo,
                           .onClickIndex = onClick});
    tabFrameUI->Apply();
}

void TodayModeSceneUI::ShowTabs(TodayPlace current) {
    const bool isMatch = current == TodayPlace::MatchStart || current == TodayPlace::MatchResult;
    currentTab = current;
    tabFrameUI->SetActive(!isMatch);
    if (!isMatch) tabFrameUI->SelectTabByIndex(+current, true);
}

void TodayModeSceneUI::OnClickTab(int index) {
    if (TodayPlace(index) != currentTab) onChangeTab(TodayPlace(index));
}
