#include "modes/championship/scene/ChampionshipSceneUI.h"

#include "runtime/object/Reflect.h"
#include "texts/ChampionshipScene.h"
#include "ui/frames/TabFrameUI.h"

COMPONENT(ChampionshipSceneUI)

using Place = ChampionshipSubSceneType;

int ChampionshipSceneUI::GetPath(UIType type) {
    constexpr int templates[] = {2006, 2013, 2008, 9006, 2009, 2023, 2024, 2025, 9006, 2026};
    static_assert(std::size(templates) == +UIType::Max);
    return size_t(+type) < std::size(templates) ? templates[+type] : 0;
}

void ChampionshipSceneUI::Init() {
    NewBases(+UIType::Max);
    auto onClick = Bind(this, &ChampionshipSceneUI::OnClickTab);
    tabFrameUI->Init();
    tabFrameUI->SetTab(
        0, {.titleStringTID = Texts::officialCups, .index = +Place::OfficialLobby, .onClickIndex = onClick});
    tabFrameUI->SetTab(1, {.titleStringTID = Texts::customCups, .index = +Place::CustomLobby, .onClickIndex = onClick});
    tabFrameUI->Apply();
}

void ChampionshipSceneUI::ShowTabs(Place current) {
    using enum ChampionshipSubSceneType;
    const bool isMatch = current == CustomMatchStart || current == CustomMatchResult || current == OfficialMatchStart ||
                         current == OfficialMatchResult;
    currentSide = current < OfficialLobby ? CustomLobby : OfficialLobby;
    tabFrameUI->SetActive(!isMatch);
    tabFrameUI->SelectTabByIndex(+currentSide, true);
}

void ChampionshipSceneUI::OnClickTab(int index) {
    if (Place(index) != currentSide) onChangeBotTab(Place(index));
}
